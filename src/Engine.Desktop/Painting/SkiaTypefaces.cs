using System.Runtime.CompilerServices;
using SkiaSharp;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Painting;

/// <summary>Caches the Skia version of each typeface.</summary>
internal static class SkiaTypefaces
{
    // Entries are collected along with their typeface. This is only a cache, so it is safe as a static.
    private static readonly ConditionalWeakTable<Typeface, SKTypeface> Made = [];

    public static SKTypeface Get(Typeface typeface) => Made.GetValue(typeface, static from =>
    {
        using var data = SKData.CreateCopy(from.File);
        return SKTypeface.FromData(data);
    });
}
