/*
 * Draws a wicket and poses its pieces after each frame from the state of the Animator on the same
 * object. BuildPieces makes the meshes and stands them at rest. AfterFrameStep then reads the
 * animator's state and time, picks a Fall for each piece and lets Place turn it into a position
 * and rotation. The Stumps component decides when the lights are on, and this class only copies
 * that to the lamp material.
 */
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

/// <summary>
/// Draws three stumps and two bails, with their lights, and animates their fall. Positions depend only on the time since the wicket was
/// broken, so replays can run at any speed or backwards.
/// </summary>
public sealed class WicketModel : Component, IAfterFrameStep
{
    private const float Height = 0.711f;
    private const float Radius = 0.0185f;
    private const float Spacing = 0.095f;
    private const float BailLength = 0.105f;

    private static readonly Rgba Wood = Rgba.Hex(0xe9c98c).WithAlpha(0.35f);
    private static readonly Rgba Lamp = Rgba.Hex(0xb4babf).WithAlpha(0.5f);
    private static readonly Vector3 LitColor = new(2.2f, 0.03f, 0.02f);

    /// <summary>
    /// The stump caps and the bails share this material, so setting its glow once lights them
    /// together.
    /// </summary>
    private readonly Material lamps = new("lit");
    private SceneObject[] stumps = [];
    private SceneObject[] bails = [];
    private Stumps wicket = null!;
    private Animator animator = null!;

    /// <summary>Adds the model to a wicket that already has its "Stumps_Model" and "stumps" objects.</summary>
    public static void Build(Stumps wicket)
    {
        if (wicket.World.HasViewer)
        {
            wicket.Object.AddComponent<WicketModel>();
        }
    }

    /// <summary>Builds an unbroken wicket at an object's origin.</summary>
    internal static (SceneObject[] Stumps, SceneObject[] Bails) BuildPieces(SceneObject parent, Material lamps)
    {
        // The caller passes in the lamp material and so keeps control of the glow. Each cap is a
        // child of its stump and moves with it.
        var (stumps, bails) = (new SceneObject[3], new SceneObject[2]);
        var (stump, cap, bail) = (StumpMesh(), CapMesh(), BailMesh());
        var wood = new Material("lit");
        for (var i = 0; i < stumps.Length; i++)
        {
            stumps[i] = Show($"stump{i}", parent, stump, wood);
            stumps[i].Transform.LocalPosition = RestOfStump(i);
            Show("lamp", stumps[i], cap, lamps);
        }
        for (var i = 0; i < bails.Length; i++)
        {
            bails[i] = Show($"bail{i}", parent, bail, lamps);
            bails[i].Transform.LocalPosition = RestOfBail(i);
        }
        return (stumps, bails);
    }

    /// <summary>
    /// Each bail is centred between two stumps, at x = -0.0475 and 0.0475.
    /// </summary>
    internal static Vector3 RestOfBail(int index) => new(((index * 2) - 1) * Spacing / 2, Height + 0.008f, 0);

    /// <summary>
    /// The stump mesh is centred on its origin, so half the height puts its foot on the ground.
    /// </summary>
    private static Vector3 RestOfStump(int index) => new((index - 1) * Spacing, Height / 2, 0);

    protected override void OnCreated()
    {
        wicket = Object.RequireComponent<Stumps>();
        animator = Object.RequireComponent<Animator>();
        (stumps, bails) = BuildPieces(Object.FindChild("Stumps_Model/stumps")!, lamps);
    }

    public void AfterFrameStep()
    {
        var isBroken = !animator.IsIn("Idle");
        // Stumps also toggles isLit while the wicket stands, so without isBroken an unbroken
        // wicket would flash. The default strength of 2 gives exactly LitColor.
        lamps.Set("glow", isBroken && wicket.isLit ? LitColor * wicket.emissionStrength / 2 : Vector3.Zero);
        // The pieces fly away from the pitch, the way the ball was travelling.
        var away = Transform.Position.Z < 0 ? -1 : 1;
        var time = isBroken ? animator.StateTime : 0;
        for (var i = 0; i < stumps.Length; i++)
        {
            // Index 0 to 2 becomes side -1 to 1, matching the order in RestOfStump.
            Place(stumps[i], FallOfStump(i - 1, away), RestOfStump(i), time, isBroken, away);
        }
        for (var i = 0; i < bails.Length; i++)
        {
            var side = (i * 2) - 1;
            // The second bail flies higher, farther and with one more turn, so the two don't move
            // as a mirrored pair. A bail lies along the axis it spins about and stays level
            // throughout.
            var fall = new Fall(new Vector3(side * 0.5f, 2.6f + (0.5f * i), away * (1.3f + (0.6f * i))), 2.25f + i, 0);
            Place(bails[i], fall, RestOfBail(i), time, isBroken, away);
        }
    }

    /// <param name="side">-1 for the stump at -x, 0 for the middle one.</param>
    private Fall FallOfStump(int side, int away)
    {
        // The left stump is the one at +x. The value 2 matches no side, so in a stumping no stump
        // counts as struck and all three only lean.
        var struck = animator.State.Name switch
        {
            "Bowled_LeftStump_Pacer" or "Bowled_LeftStump_Spinner_MF_M" => 1,
            "Bowled_RightStump_Pacer" or "Bowled_RightStump_Spinner_MF_M" => -1,
            "Bowled_MiddleStump_Pacer" => 0,
            _ => 2,
        };
        var isFast = animator.State.Name.EndsWith("Pacer", StringComparison.Ordinal);
        if (side == struck && isFast)
        {
            // The quarter beyond the whole turn is what leaves an upright stump lying flat.
            return new Fall(new Vector3(side * 0.7f, 2.4f, away * 4.6f), 1.25f, 0);
        }
        // Degrees of lean: 24 for a stump struck by a spinner, 7 for the neighbours of one hit by
        // a pacer, otherwise 4.
        return new Fall(Vector3.Zero, 0, side == struck ? 24 : isFast ? 7 : 4);
    }

