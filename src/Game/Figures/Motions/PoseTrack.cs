/*
 * Turns a motion into a table of poses that can be read at any time. The constructor steps through
 * the clip, solves the whole body at each step, and Sample keeps ten parts of it in one flat
 * array. At then blends the two samples around a time and mirrors the result if asked. Nothing
 * changes the table after construction.
 */
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// The parts of a body that balls and stumps touch, sampled along one state in the frame of the man's object. Baked on
/// first use, so that a match without a picture never solves a pose.
/// </summary>
internal sealed class PoseTrack
{
    private const int Rate = 125;
    /// <summary>
    /// Must equal the number of values in Part, which index into each sample.
    /// </summary>
    private const int Parts = 10;

    public const float GripToMiddle = 0.515f;

    private static readonly Vector3 BladeMiddle = new(0, -GripToMiddle, 0);

    // The bat's rest position hangs down with its face to +z; its track has the toe at +z and the face at +y.
    private static readonly Quaternion BatAxes = Frame.About(Vector3.UnitX, 90);

    /// <summary>
    /// Sample by sample, with the parts of each in the order of Part: part p of sample i is at i *
    /// Parts + p.
    /// </summary>
    private readonly Pose[] samples;
    private readonly float length;
    private readonly bool loops;

    /// <param name="reach">As in <see cref="StateMotion.Read"/>.</param>
    public PoseTrack(StateMotion motion, AnimationClip clip, Vector2 reach = default)
    {
        length = clip.Length;
        loops = clip.Loops;
        // One more than the steps, so that the end has a sample too: 0.5 seconds gives 64, the
        // last held to 0.5 instead of 0.504. A clip of no length gives one.
        var count = (int)MathF.Ceiling(length * Rate) + 1;
        samples = new Pose[count * Parts];
        // Both buffers are reused, so Sample has to copy out its parts before the next pass.
        var posture = new float[Channels.Count];
        var body = new BodyPose();
        var topHand = (motion.Clip ?? motion.Standing).HasBat ? -1 : 0;
        for (var i = 0; i < count; i++)
        {
            var time = MathF.Min((float)i / Rate, length);
            motion.Read(time, posture, reach);
            PoseSolver.Solve(posture, body, topHand, PoseSolver.Detail.LimbsAndBat);
            // The clip's own travel, later taken off each part. The length is tested first because
            // it is the divisor.
            var travelled = length > 0 && !motion.WalksAt(time) ? clip.RootAt(time / length) : Vector3.Zero;
            Sample(body, travelled, samples.AsSpan(i * Parts, Parts));
            for (var part = 0; i > 0 && part < Parts; part++)
            {
                ref var turn = ref samples[(i * Parts) + part];
                // A quaternion and its negative are the same turn. Matching the sign of the sample
                // before lets the components run on without a jump.
                if (Quaternion.Dot(turn.Rotation, samples[((i - 1) * Parts) + part].Rotation) < 0)
                {
                    turn = turn with { Rotation = -turn.Rotation };
                }
            }
        }
    }

    /// <summary>
    /// The order matters: from LeftThigh on, left parts have even numbers and their right partners
    /// the next odd one, so At swaps sides by flipping the lowest bit, 2 to 3 and back.
    /// </summary>
    public enum Part
    {
        Bat,
        Spine,
        LeftThigh,
        RightThigh,
        LeftShin,
        RightShin,
        LeftFoot,
        RightFoot,
        LeftPalm,
        RightPalm,
    }

    /// <param name="time">Seconds since the state began.</param>
    /// <param name="isMirrored">Gives the other side's part, left for right.</param>
    public Pose At(Part part, float time, bool isMirrored)
    {
        // A looping state wraps round; any other holds its first or last pose.
        time = loops && length > 0 ? time % length : Math.Clamp(time, 0, length);
        var at = time * Rate;
        // At 0.1 seconds the place is 12.5, halfway between samples 12 and 13. On the last sample
        // both neighbours are the same.
        var low = Math.Clamp((int)at, 0, (samples.Length / Parts) - 1);
        var high = Math.Min(low + 1, (samples.Length / Parts) - 1);
        var index = (int)part;
        if (isMirrored && part >= Part.LeftThigh)
        {
            index ^= 1;
        }
        var (from, to) = (samples[(low * Parts) + index], samples[(high * Parts) + index]);
        var position = Vector3.Lerp(from.Position, to.Position, at - low);
        var turn = Quaternion.Normalize(Quaternion.Lerp(from.Rotation, to.Rotation, at - low));
        // A reflection in the plane where x is 0: turns about x stay, while those about y and z
        // reverse.
        return isMirrored
            ? new Pose(position with { X = -position.X }, new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W))
            : new Pose(position, turn);
    }

    private static void Sample(BodyPose body, Vector3 root, Span<Pose> into)
    {
        var (grip, turn) = body.Bat;
        // The change of axes applies first, then the bat's own turn.
        into[(int)Part.Bat] = new Pose(grip + Vector3.Transform(BladeMiddle, turn) - root, turn * BatAxes);
        into[(int)Part.Spine] = new Pose(body[Bone.UpperSpine] - root, body.Rotations[(int)Bone.UpperSpine]);
        Limb(Part.LeftThigh, Bone.LeftThigh, into);
        Limb(Part.RightThigh, Bone.RightThigh, into);
        Limb(Part.LeftShin, Bone.LeftShin, into);
        Limb(Part.RightShin, Bone.RightShin, into);
        into[(int)Part.LeftFoot] = new Pose(body[Bone.LeftToes] - root, body.Rotations[(int)Bone.LeftToes]);
        into[(int)Part.RightFoot] = new Pose(body[Bone.RightToes] - root, body.Rotations[(int)Bone.RightToes]);
        into[(int)Part.LeftPalm] = new Pose(body.Palm(-1) - root, body.Rotations[(int)Bone.LeftHand]);
        into[(int)Part.RightPalm] = new Pose(body.Palm(1) - root, body.Rotations[(int)Bone.RightHand]);

        // Takes the middle of the limb, relying on the next bone in the enum being its far end.
        void Limb(Part part, Bone bone, Span<Pose> into) =>
            into[(int)part] = new Pose(((body[bone] + body[bone + 1]) / 2) - root, body.Rotations[(int)bone]);
    }
}
