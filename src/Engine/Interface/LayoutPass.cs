/*
 * Turns the element trees of the canvases into bounds and a flat list in which a parent comes
 * before its children. Run hands the root of each usable canvas to Place, which records the
 * element and then places its children freely, in a line, in tiles or scrolled, coming back to
 * Place for them. Sizes flow the other way: SizeOf adds up the children before their parent is
 * positioned. The window, growth and pixel size are fields shared by the whole recursion, so a run
 * must finish before the next one starts.
 */
using System.Numerics;

namespace Sulvaret.Engine.Interface;

/// <summary>Lays out every shown element and lists them in drawing order.</summary>
internal sealed class LayoutPass(Measure measure)
{
    /// <summary>
    /// Holder and ShownAt are indices into this list, so reordering it or removing an entry would
    /// break both.
    /// </summary>
    private readonly List<Element> shown = [];
    private Area window;
    private float growth = 1;
    /// <summary>
    /// Reference pixels per unit of the areas being laid out: growth inside a subtree placed by
    /// PlaceLarger, 1 elsewhere.
    /// </summary>
    private float pixelSize = 1;

    /// <summary>The shown elements, back to front.</summary>
    public List<Element> Shown => shown;

    /// <summary>
    /// ShownAt is left stale when an element drops out of the layout, so the entry at that index
    /// must also be this very element.
    /// </summary>
    public bool IsShown(Element element) => element.ShownAt < shown.Count && shown[element.ShownAt] == element;

    /// <param name="interfaceSize">The scale factor for elements that grow.</param>
    public void Run(List<Canvas> canvases, Area wholeWindow, Area frame, float interfaceSize)
    {
        shown.Clear();
        window = wholeWindow;
        growth = interfaceSize;
        foreach (var canvas in canvases)
        {
            if (canvas.IsActiveAndEnabled && canvas.GetComponent<Element>() is { } root)
            {
                Place(root, PlaceFreely(root, frame), -1);
            }
        }
    }

    private void Place(Element element, Area area, int holder)
    {
        element.PixelSize = pixelSize;
        // The area is in the element's own pixels, so scaling to reference pixels comes last,
        // after the bleed and the offset.
        element.Bounds = Extend(area, element.Bleed).Moved(element.Offset.X, element.Offset.Y).Scaled(pixelSize);
        element.Holder = holder;
        element.IsOutOfView = false;
        // The index is taken before adding, and the element is added before its children, which
        // pass it on as their Holder and are drawn on top.
        var index = element.ShownAt = shown.Count;
        shown.Add(element);

        // Only the background bleeds to the window's edge; the children stay within the frame.
        var inside = new Area(
            area.X + element.Offset.X + element.PaddingX, area.Y + element.Offset.Y + element.PaddingY,
            area.Width - (2 * element.PaddingX), area.Height - (2 * element.PaddingY));
        // A scroller takes precedence over the arrangement, even Free, which is then laid out as a
        // column.
        if (element.Scroller is { } scroller)
        {
            PlaceScrolled(element, scroller, inside, index);
        }
        else if (element.Arrangement == Arrangement.Free)
        {
            foreach (var child in element.Transform.Children)
            {
                // The test on pixelSize keeps growth from compounding: inside a grown subtree, a
                // child marked Whole is placed like its siblings.
                if (ShownElement(child) is { Growth: Growth.Whole } larger && pixelSize == 1)
                {
                    PlaceLarger(larger, inside, index);
                }
                else if (ShownElement(child) is { } next)
                {
                    Place(next, PlaceFreely(next, inside), index);
                }
            }
        }
        else if (element.Arrangement == Arrangement.Tiles)
        {
            PlaceTiles(element, inside, index);
        }
        else
        {
            PlaceInLine(element, inside, index);
        }
    }

    private void PlaceScrolled(Element element, Scroller scroller, Area inside, int index)
    {
        var isTiled = element.Arrangement == Arrangement.Tiles;
        // The full length of the contents is needed first, because the scroller works out from it
        // where they start relative to the visible area.
        var length = isTiled ? HeightOfTiles(element, inside.Width) : Along(SizeOfChildren(element), scroller.IsLevel);
        var start = scroller.Arrange(inside, length, measure.Scale);
        var contents = scroller.IsLevel
            ? inside with { X = inside.X + start, Width = length }
            : inside with { Y = inside.Y + start, Height = length };
        if (isTiled)
        {
            // The shifted contents give the positions, while the unshifted inside area is passed
            // as the view to test visibility against.
            PlaceTiles(element, contents, index, inside);
        }
        else
        {
            PlaceInLine(element, contents, index, inside);
        }
    }

