using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.PropDraft;

namespace Sulvaret.Game;

/// <summary>
/// A coach that rolls in towards -x and stops with its door at the parent's origin, facing -z. The players wait hidden inside, behind the
/// doorway's back wall, so the coach must never start more than half its length away.
/// </summary>
internal sealed class TeamBus : Component, IFrameStep
{
    // Metres.
    public const float Length = 11.4f;
    public const float Width = 2.55f;
    public const float Roof = 3.5f;
    public const float Skirt = 0.3f;
    public const float WheelRadius = 0.5f;
    private const float Approach = 4.6f;
    private const float DoorWidth = 1.2f;
    private const float DoorHeight = 2.25f;
    private const float NearSide = -Width / 2;

    // Seconds.
    private const float StopsAt = 1.5f;
    private const float OpensAt = 1.2f;
    private const float OpenAt = 1.8f;

    /// <summary>Metres from the door along x.</summary>
    public static readonly float[] Axles = [-3.5f, 2.9f, 4.1f];

    private static readonly Rgba Rubber = Matt(0x17181a);
    private static readonly Rgba Trim = Glossy(0x1b1e23);

    private SceneObject[] wheels = [];
    private SceneObject[] doors = [];
    private float seconds;

    /// <param name="livery">Painted by <see cref="BusLivery"/>.</param>
    public static void Build(SceneObject parent, Texture livery)
    {
        var root = new SceneObject("TeamBus", parent) { Layer = parent.Layer };
        Body().Show("Body", root, new Material("lit") { MainTexture = livery });
        Fittings().Show("Fittings", root);
        var (wheel, door) = (Wheel(), DoorLeaf());
        var bus = root.AddComponent<TeamBus>();
        bus.wheels = [.. Axles.Select(_ => wheel.Show("Wheel", root))];
        bus.doors = [door.Show("Door", root), door.Show("Door", root)];
        bus.Place();
    }

    void IFrameStep.FrameStep()
    {
        seconds += World.Clock.FrameTime;
        Place();
    }

    private void Place()
    {
        // Constant deceleration.
        var left = Approach * MathF.Pow(1 - MathF.Min(1, seconds / StopsAt), 2);
        Transform.LocalPosition = new Vector3(left, 0, 0);
        for (var i = 0; i < wheels.Length; i++)
        {
            wheels[i].Transform.LocalPosition = new Vector3(Axles[i], WheelRadius, NearSide);
            wheels[i].Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -left / WheelRadius);
        }
        // The doors swing out before sliding apart.
        var (swung, apart) = (Ease.Smooth(OpensAt, OpensAt + 0.2f, seconds), Ease.Smooth(OpensAt + 0.1f, OpenAt, seconds));
        for (var i = 0; i < doors.Length; i++)
        {
            doors[i].Transform.LocalPosition = new Vector3(((i * 2) - 1) * DoorWidth * (0.25f + (0.5f * apart)), 0, NearSide - (0.09f * swung));
        }
    }

    private static PropDraft Body()
    {
        const float rake = 0.13f;
        var body = new PropDraft();
        var half = new Vector3(Length, Roof - Skirt, Width) / 2;
        body.Box(
            new(0, Skirt + half.Y, 0), half, Rgba.White.Scaled(0.88f).WithAlpha(0.2f), radius: 0.28f,
            opening: new Area(-DoorWidth / 2, -half.Y, DoorWidth, DoorHeight - Skirt), BusLivery.PlaceOf);
        foreach (ref var vertex in body.Vertices)
        {
            // The windscreen leans back.
            var isNose = vertex.Position.X < 1 - half.X;
            vertex.Position += new Vector3(isNose ? (vertex.Position.Y - Skirt) * rake : 0, 0, 0);
        }
        return body;
    }

    private static PropDraft Fittings()
    {
        const float side = DoorWidth / 2;
        const float back = 0.3f;
        var parts = new PropDraft();
        var (wall, dark) = (Matt(0x24262b), Matt(0x060607));
        parts.Quad(new(-side, 0, NearSide), new(-side, DoorHeight, NearSide), new(-side, DoorHeight, back), new(-side, 0, back), wall);
        parts.Quad(new(side, 0, back), new(side, DoorHeight, back), new(side, DoorHeight, NearSide), new(side, 0, NearSide), wall);
        parts.Quad(new(-side, 0, back), new(-side, DoorHeight, back), new(side, DoorHeight, back), new(side, 0, back), dark);
        parts.Quad(new(-side, DoorHeight, back), new(-side, DoorHeight, NearSide), new(side, DoorHeight, NearSide), new(side, DoorHeight, back), dark);
        parts.Floor(new Area(-side, NearSide, DoorWidth, back - NearSide), 0.04f, dark);
        foreach (var way in (ReadOnlySpan<int>)[-1, 1])
        {
            // The chassis extends down to the road to hide the waiting players' feet.
            parts.Box(new(way * 2.96f, 0.2f, 0.1f), new(2.35f, 0.2f, 1.05f), dark);
            parts.Rod(new(way * (side - 0.06f), 0.8f, NearSide + 0.1f), new(way * (side - 0.06f), 1.6f, NearSide + 0.7f), 0.02f, Glossy(0xf0c020));
            var mirror = new Vector3(-5.95f, 2.55f, way * 1.45f);
            parts.Rod(new(-5.2f, 3.15f, way * 1.2f), mirror + new Vector3(0, 0.3f, 0), 0.04f, Trim);
            parts.Box(mirror, new(0.07f, 0.33f, 0.12f), Trim, radius: 0.06f);
        }
        parts.Box(new(-0.8f, Roof + 0.08f, 0), new(1.7f, 0.16f, 0.85f), Glossy(0xe4e7ea), radius: 0.14f);
        return parts;
    }

    private static PropDraft Wheel()
    {
        const int bolts = 8;
        var wheel = new PropDraft();
        var outward = -Vector3.UnitZ;
        wheel.Turned(default, [new(0.3f, 0.02f), new(0.36f, 0.05f), new(0.45f, 0.045f), new(WheelRadius, 0), new(WheelRadius, -0.3f)], 24, Rubber, outward);
        wheel.Turned(default, [new(0, 0.08f), new(0.09f, 0.075f), new(0.12f, 0.035f), new(0.26f, 0.015f), new(0.31f, 0.04f)], 24, Glossy(0xc9ced3), outward);
        for (var i = 0; i < bolts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / bolts);
            wheel.Turned(new(sin * 0.2f, cos * 0.2f, 0), [new(0, 0.036f), new(0.032f, 0.034f)], 8, Rubber, outward);
        }
        return wheel;
    }

    private static PropDraft DoorLeaf()
    {
        var leaf = new PropDraft();
        var half = new Vector3(DoorWidth / 4, (DoorHeight - Skirt) / 2, 0.02f);
        leaf.Box(new(0, Skirt + half.Y, 0), half, Trim);
        leaf.Box(new(0, Skirt + half.Y + 0.1f, -0.005f), half - new Vector3(0.05f, 0.18f, 0), Matt(0x2b3e50));
        return leaf;
    }
}
