using System.Runtime.InteropServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// Everything that the interface draws in one frame, back to front. It is independent of any graphics library: a window
/// renders it and tests inspect it. Its buffers are reused every frame.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawItem> items = [];
    private readonly List<Area> clips = [];

    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>Clip rectangles. The first is the whole window.</summary>
    public ReadOnlySpan<Area> Clips => CollectionsMarshal.AsSpan(clips);

    /// <summary>The index of the clip rectangle for items added from now on.</summary>
    public int Clip { get; set; }

    /// <summary>Multiplies the alpha of everything added from now on.</summary>
    public float Opacity { get; set; } = 1;

    public void Begin(float width, float height)
    {
        items.Clear();
        clips.Clear();
        clips.Add(new Area(0, 0, width, height));
        Clip = 0;
        Opacity = 1;
    }

    /// <summary>Adds a clip rectangle nested in another and returns its index.</summary>
    public int AddClip(Area area, int within)
    {
        clips.Add(clips[within].Overlap(area));
        return clips.Count - 1;
    }

    public void Plate(Area area, Color color, float corner = 0, float turn = 0) =>
        Add(new DrawItem { Kind = DrawKind.Plate, Area = area, Color = color, Corner = corner, Turn = turn });

    public void Outline(Area area, Color color, float line, float corner = 0) =>
        Add(new DrawItem { Kind = DrawKind.Outline, Area = area, Color = color, Line = line, Corner = corner });

    /// <param name="line">The ring's thickness; 0 draws a pie.</param>
    /// <param name="from">The start angle, in degrees clockwise from the top.</param>
    public void Ring(Area area, Color color, float line, float from, float sweep) =>
        Add(new DrawItem { Kind = DrawKind.Ring, Area = area, Color = color, Line = line, Turn = from + (sweep / 2), Sweep = sweep });

    public void Glyph(Typeface typeface, int size, char character, float x, float baseline, Color color) =>
        Add(new DrawItem
        {
            Kind = DrawKind.Glyph, Area = new Area(x, baseline, 0, 0), Color = color, Typeface = typeface, GlyphSize = size,
            Character = character,
        });

    public void Vector(VectorImage image, Area area, Color tint, float turn = 0, bool isMirrored = false) =>
        Add(new DrawItem { Kind = DrawKind.Vector, Area = area, Color = tint, Vector = image, Turn = turn, IsMirrored = isMirrored });

    public void Picture(string name, Area area, Color tint) =>
        Add(new DrawItem { Kind = DrawKind.Picture, Area = area, Color = tint, Picture = name });

    public void Backdrop(Area area, Color wash) => Add(new DrawItem { Kind = DrawKind.Backdrop, Area = area, Color = wash });

    /// <summary>Adds an item from an earlier frame, with the clip rectangle it had then.</summary>
    public void Repeat(in DrawItem item, Area clip)
    {
        if (clips[Clip] != clip)
        {
            Clip = AddClip(clip, 0);
        }
        Add(item);
    }

    private void Add(DrawItem item)
    {
        item.Clip = Clip;
        item.Color = item.Color with { A = item.Color.A * Opacity };
        if (item.Color.A > 0)
        {
            items.Add(item);
        }
    }
}