    /// <summary>
    /// In a long list, only the visible items and one more page on either side are laid out in full, which is enough
    /// for the focus to move on. The rest only get their bounds.
    /// </summary>
    private void PlaceInView(Element element, Area area, int holder, Area? view)
    {
        if (view is not { } seen)
        {
            Place(element, area, holder);
            return;
        }
        // With a view from 0 to 500, items that end after -500 and start before 1000 are laid out.
        // An item outside that range is not added to the list, nor are its children.
        if (area.Right > seen.X - seen.Width && area.X < seen.Right + seen.Width
            && area.Bottom > seen.Y - seen.Height && area.Y < seen.Bottom + seen.Height)
        {
            Place(element, area, holder);
        }
        else
        {
            (element.PixelSize, element.Bounds) = (pixelSize, area.Scaled(pixelSize));
        }
        // This must follow Place, which resets the flag to false. Items that only touch the edge
        // of the view count as out of it.
        element.IsOutOfView = area.Right <= seen.X || area.X >= seen.Right || area.Bottom <= seen.Y || area.Y >= seen.Bottom;
    }

    private void PlaceTiles(Element element, Area inside, int index, Area? view = null)
    {
        var row = new TileRow(inside.Width, element.Gap);
        foreach (var child in element.Transform.Children)
        {
            if (ShownElement(child) is { } next)
            {
                var size = SizeOf(next);
                var place = row.Take(size);
                PlaceInView(next, new Area(inside.X + place.X, inside.Y + place.Y, size.X, size.Y), index, view);
            }
        }
    }

    /// <summary>
    /// Repeats the walk of PlaceTiles without placing anything. Both must feed the row the same
    /// sizes in the same order, or the scroll length will not match the tiles.
    /// </summary>
    private float HeightOfTiles(Element element, float width)
    {
        var row = new TileRow(width, element.Gap);
        foreach (var child in element.Transform.Children)
        {
            if (ShownElement(child) is { } next)
            {
                row.Take(SizeOf(next));
            }
        }
        return row.Bottom;
    }

    /// <summary>Lays out an element scaled up by the interface size.</summary>
    private void PlaceLarger(Element element, Area inside, int holder)
    {
        // The text scale is raised along with the pixel size, so that text is measured at the size
        // it will have on screen, and both are put back afterwards for the next sibling.
        var scale = measure.Scale;
        (pixelSize, measure.Scale) = (growth, scale * growth);
        // The parent's area is converted to the larger pixels first. At growth 1.25 a width of
        // 1920 becomes 1536, so an element 200 wide with Right 20 starts at 1316; scaled back, it
        // spans 1645 to 1895, which leaves 25 to the edge.
        Place(element, PlaceFreely(element, inside.Scaled(1 / growth)), holder);
        (pixelSize, measure.Scale) = (1, scale);
    }

    /// <summary>
    /// Makes two passes: the first adds up the lengths and the Grow shares, the second hands out
    /// the space. In a row 1000 wide with a gap of 20, children of 200 and 300 take 520. If only
    /// the second has a Grow, it gets the spare 480 and runs from 220 to 1000.
    /// </summary>
    private void PlaceInLine(Element element, Area inside, int index, Area? view = null)
    {
        var isRow = element.Arrangement == Arrangement.Row;
        var (taken, growth, count) = (0f, 0f, 0);
        foreach (var child in element.Transform.Children)
        {
            if (ShownElement(child) is { } next)
            {
                taken += Along(SizeOf(next), isRow);
                growth += next.Grow;
                count++;
            }
        }
        taken += element.Gap * Math.Max(0, count - 1);
        // This is negative when the children overflow. Growing children then keep their own
        // length, while Centre packing lets them stick out equally at both ends.
        var left = (isRow ? inside.Width : inside.Height) - taken;
        // Packing has no effect once a child grows, since the spare space is then used up.
        var at = growth > 0
            ? 0
            : element.Packing switch { Packing.Centre => left / 2, Packing.End => left, _ => 0 };
        foreach (var child in element.Transform.Children)
        {
            if (ShownElement(child) is not { } next)
            {
                continue;
            }
            var length = Along(SizeOf(next), isRow) + (growth > 0 ? Math.Max(0, left) * next.Grow / growth : 0);
            // Only the position and length across the line survive from this; those along it are
            // replaced below, so Left and Right do nothing in a row, nor Top and Bottom in a
            // column.
            var free = PlaceFreely(next, inside);
            PlaceInView(
                next,
                isRow ? free with { X = inside.X + at, Width = length } : free with { Y = inside.Y + at, Height = length },
                index, view);
            // Items that PlaceInView merely gives bounds still advance the position, so scrolling
            // does not shift the others.
            at += length + element.Gap;
        }
    }

    private static float Along(Vector2 size, bool isRow) => isRow ? size.X : size.Y;

