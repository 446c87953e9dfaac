using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The material of part of a building.</summary>
/// <param name="Glow">The emissive fraction.</param>
/// <param name="Tile">The width of one texture tile, in metres.</param>
internal readonly record struct Coat(Rgba Color, Surface Surface = Surface.Plain, float Glow = 0, float Tile = 8)
{
    public static Coat Of(int rgb, Surface surface = Surface.Plain, float glow = 0, float tile = 8) =>
        new(Rgba.Hex(rgb), surface, glow, tile);

    public static Coat Sponsor(int number, float glow = 0.75f) =>
        new(Rgba.White, Surface.FirstSponsor + (number % Sponsors.Count), glow);
}
