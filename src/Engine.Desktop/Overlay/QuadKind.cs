namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>What a rectangle of the interface shows, numbered as content/Shaders/overlay.frag has it.</summary>
internal enum QuadKind
{
    Plate,
    Glyph,
    Picture,
    Icon,
    Ring,
}
