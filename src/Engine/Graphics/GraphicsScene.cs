using System.Numerics;
using System.Runtime.InteropServices;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Graphics;

/// <summary>
/// A world's cameras, drawables and lighting. The window's renderer reads it; in a headless world nothing does.
/// </summary>
public sealed class GraphicsScene(World world)
{
    // Metres. Further than any ball travels in one step, so a longer move is a teleport and is not interpolated.
    private const float LongestStep = 1.5f;

    private readonly List<Drawable> drawables = [];
    private readonly List<Camera> cameras = [];
    private readonly Dictionary<Transform, Place> lastPlaces = [];
    private float stepFraction;

    /// <summary>Exposed as spans because enumerating a list through an interface would allocate every frame.</summary>
    public ReadOnlySpan<Drawable> Drawables => CollectionsMarshal.AsSpan(drawables);

    public ReadOnlySpan<Camera> Cameras => CollectionsMarshal.AsSpan(cameras);

    /// <summary>The player's choice; null lets the window pick a preset to suit the machine.</summary>
    public GraphicsQuality? Quality { get; set; }

    /// <summary>The preset that the window picks by default; null without a window.</summary>
    public GraphicsQuality? SuitableQuality { get; set; }

    public Lighting Lighting { get; set; } = new();

    /// <summary>A 360-degree panorama drawn behind everything. See <see cref="Panorama"/> for its mapping.</summary>
    public Texture? Sky { get; set; }

    /// <summary>
    /// A top-down light map of the ground: light from the sky and lamps in RGB, sun visibility in alpha. It darkens
    /// figures and the ball when they move into a stand's shadow.
    /// </summary>
    public Texture? GroundLight { get; set; }

    /// <summary>Metres that <see cref="GroundLight"/> covers, centred on the origin.</summary>
    public float GroundLightSize { get; set; } = 224;

    /// <summary>Shadows are drawn up to this distance from the camera; 0 turns them off.</summary>
    public float ShadowDistance { get; set; } = 90;

    /// <summary>Fills the window where no camera draws.</summary>
    public Rgba Backdrop { get; set; } = Rgba.Hex(0x0B1F1B);

    /// <summary>Textures that the interface can show by name, such as a live camera view or a painted scoreboard.</summary>
    public Dictionary<string, Texture> Pictures { get; } = [];

    /// <summary>
    /// Textures that any camera cut may suddenly need. The renderer uploads them ahead of time, in order and one per
    /// frame, and keeps them for as long as they are in this list.
    /// </summary>
    public List<Texture> Lasting { get; } = [];

    /// <summary>The interface's draw list for this frame, drawn on top of all cameras.</summary>
    public DrawList Overlay { get; } = new();

    /// <summary>
    /// Where to draw an object this frame, interpolated between its last two physics steps if it moves in steps.
    /// </summary>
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

    /// <summary>How much sunlight gets past the stands to a point on the ground, 0 to 1.</summary>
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

    /// <summary>Called before each physics step to record the positions to interpolate from.</summary>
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
        // While time is stopped there are no physics steps, so keep the fraction fixed and nothing shifts on screen.
        if (world.Clock.TimeScale > 0)
        {
            stepFraction = world.Clock.StepFraction;
        }
    }

    private readonly record struct Place(Vector3 Position, Quaternion Rotation);
}
