using System.Runtime.InteropServices;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// The interface's picture of one frame, back to front. It knows no graphics library: a window draws it, a test reads
/// it. Its memory is used again every frame.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawItem> items = [];
    private readonly List<Area> clips = [];

    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(items);

    /// <summary>Rectangles that cut items off; the first is the whole window.</summary>
    public ReadOnlySpan<Area> Clips => CollectionsMarshal.AsSpan(clips);

    /// <summary>Index of the rectangle that cuts off what is added from now on.</summary>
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

    /// <summary>Makes a rectangle to cut off with, inside another; returns its index.</summary>
    public int AddClip(Area area, int within)
    {
        clips.Add(clips[within].Overlap(area));
        return clips.Count - 1;
    }

    public void Plate(Area area, Color color, float corner = 0, float turn = 0) =>
        Add(new DrawItem { Kind = DrawKind.Plate, Area = area, Color = color, Corner = corner, Turn = turn });

    public void Outline(Area area, Color color, float line, float corner = 0) =>
        Add(new DrawItem { Kind = DrawKind.Outline, Area = area, Color = color, Line = line, Corner = corner });

    /// <param name="line">Breadth of the ring; 0 makes a pie.</param>
    /// <param name="from">Degrees clockwise from the top at which it begins.</param>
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

    /// <summary>Adds what was drawn before, with the rectangle that cut it off then.</summary>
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
