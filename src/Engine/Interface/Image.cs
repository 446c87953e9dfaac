namespace Sulvaret.Engine.Interface;

/// <summary>A plate, an icon, a badge or a picture.</summary>
public sealed class Image : Graphic
{
    /// <summary>The shown share of the image from its start, 0 to 1, as in a bar that fills.</summary>
    public float FillAmount { get; set; } = 1;
}
