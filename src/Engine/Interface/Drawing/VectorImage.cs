namespace Sulvaret.Engine.Interface;

/// <summary>An icon or badge made of layered paths. It is rasterised separately for each size, never rescaled.</summary>
/// <param name="Box">The view box: the region of the paths' coordinate space that maps to the drawn area.</param>
public sealed record VectorImage(Area Box, IReadOnlyList<VectorLayer> Layers)
{
    /// <summary>The largest rectangle with the image's proportions that fits in an area, centred.</summary>
    public Area FitInto(Area area)
    {
        var scale = MathF.Min(area.Width / Box.Width, area.Height / Box.Height);
        var (width, height) = (Box.Width * scale, Box.Height * scale);
        return new Area(area.Centre.X - (width / 2), area.Centre.Y - (height / 2), width, height);
    }
}
