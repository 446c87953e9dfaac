using System.Numerics;
using System.Runtime.InteropServices;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// What there is to see in a world: cameras, drawable things, light. A window's renderer reads it; without a viewer it
/// is only a list that nobody reads.
/// </summary>
public sealed class GraphicsScene(World world)
{
    // Faster than any ball: such a step is a change of place, not a movement.
    private const float LongestStep = 1.5f;

    private readonly List<Drawable> drawables = [];
    private readonly List<Camera> cameras = [];
    private readonly Dictionary<Transform, Place> lastPlaces = [];
    private float stepFraction;

    /// <summary>Spans, because walking a list through an interface makes garbage every frame.</summary>
    public ReadOnlySpan<Drawable> Drawables => CollectionsMarshal.AsSpan(drawables);

    public ReadOnlySpan<Camera> Cameras => CollectionsMarshal.AsSpan(cameras);

    /// <summary>The player's choice; without one the window takes what suits the machine.</summary>
    public GraphicsQuality? Quality { get; set; }

    /// <summary>What the window takes when nothing is demanded; none without a window.</summary>
    public GraphicsQuality? SuitableQuality { get; set; }

    public Lighting Lighting { get; set; } = new();

    /// <summary>A panorama round the whole horizon, drawn behind everything; see the sky shader for its scale.</summary>
    public Texture? Sky { get; set; }

    /// <summary>
    /// Light on the ground seen from above: colour from sky and lamps, and in alpha how much of the sun gets there.
    /// Figures and ball darken by it when they walk into a stand's shadow.
    /// </summary>
    public Texture? GroundLight { get; set; }

    /// <summary>Metres that <see cref="GroundLight"/> covers, centred on the origin.</summary>
    public float GroundLightSize { get; set; } = 224;

    /// <summary>No shadows farther than this from the camera; 0 for none at all.</summary>
    public float ShadowDistance { get; set; } = 90;

    /// <summary>Fills the window where no camera draws.</summary>
    public Rgba Backdrop { get; set; } = Rgba.Hex(0x0B1F1B);

    /// <summary>Pictures that the interface shows by name: a camera's live view, a painted scoreboard.</summary>
    public Dictionary<string, Texture> Pictures { get; } = [];

    /// <summary>
    /// Textures that any cut of the cameras may show at once. The renderer takes them over beforehand, one a frame and the first
    /// one first, and keeps them for as long as they are in here.
    /// </summary>
    public List<Texture> Lasting { get; } = [];

    /// <summary>What the interface drew in this frame; it lies over all cameras.</summary>
    public DrawList Overlay { get; } = new();

    /// <summary>Where a thing appears in this frame: between its last two physics steps if it moves in steps.</summary>
    public (Vector3 Position, Quaternion Rotation) PlaceOf(Drawable thing)
    {
        var at = thing.Transform;
        if (!thing.MovesInSteps || !lastPlaces.TryGetValue(at, out var last)
            || Vector3.DistanceSquared(last.Position, at.Position) > LongestStep * LongestStep)
        {
            return (at.Position, at.Rotation);
        }
        return (Vector3.Lerp(last.Position, at.Position, stepFraction), Quaternion.Slerp(last.Rotation, at.Rotation, stepFraction));
    }

    /// <summary>How much of the sun the stands leave at a place on the ground, 0 to 1.</summary>
    public float SunAt(Vector3 place)
    {
        if (GroundLight is not { } map)
        {
            return 1;
        }
        var column = (int)(((place.X / GroundLightSize) + 0.5f) * map.Width);
        var row = (int)((0.5f - (place.Z / GroundLightSize)) * map.Height);
        return column < 0 || row < 0 || column >= map.Width || row >= map.Height ? 1 : map.Pixels[(((row * map.Width) + column) * 4) + 3] / 255f;
    }

    internal void Add(Drawable drawable)
    {
        drawables.Add(drawable);
        lastPlaces.Remove(drawable.Transform);
    }

    internal void Remove(Drawable drawable)
    {
        drawables.Remove(drawable);
        lastPlaces.Remove(drawable.Transform);
    }

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);

    /// <summary>Called before each physics step, while things still stand where the last one left them.</summary>
    internal void RememberPlaces()
    {
        foreach (var drawable in drawables)
        {
            if (drawable.MovesInSteps)
            {
                lastPlaces[drawable.Transform] = new Place(drawable.Transform.Position, drawable.Transform.Rotation);
            }
        }
    }

    internal void EndFrame()
    {
        // With the time stopped there are no steps to stand between: everything keeps its place on the screen.
        if (world.Clock.TimeScale > 0)
        {
            stepFraction = world.Clock.StepFraction;
        }
    }

    private readonly record struct Place(Vector3 Position, Quaternion Rotation);
}
