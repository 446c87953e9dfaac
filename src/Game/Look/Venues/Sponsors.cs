/*
 * Lists the sponsors in an order that also fixes their texture layers: SurfacePictures sizes its
 * texture by Count and paints entry i on layer FirstSponsor + i.
 */
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>The fictional companies advertised on boards, cushions and grass.</summary>
internal static class Sponsors
{
    /// <summary>
    /// Inserting an entry moves all later boards up by one layer.
    /// </summary>
    public static readonly IReadOnlyList<Sponsor> All =
    [
        new("VELTRIX", Rgba.Hex(0x0b3fa8), Rgba.White, SponsorStyle.Slanted),
        new("KORALINE", Rgba.Hex(0xd81f2a), Rgba.White, SponsorStyle.Underlined),
        new("SUNFIELD", Rgba.Hex(0xf7b512), Rgba.Hex(0x14202e), SponsorStyle.Crescent),
        new("ZENDARA", Rgba.Hex(0x0f1418), Rgba.Hex(0x35e0c0), SponsorStyle.Slanted),
        new("NORTHWAY", Rgba.Hex(0xf4f5f6), Rgba.Hex(0x0e2f6e), SponsorStyle.Underlined),
        new("PALMERO", Rgba.Hex(0x0c7a48), Rgba.White, SponsorStyle.Crescent),
        new("ORBIQ", Rgba.Hex(0x5a1fa0), Rgba.Hex(0xffe04a), SponsorStyle.Slanted),
        new("HALDEN", Rgba.White, Rgba.Hex(0xd01f2c), SponsorStyle.Crescent),
    ];

    public static int Count => All.Count;
}
