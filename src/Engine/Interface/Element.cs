using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// An interface object's place. Lengths are in reference pixels: a window is 1080 of them high, however large it is.
/// </summary>
/// <remarks>
/// Two opposite distances stretch an element between the edges; one pins it there; none centres it, or fills the
/// parent when nothing gives the element a size.
/// </remarks>
public sealed class Element : Component
{
    public float? Left { get; set; }

    public float? Top { get; set; }

    public float? Right { get; set; }

    public float? Bottom { get; set; }

    public float? Width { get; set; }

    public float? Height { get; set; }

    public Arrangement Arrangement { get; set; }

    public Packing Packing { get; set; }

    /// <summary>Room between the children of a row or column.</summary>
    public float Gap { get; set; }

    public float PaddingX { get; set; }

    public float PaddingY { get; set; }

    /// <summary>Share of what a row or column has left over.</summary>
    public float Grow { get; set; }

    /// <summary>Edges at which the element runs on to the window's own.</summary>
    public Edges Bleed { get; set; }

    /// <summary>What it does when the interface is set larger. Whoever grows lies freely in a parent that does not.</summary>
    public Growth Growth { get; set; }

    /// <summary>Cuts off what its children draw outside.</summary>
    public bool IsClipping { get; set; }

    /// <summary>Keeps the pointer from whatever lies below.</summary>
    public bool BlocksPointer { get; set; }

    /// <summary>Shifts the element with all that it holds; for movement, after layout.</summary>
    public Vector2 Offset { get; set; }

    public float Opacity { get; set; } = 1;

    /// <summary>The place that layout found, in reference pixels from the window's upper left corner.</summary>
    public Area Bounds { get; internal set; }

    /// <summary>The same place in the pixels in which the element is drawn, which are larger where it has grown.</summary>
    public Area OwnBounds => Bounds.Scaled(1 / PixelSize);

    /// <summary>Reference pixels to one of the element's own.</summary>
    internal float PixelSize { get; set; } = 1;

    /// <summary>The layout file and line that made the element, as messages name it.</summary>
    public string? Source { get; internal set; }

    /// <summary>Moves and cuts off the element's children, if it is there.</summary>
    internal Scroller? Scroller { get; set; }

    /// <summary>It lies outside the list that holds it.</summary>
    internal bool IsOutOfView { get; set; }

    internal void ResetPlace()
    {
        Left = Top = Right = Bottom = Width = Height = null;
        Arrangement = Arrangement.Free;
        Packing = Packing.Start;
        (Gap, PaddingX, PaddingY, Grow) = (0, 0, 0, 0);
        Bleed = Edges.None;
        Growth = Growth.None;
    }

    /// <summary>Index among the shown elements of the one that holds this one, or -1.</summary>
    internal int Holder { get; set; }

    /// <summary>Its own index among the shown elements, as long as it is one of them.</summary>
    internal int ShownAt { get; set; }
}
