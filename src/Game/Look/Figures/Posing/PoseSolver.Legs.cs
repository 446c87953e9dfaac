using static Sulvaret.Game.Frame;

namespace Sulvaret.Game;

/// <summary>Feet, pelvis, spine and legs.</summary>
internal ref partial struct PoseSolver
{
    private const float LowestKnee = 0.075f;
    private const float PointedToes = 38;

    private void PlaceLegsAndSpine(bool wearsPads)
    {
        var pelvis = PointAt(Channels.Pelvis);
        rotations[0] = TurnAt(Channels.Pelvis + 3);
        var (left, right) = (PlaceFoot(-1), PlaceFoot(1));
        pelvis.Y -= Sink(Overreach(pelvis, -1, left), Overreach(pelvis, 1, right));
        positions[0] = pelvis;

        var bend = TurnAt(Channels.Chest);
        for (var bone = 1; bone <= 3; bone++)
        {
            Follow(bone);
            rotations[bone] = rotations[0] * Quaternion.Slerp(Quaternion.Identity, bend, bone switch { 1 => 0.3f, 2 => 0.65f, _ => 1 });
        }
        var leftMiss = PlaceLeg(-1, left, wearsPads);
        var rightMiss = PlaceLeg(1, right, wearsPads);
        pose.Misses = (leftMiss, rightMiss, 0, 0);
    }

    private static int FootChannel(int side) => side < 0 ? Channels.LeftFoot : Channels.RightFoot;

    /// <summary>The ankle is derived from the ball of the foot and the heel lift, so that the foot can pivot, drag and push off.</summary>
    private Vector3 PlaceFoot(int side)
    {
        var channel = FootChannel(side);
        var foot = Skeleton.Leg(side) + 2;
        var (height, lift) = (posture[channel + 1], posture[channel + 4]);
        var flat = About(Vector3.UnitY, posture[channel + 3]);
        rotations[foot] = flat * About(Vector3.UnitX, lift);
        rotations[foot + 1] = lift < 0 ? rotations[foot] : Quaternion.Slerp(flat, rotations[foot], Ease.Smooth(0, 0.08f, height));
        var ball = PointAt(channel) + new Vector3(0, Skeleton.Joints[foot + 1].Y, 0);
        if (lift < 0)
        {
            ball.Y += MathF.Sin(-lift * ToRadians) * 0.18f * (1 - Ease.Smooth(0, 0.09f, height));
        }
        return ball - Rotate(Skeleton.Joints[foot + 1] - Skeleton.Joints[foot], rotations[foot]);
    }

    /// <summary>How much too high the hip is for this leg to reach. The constraint fades as the foot leaves the ground.</summary>
    private float Overreach(Vector3 pelvis, int side, Vector3 ankle)
    {
        var reach = (Skeleton.Thigh + Skeleton.Shin) * 0.993f;
        var way = pelvis + Rotate(Skeleton.Joints[Skeleton.Leg(side)] - Skeleton.Joints[0], rotations[0]) - ankle;
        if (way.Y <= 0)
        {
            return -9;
        }
        var height = MathF.Sqrt(MathF.Max(0, (reach * reach) - (way.X * way.X) - (way.Z * way.Z)));
        return Ease.Mix(way.Y - height, -0.3f, Ease.Smooth(0, 0.12f, posture[FootChannel(side) + 1]));
    }

    private static float Sink(float left, float right)
    {
        const float most = 0.12f;
        var deeper = (left + right + MathF.Sqrt(((left - right) * (left - right)) + 0.0004f)) / 2;
        deeper = (deeper + MathF.Sqrt((deeper * deeper) + 0.0004f)) / 2;
        return deeper <= most ? deeper : most + (0.04f * (1 - MathF.Exp(-(deeper - most) / 0.04f)));
    }

    private float PlaceLeg(int side, Vector3 ankle, bool wearsPads)
    {
        var thigh = Skeleton.Leg(side);
        Follow(thigh);
        var hip = positions[thigh];
        var outwards = Rotate(new Vector3(side, 0, 0), rotations[0]);
        var across = Vector3.Normalize(Rotate(Vector3.UnitX, rotations[0])
            + (Rotate(Vector3.UnitX, About(Vector3.UnitY, posture[FootChannel(side) + 3])) * 0.9f));
        var way = Vector3.Normalize(ankle - hip);
        // Pads and dives spread the knees; otherwise they stay over the feet.
        var apart = wearsPads ? 0.25f : Ease.Mix(0.05f, 0.25f, Ease.Smooth(12, 35, MathF.Abs(posture[Channels.Pelvis + 4])));
        var spread = (apart + posture[Channels.Knee + (side < 0 ? 0 : 1)]) * Vector3.Cross(way, outwards).Length();
        var pole = Vector3.Normalize((Across(Vector3.Cross(way, across), way) * 1.8f) + (Across(outwards, way) * spread));
        var end = ankle;
        var knee = Hinge(hip, ref end, pole, Skeleton.Thigh, Skeleton.Shin, out var miss);
        if (knee.Y < LowestKnee)
        {
            LiftKnee(hip, Vector3.Normalize(end - hip), ref knee, ref pole);
        }
        var hinge = Vector3.Normalize(Vector3.Cross(Across(pole, way), way));
        var joints = Skeleton.Joints;
        rotations[thigh] = FromTo(Vector3.Normalize(joints[thigh + 1] - joints[thigh]), Vector3.UnitX, Vector3.Normalize(knee - hip), hinge);
        rotations[thigh + 1] = FromTo(Vector3.Normalize(joints[thigh + 2] - joints[thigh + 1]), Vector3.UnitX, Vector3.Normalize(end - knee), hinge);
        positions[thigh + 1] = knee;
        positions[thigh + 2] = end;
        TrailFoot(thigh + 2, posture[FootChannel(side) + 1]);
        Follow(thigh + 3);
        return miss;
    }

    /// <summary>When diving or lying down, the feet follow the shins with the toes pointed.</summary>
    private void TrailFoot(int foot, float height)
    {
        var upright = Rotate(Vector3.UnitY, rotations[0]).Y;
        var share = Ease.Smooth(0.75f, 0.4f, upright) * Ease.Smooth(0.02f, 0.1f, height);
        if (share > 0)
        {
            rotations[foot] = Quaternion.Slerp(rotations[foot], rotations[foot - 1] * About(Vector3.UnitX, PointedToes), share);
            rotations[foot + 1] = Quaternion.Slerp(rotations[foot + 1], rotations[foot], share);
        }
    }

    /// <summary>Lifts a knee out of the ground by the smallest rotation about the hip-to-ankle axis.</summary>
    private static void LiftKnee(Vector3 hip, Vector3 axis, ref Vector3 knee, ref Vector3 pole)
    {
        var centre = hip + (axis * Vector3.Dot(knee - hip, axis));
        var arm = knee - centre;
        var radius = arm.Length();
        if (radius < 0.01f)
        {
            return;
        }
        arm /= radius;
        var third = Vector3.Cross(axis, arm);
        var highest = float.Hypot(arm.Y, third.Y) * radius;
        var now = MathF.Atan2(third.Y, arm.Y);
        var allowed = MathF.Acos(Math.Clamp((LowestKnee - centre.Y) / MathF.Max(highest, 1e-4f), -1, 1));
        if (MathF.Abs(now) > allowed)
        {
            var (sin, cos) = MathF.SinCos(now - (MathF.Sign(now) * allowed));
            pole = (arm * cos) + (third * sin);
            knee = centre + (pole * radius);
        }
    }
}