    private static void Place(SceneObject piece, Fall fall, Vector3 rest, float time, bool isBroken, int away)
    {
        // Starting from the rest pose each time also stands the piece up again once the animator
        // is back in Idle.
        var at = piece.Transform;
        (at.LocalPosition, at.LocalRotation) = (rest, Quaternion.Identity);
        if (!isBroken)
        {
            return;
        }
        var axis = Vector3.UnitX;
        // A positive lean selects the pivoting motion, which ignores Velocity and Turns. The angle
        // starts at 0, overshoots and settles: a lean of 24 degrees reaches about 32 after 0.08 s.
        if (fall.Lean > 0)
        {
            // The stump is knocked back in its hole: it pivots about its base and wobbles briefly.
            var angle = fall.Lean * MathF.PI / 180 * (1 - (MathF.Exp(-time * 14) * MathF.Cos(time * 40)));
            var lean = Quaternion.CreateFromAxisAngle(axis, away * angle);
            at.LocalRotation = lean;
            // The piece's origin is its centre, so the centre must swing round the base. Rotation
            // alone would push the foot out of its hole.
            at.LocalPosition = new Vector3(rest.X, 0, 0) + Vector3.Transform(new Vector3(0, rest.Y, 0), lean);
            return;
        }
        const float gravity = 9.81f;
        var rise = fall.Velocity.Y;
        // The later root of rest.Y + rise * t - gravity * t * t / 2 = Radius, when the centre is
        // one stump radius above the ground. A struck stump with rise 2.4 lands after about 0.6 s.
        var landing = (rise + MathF.Sqrt((rise * rise) + (2 * gravity * (rest.Y - Radius)))) / gravity;
        var inAir = MathF.Min(time, landing);
        // Zero until landing, then it approaches 0.12 s worth of the horizontal speed: at 4.6 m/s
        // the piece slides about 0.55 m further.
        var slide = 0.12f * (1 - MathF.Exp(-6 * MathF.Max(0, time - landing)));
        at.LocalPosition = rest + (fall.Velocity * inAir) + (fall.Velocity with { Y = 0 } * slide) - new Vector3(0, gravity * inAir * inAir / 2, 0);
        // The rotation finishes on landing, with the piece lying flat.
        at.LocalRotation = Quaternion.CreateFromAxisAngle(axis, away * fall.Turns * MathF.Tau * inAir / landing);
    }

    private static SceneObject Show(string name, SceneObject parent, Mesh mesh, Material material)
    {
        var shown = new SceneObject(name, parent);
        var renderer = shown.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.CastsShadow) = (mesh, material, true);
        return shown;
    }

    private static Mesh StumpMesh()
    {
        // The wood stops 0.05 below the top, where CapMesh begins, so the two values must change
        // together.
        var (top, band) = ((Height / 2) - 0.05f, Rgba.Hex(0x1f55c8).WithAlpha(0.4f));
        // The doubled points at 0.10 and -0.02 hold both colours at one height. Without them the
        // blue would fade into the wood.
        return Lathe.Turn("stump", [new(Radius, top), new(Radius, 0.10f), new(Radius, 0.10f), new(Radius, -0.02f), new(Radius, -0.02f), new(Radius, -Height / 2)], 8,
            ring => ring is 2 or 3 ? band : Wood);
    }

    private static Mesh CapMesh() => Lathe.Turn(
        "stump lamp", [new(0, Height / 2), new(Radius * 0.8f, Height / 2), new(Radius * 1.04f, (Height / 2) - 0.01f), new(Radius * 1.04f, (Height / 2) - 0.05f)], 8, _ => Lamp);

    private static Mesh BailMesh()
    {
        Vector2[] profile =
        [
            new(0, BailLength / 2), new(0.005f, BailLength / 2), new(0.005f, 0.034f), new(0.0095f, 0.028f), new(0.0095f, -0.028f),
            new(0.005f, -0.034f), new(0.005f, -BailLength / 2), new(0, -BailLength / 2),
        ];
        var upright = Lathe.Turn("bail", profile, 7, _ => Lamp);
        // The lathe builds upright shapes, so turn the bail on its side.
        for (var i = 0; i < upright.Vertices.Length; i++)
        {
            var vertex = upright.Vertices[i];
            // A quarter turn about z, not a mirroring, so the faces still point outwards. The
            // normals must turn too, or the shading would stay that of an upright bail.
            static Vector3 Lie(Vector3 v) => new(v.Y, -v.X, v.Z);
            upright.Vertices[i] = vertex with { Position = Lie(vertex.Position), Normal = Lie(vertex.Normal) };
        }
        return upright;
    }

    /// <param name="Turns">Rotations completed in the air.</param>
    /// <param name="Lean">Degrees, for a stump that stays in the ground.</param>
    private readonly record struct Fall(Vector3 Velocity, float Turns, float Lean);
}
