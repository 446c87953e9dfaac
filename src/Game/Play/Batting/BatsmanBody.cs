using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>
/// Carries bat, pads, body and feet along with the batsman's motion, in every physics step in which a ball may touch them
/// and without a drawn pose.
/// </summary>
public sealed class BatsmanBody : Component, IPhysicsStep
{
    // From the ball of the foot.
    private const float ToeAhead = 0.08f;
    private const float HeelBehind = 0.19f;

    // Metres to the ball beyond which nothing can touch him before the next step.
    private const float Near = 3;

    /// <summary>The bones that carry colliders, in the order of <see cref="BattingPose"/>.</summary>
    internal Transform[] Bones = [];

    internal BatRenderersRef Parts = null!;

    private BattingTracks tracks = null!;
    private Body body = null!;
    private bool isLeftBehind;

    /// <summary>A non-striker lets every ball through. Without a match around him he is always ready to be touched.</summary>
    private bool CanBeTouched => Parts.bodyColliders[0].Enabled
        && (GamePlayController.Existing?.m_BallController is not { } ball
            || Vector3.DistanceSquared(ball.Transform.Position, Transform.Position) < Near * Near);

    protected override void OnCreated()
    {
        tracks = new BattingTracks(Object.RequireComponent<Animator>());
        body = Object.RequireComponent<Body>();
    }

    /// <summary>The middle of his blade in the world, some seconds from now.</summary>
    internal Pose BatAfter(float seconds)
    {
        var bat = tracks.BatAfter(seconds);
        return new Pose(Transform.Point(bat.Position), Transform.Rotation * bat.Rotation);
    }

    public void PhysicsStep()
    {
        if (!CanBeTouched)
        {
            isLeftBehind = true;
            return;
        }
        PlaceParts();
        if (isLeftBehind)
        {
            // The way that they were spared must not be swept now.
            body.Teleport(Transform.Position);
            isLeftBehind = false;
        }
    }

    /// <summary>For whoever asks where his bat and feet are while the ball is elsewhere.</summary>
    internal void PlaceParts()
    {
        var pose = tracks.Now();
        Place(Parts.batRoot_L, pose.Bat);
        Place(Parts.batRoot_R, pose.Bat);
        Place(Bones[0], pose.Spine);
        Place(Bones[1], pose.LeftThigh);
        Place(Bones[2], pose.RightThigh);
        Place(Bones[3], pose.LeftShin);
        Place(Bones[4], pose.RightShin);
        PlaceFoot(Parts.footTipLeft, Parts.footTipLeft_back, pose.LeftFoot);
        PlaceFoot(Parts.footTipRight, Parts.footTipRight_back, pose.RightFoot);
    }

    private static void Place(Transform part, in Pose pose)
    {
        part.LocalPosition = pose.Position;
        part.LocalRotation = pose.Rotation;
    }

    private static void PlaceFoot(Transform toe, Transform heel, in Pose foot)
    {
        toe.LocalPosition = foot.ToWorld(new Vector3(0, 0, ToeAhead));
        heel.LocalPosition = foot.ToWorld(new Vector3(0, 0, -HeelBehind));
    }
}
