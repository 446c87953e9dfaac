using System.Numerics;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Interface;

/// <summary>
/// The world's interface: lays it out, hands it the pointer and the keys, and draws it. It runs on real time, so menus
/// live while the match stands still.
/// </summary>
public sealed partial class UserInterface
{
    /// <summary>Height of every window in reference pixels, unless it is so narrow that the width decides.</summary>
    public const float ReferenceHeight = 1080;

    /// <summary>Width of the frame that holds the content; wider windows show more of the background.</summary>
    public const float FrameWidth = 1920;

    /// <summary>The frame's margins may be cut off down to this width, as on a window of 16:10.</summary>
    private const float NarrowestFrame = 1888;

    private const float PressedDrop = 2;

    private readonly World world;
    private readonly List<Canvas> canvases = [];
    private readonly Measure measure = new();
    private readonly LayoutPass layout;
    private readonly List<Ground> grounds = [];
    private readonly Brush brush;
    private StyleSheet? styles;

    internal UserInterface(World world)
    {
        this.world = world;
        layout = new LayoutPass(measure);
        brush = new Brush(world.Graphics.Overlay, measure);
        Motion = new Motion(world.Clock);
        Screens = new ScreenStack(world);
    }

    /// <summary>Colours, letterings and icons by name; read on first use.</summary>
    public StyleSheet Styles => styles ??= new StyleSheet(world.Resources);

    /// <summary>How much larger than drawn the controls of a match are, 1 to 1.3.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Movement of elements, in real time.</summary>
    public Motion Motion { get; }

    /// <summary>The screens that are open, and the table of all.</summary>
    public ScreenStack Screens { get; }

    /// <summary>The player has pressed a button, or gone back. Controls that answer at once make sounds of their own.</summary>
    public event Action? Pressed;

    /// <summary>For keys that change something without a button.</summary>
    public void TellPress() => Pressed?.Invoke();

    /// <summary>The elements on screen, from back to front.</summary>
    internal IReadOnlyList<Element> Shown => layout.Shown;

    internal void ReadStyles() => styles = new StyleSheet(world.Resources);

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        SortCanvases();
    }

    internal void Remove(Canvas canvas) => canvases.Remove(canvas);

    internal void SortCanvases() => canvases.Sort(static (one, other) => one.Order.CompareTo(other.Order));

    /// <summary>Gives every shown element its place. Done each frame, so nobody has to announce a change.</summary>
    public void Arrange()
    {
        var window = world.Input.WindowSize;
        measure.Scale = MathF.Min(window.Y / ReferenceHeight, window.X / NarrowestFrame);
        var whole = new Area(0, 0, window.X / measure.Scale, window.Y / measure.Scale);
        var frame = whole with { X = (whole.Width - FrameWidth) / 2, Width = FrameWidth };
        layout.Run(canvases, whole, frame, Size);
    }

    /// <summary>The part of the window that an area covers, for a camera that draws there.</summary>
    public Viewport ShareOfWindow(Area area)
    {
        var size = world.Input.WindowSize / measure.Scale;
        return new Viewport(area.X / size.X, 1 - (area.Bottom / size.Y), area.Width / size.X, area.Height / size.Y);
    }

    internal void BeginFrame()
    {
        Motion.Advance();
        if (canvases.Count > 0 && (world.HasViewer || world.Input.HasNews))
        {
            if (world.Input.HasPress)
            {
                Motion.Finish();
            }
            Arrange();
            HandlePointer();
            if (world.Input.WasPointerPressed || world.Input.WasPointerReleased)
            {
                // Keys mean the screen that a click has just opened.
                Arrange();
            }
            // A button reads the direction that is pressed together with it.
            MoveSticks();
            HandleKeys();
        }
    }

    /// <summary>Fills the picture that lies over all cameras.</summary>
    internal void Draw()
    {
        Arrange();
        if (SettleScrollers())
        {
            Arrange();
        }
        KeepLeavers();
        world.Graphics.Overlay.Begin(world.Input.WindowSize.X, world.Input.WindowSize.Y);
        grounds.Clear();
        var lowest = LowestVisible();
        var scale = measure.Scale;
        for (var place = 0; place < layout.Shown.Count; place++)
        {
            var element = layout.Shown[place];
            NoteScreen(element, place);
            var ground = element.Holder < 0 ? new Ground(Color.White, 1, 0, 0, false) : grounds[element.Holder];
            ground = ground with { Opacity = ground.Opacity * element.Opacity, IsOutOfView = ground.IsOutOfView || element.IsOutOfView };
            if (ground.IsOutOfView)
            {
                grounds.Add(ground);
                continue;
            }
            if (element.GetComponent<Button>() is { } button)
            {
                ground = ground with { Ink = button.InkNow, Drop = button.IsPressed ? PressedDrop : ground.Drop };
            }
            measure.Scale = scale * element.PixelSize;
            var area = element.OwnBounds.Moved(0, ground.Drop);
            var inside = element.IsClipping ? ground with { Clip = brush.AddClip(area, ground.Clip) } : ground;
            var components = element.Object.Components;
            for (var i = 0; i < components.Count && place >= lowest; i++)
            {
                if (components[i] is Graphic { IsActiveAndEnabled: true } graphic)
                {
                    // A list's mark lies beside it.
                    brush.Use(graphic is Scroller ? ground : inside);
                    graphic.Draw(brush, area);
                }
            }
            grounds.Add(inside);
        }
        measure.Scale = scale;
        NoteScreen(null, -1);
        DrawLeavers();
    }

    /// <summary>Where drawing begins: a screen on a picture of its own hides all that lies below.</summary>
    private int LowestVisible()
    {
        for (var i = layout.Shown.Count - 1; i > 0; i--)
        {
            if (layout.Shown[i] is { Bleed: Edges.All } element && element.GetComponent<Image>() is { IsBackdrop: true } or { Picture: not null })
            {
                return i;
            }
        }
        return 0;
    }

    /// <summary>Where the pointer must be, as the window tells it, to lie on a point of the interface.</summary>
    public Vector2 PointerOn(Vector2 point)
    {
        var place = point * measure.Scale;
        return new Vector2(place.X, world.Input.WindowSize.Y - place.Y);
    }

    /// <summary>Where the pointer is, in reference pixels.</summary>
    public Vector2 PointerPlace
    {
        get
        {
            var pointer = world.Input.PointerPosition;
            return new Vector2(pointer.X, world.Input.WindowSize.Y - pointer.Y) / measure.Scale;
        }
    }

    private void MoveSticks()
    {
        foreach (var element in layout.Shown)
        {
            if (element.GetComponent<Stick>() is { Enabled: true } stick)
            {
                stick.Follow(world.Input);
            }
        }
    }
}
