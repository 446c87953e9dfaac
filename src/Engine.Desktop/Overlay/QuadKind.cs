namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>What an interface quad shows. The values must match content/Shaders/overlay.frag.</summary>
internal enum QuadKind
{
    Plate,
    Glyph,
    Picture,
    Icon,
    Ring,
}
