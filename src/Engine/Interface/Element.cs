using System.Numerics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// An interface object's position and size. Lengths are in reference pixels: a window of any size is 1080 of them high.
/// </summary>
/// <remarks>
/// Setting two opposite distances stretches the element between those edges, and setting one pins it to that edge. With
/// neither set it is centred, or fills its parent if it has no size of its own.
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

    /// <summary>The space between the children of a row or column.</summary>
    public float Gap { get; set; }

    public float PaddingX { get; set; }

    public float PaddingY { get; set; }

    /// <summary>The element's share of the spare space in its row or column.</summary>
    public float Grow { get; set; }

    /// <summary>The sides on which the element extends to the edge of the window.</summary>
    public Edges Bleed { get; set; }

    /// <summary>
    /// How the element responds to a larger interface size. To grow, it must be freely placed in a parent that does not
    /// grow.
    /// </summary>
    public Growth Growth { get; set; }

    /// <summary>Clips the children to the element's bounds.</summary>
    public bool IsClipping { get; set; }

    /// <summary>Stops the pointer from reaching anything underneath.</summary>
    public bool BlocksPointer { get; set; }

    /// <summary>Shifts the element and its children from their laid-out position, for animation.</summary>
    public Vector2 Offset { get; set; }

    public float Opacity { get; set; } = 1;

    /// <summary>The laid-out bounds, in reference pixels from the window's top left corner.</summary>
    public Area Bounds { get; internal set; }

    /// <summary>The bounds in the element's own pixels, which are larger than reference pixels if it has grown.</summary>
    public Area OwnBounds => Bounds.Scaled(1 / PixelSize);

    /// <summary>The size of one of the element's own pixels, in reference pixels.</summary>
    internal float PixelSize { get; set; } = 1;

    /// <summary>The layout file and line that define the element, for error messages.</summary>
    public string? Source { get; internal set; }

    /// <summary>Scrolls and clips the element's children; null if the element does not scroll.</summary>
    internal Scroller? Scroller { get; set; }

    /// <summary>True if the element is scrolled out of view.</summary>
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

    /// <summary>The parent's index in the list of shown elements, or -1.</summary>
    internal int Holder { get; set; }

    /// <summary>This element's index in the list of shown elements. Only valid while it is shown.</summary>
    internal int ShownAt { get; set; }
}
