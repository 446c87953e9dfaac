using static Sulvaret.Game.Frame;

namespace Sulvaret.Game;

/// <summary>
/// Turns a posture into bones: feet first, then a pelvis both legs can reach, then spine, legs, gaze, bat and arms. The hands follow the
/// bat, so a posture never needs to specify wrists or elbows.
/// </summary>
internal ref partial struct PoseSolver
{
    private readonly ReadOnlySpan<float> posture;
    private readonly BodyPose pose;
    private readonly Vector3[] positions;
    private readonly Quaternion[] rotations;
    private Vector3 grip;
    private Vector3 toe;

    /// <summary>How far the gripping hands fall short of the bat.</summary>
    private Vector3 slack;

    private PoseSolver(ReadOnlySpan<float> posture, BodyPose pose)
    {
        this.posture = posture;
        this.pose = pose;
        positions = pose.Positions;
        rotations = pose.Rotations;
    }

    /// <param name="topHand">Which hand is on top of the bat, -1 left or 1 right; 0 without a bat.</param>
    /// <param name="part">How much of the figure to solve.</param>
    /// <param name="size">The figure's scale relative to the skeleton. The feet, bat and hands stay where the posture puts them.</param>
    public static void Solve(ReadOnlySpan<float> posture, BodyPose pose, int topHand, Detail part = Detail.Whole, float size = 1)
    {
        Span<float> fitted = stackalloc float[Channels.Count];
        scoped var given = posture;
        if (size != 1)
        {
            posture.CopyTo(fitted);
            Channels.Fit(fitted, size);
            given = fitted;
        }
        var solver = new PoseSolver(given, pose);
        solver.PlaceLegsAndSpine(topHand != 0);
        if (part == Detail.Whole)
        {
            solver.TurnHead();
        }
        if (topHand != 0)
        {
            solver.PlaceBat(topHand);
        }
        if (part != Detail.LegsAndBat)
        {
            solver.PlaceArms(topHand);
        }
        if (size != 1)
        {
            for (var bone = 0; bone < Skeleton.Bones; bone++)
            {
                pose.Positions[bone] *= size;
            }
        }
    }

    public enum Detail
    {
        Whole,
        LegsAndBat,
        LimbsAndBat,
    }

    private void Follow(int bone)
    {
        var parent = Skeleton.Parents[bone];
        positions[bone] = positions[parent] + Rotate(Skeleton.Joints[bone] - Skeleton.Joints[parent], rotations[parent]);
    }

    private Vector3 PointAt(int channel) => new(posture[channel], posture[channel + 1], posture[channel + 2]);

    private Quaternion TurnAt(int channel) => Turn(posture[channel], posture[channel + 1], posture[channel + 2]);

    /// <summary>Finds a limb's middle joint. The limb never straightens fully, so knees and elbows don't snap.</summary>
    private static Vector3 Hinge(Vector3 start, ref Vector3 end, Vector3 pole, float upper, float lower, out float miss)
    {
        var way = end - start;
        var distance = way.Length();
        var full = upper + lower;
        var soft = full * 0.975f;
        miss = MathF.Max(0, distance - full);
        way /= MathF.Max(distance, 1e-5f);
        if (distance > soft)
        {
            var rest = (full * 0.998f) - soft;
            distance = soft + (rest * (1 - MathF.Exp(-(distance - soft) / rest)));
        }
        distance = MathF.Max(distance, MathF.Abs(upper - lower) + 0.05f);
        end = start + (way * distance);
        var along = ((upper * upper) - (lower * lower) + (distance * distance)) / (2 * distance);
        return start + (way * along) + (Across(pole, way) * MathF.Sqrt(MathF.Max(0, (upper * upper) - (along * along))));
    }

    /// <summary>Looks at a point with neck and head, eyes nearly level.</summary>
    private void TurnHead()
    {
        const int neck = (int)Bone.Neck;
        const int head = (int)Bone.Head;
        var chest = rotations[(int)Bone.Chest];
        Follow(neck);
        var way = PointAt(Channels.Look) - (positions[neck] + Rotate(new Vector3(0, 0.16f, 0.05f), chest));
        var distance = way.Length();
        var local = Unrotate(way / MathF.Max(distance, 1e-4f), chest);
        // A ball that passes close to the eyes or behind him must not whip the head round.
        var near = Ease.Smooth(0.12f, 0.45f, distance);
        var heading = MathF.Atan2(local.X, local.Z) / ToRadians;
        heading = Math.Clamp(heading, -82, 82) * (1 - Ease.Smooth(100, 165, MathF.Abs(heading))) * near;
        var pitch = Math.Clamp(-MathF.Asin(Math.Clamp(local.Y, -1, 1)) / ToRadians * near, -62, 58);
        var turn = Turn(heading, pitch, 0);
        var up = Unrotate(Unrotate(Vector3.UnitY, chest), turn);
        turn *= About(Vector3.UnitZ, Math.Clamp(MathF.Atan2(-up.X, MathF.Max(up.Y, 0.2f)) / ToRadians * 0.7f, -32, 32));
        rotations[neck] = chest * Quaternion.Slerp(Quaternion.Identity, turn, 0.45f);
        Follow(head);
        rotations[head] = chest * turn;
    }
}