    private Area PlaceFreely(Element element, Area parent)
    {
        var size = SizeOf(element);
        // A row or column with no anchor or size on an axis fills its parent and packs its children within that space.
        var isOpen = element.Arrangement != Arrangement.Free;
        // A size of 0 makes PlaceOnAxis fill the parent, even though the children have a
        // measurable size.
        var ownWidth = isOpen && element is { Left: null, Right: null, Width: null } ? 0 : size.X;
        var ownHeight = isOpen && element is { Top: null, Bottom: null, Height: null } ? 0 : size.Y;
        // Only the horizontal distances are multiplied. At growth 1.25 a Left of 40 becomes 50,
        // and an unset distance stays null.
        var distance = element.Growth == Growth.Distance ? growth : 1;
        var (x, width) = PlaceOnAxis(element.Left * distance, element.Right * distance, ownWidth, parent.X, parent.Width);
        var (y, height) = PlaceOnAxis(element.Top, element.Bottom, ownHeight, parent.Y, parent.Height);
        return new Area(x, y, width, height);
    }

    /// <summary>
    /// Along a parent of 1000, near 100 and far 50 give a start of 100 and a length of 850,
    /// whatever the size. Far 50 alone with size 200 starts at 750, and size 200 with no distances
    /// starts at 400. A size of 0 means unknown and takes the space that is left.
    /// </summary>
    private static (float Start, float Length) PlaceOnAxis(float? near, float? far, float size, float start, float length) =>
        (near, far) switch
        {
            ({ } first, { } last) => (start + first, length - first - last),
            ({ } first, null) => (start + first, size > 0 ? size : length - first),
            (null, { } last) => size > 0 ? (start + length - last - size, size) : (start, length - last),
            _ => size > 0 ? (start + ((length - size) / 2), size) : (start, length),
        };

    /// <summary>An element's intrinsic size; 0 on an axis where it fills its parent.</summary>
    private Vector2 SizeOf(Element element)
    {
        // With both sizes fixed, the children and text need not be measured, which saves a walk
        // through the subtree.
        if (element is { Width: { } width, Height: { } height })
        {
            return new Vector2(width, height);
        }
        var content = Vector2.Zero;
        if (element.GetComponent<Text>() is { } text)
        {
            content = measure.SizeOf(text, element.Width);
        }
        else if (element is { Scroller: null, Arrangement: not Arrangement.Free })
        {
            // Free and scrolling elements are left out and report 0 on an axis without a set size.
            // In a line, such a child gets no length unless it grows.
            content = SizeOfContent(element);
        }
        return new Vector2(element.Width ?? content.X, element.Height ?? content.Y);
    }

    private Vector2 SizeOfContent(Element element)
    {
        // Padding is added just to an axis with content, so an empty row stays 0 and does not turn
        // into a sliver of padding.
        var padding = new Vector2(element.PaddingX, element.PaddingY) * 2;
        // The height of tiles depends on where the rows wrap, so it can be known only if the width
        // is set. Otherwise the result is zero and the element fills its parent.
        var content = element.Arrangement != Arrangement.Tiles ? SizeOfChildren(element)
            : element.Width is { } width ? new Vector2(width - padding.X, HeightOfTiles(element, width - padding.X))
            : Vector2.Zero;
        return new Vector2(content.X > 0 ? content.X + padding.X : 0, content.Y > 0 ? content.Y + padding.Y : 0);
    }

    /// <summary>
    /// Lengths add up along the line and the thickest child sets the other axis. Children of 200 by
    /// 40 and 300 by 60 with a gap of 20 make 520 by 60 in a row, or 300 by 120 in a column.
    /// </summary>
    private Vector2 SizeOfChildren(Element element)
    {
        var isRow = element.Arrangement == Arrangement.Row;
        var (length, thickness, count) = (0f, 0f, 0);
        foreach (var child in element.Transform.Children)
        {
            if (ShownElement(child) is { } next)
            {
                var size = SizeOf(next);
                length += Along(size, isRow);
                thickness = MathF.Max(thickness, Along(size, !isRow));
                count++;
            }
        }
        length += element.Gap * Math.Max(0, count - 1);
        return isRow ? new Vector2(length, thickness) : new Vector2(thickness, length);
    }

    /// <summary>
    /// Measuring and placing both filter the children through this, so their counts and gaps agree.
    /// A child without an element is skipped together with everything below it.
    /// </summary>
    private static Element? ShownElement(Scene.Transform child)
    {
        if (!child.Object.IsActiveSelf || child.Object.GetComponent<Element>() is not { } element)
        {
            return null;
        }
        return child.Object.GetComponent<Canvas>() is { Enabled: false } ? null : element;
    }

    /// <summary>
    /// Moves the chosen sides to the window and leaves the others where they are, so the width and
    /// height must be worked out again from the sides.
    /// </summary>
    private Area Extend(Area area, Edges edges)
    {
        if (edges == Edges.None)
        {
            return area;
        }
        var left = (edges & Edges.Left) != 0 ? window.X : area.X;
        var top = (edges & Edges.Top) != 0 ? window.Y : area.Y;
        var right = (edges & Edges.Right) != 0 ? window.Right : area.Right;
        var bottom = (edges & Edges.Bottom) != 0 ? window.Bottom : area.Bottom;
        return new Area(left, top, right - left, bottom - top);
    }
}
