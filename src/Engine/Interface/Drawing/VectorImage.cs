namespace Sulvaret.Engine.Interface;

/// <summary>An icon or badge as layers of path data. Each size in use is drawn afresh, never scaled from another.</summary>
/// <param name="Box">The part of the layers' plane that fills the area in which the image is drawn.</param>
public sealed record VectorImage(Area Box, IReadOnlyList<VectorLayer> Layers)
{
    /// <summary>The largest place in an area's middle that keeps the image's proportions.</summary>
    public Area FitInto(Area area)
    {
        var scale = MathF.Min(area.Width / Box.Width, area.Height / Box.Height);
        var (width, height) = (Box.Width * scale, Box.Height * scale);
        return new Area(area.Centre.X - (width / 2), area.Centre.Y - (height / 2), width, height);
    }
}
