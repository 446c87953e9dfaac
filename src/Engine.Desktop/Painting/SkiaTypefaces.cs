using System.Runtime.CompilerServices;
using SkiaSharp;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Painting;

/// <summary>Skia's own form of each typeface, made once.</summary>
internal static class SkiaTypefaces
{
    // Keyed by the typeface itself and gone with it: a cache, not state.
    private static readonly ConditionalWeakTable<Typeface, SKTypeface> Made = [];

    public static SKTypeface Get(Typeface typeface) => Made.GetValue(typeface, static from =>
    {
        using var data = SKData.CreateCopy(from.File);
        return SKTypeface.FromData(data);
    });
}
