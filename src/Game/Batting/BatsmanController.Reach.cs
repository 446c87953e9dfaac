namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>From the middle of the bat to that of a ball on its face, metres.</summary>
    private const float BallOnBlade = 0.07f;

    /// <summary>Moves the contact of the shot that begins to where the batsman sees the ball pass.</summary>
    public void ReachFor(AnimationIndex shot, Vector3 ball)
    {
        var animator = GetAnimatorController(true);
        var state = animator.Controller.Find(animator.Controller.Triggers[TriggerOf(shot)])!;
        BattingTracks.Reach(animator, state, OnStrikeBatsmanRig.Transform.InversePoint(ball));
    }

    /// <summary>Where the striker's blade meets a ball that flies from one point to another: on its way, or as near as he stretches.</summary>
    public Vector3 MeetBlade(Vector3 from, Vector3 to)
    {
        var tip = (IsStrikerRightHanded ? batTipLeft : batTipRight)[mi_OnStrikeIndex];
        var middle = tip.Parent!.Position;
        var (point, onBlade) = (from, middle);
        // Each is the nearest to the other after a few turns.
        for (var i = 0; i < 4; i++)
        {
            point = MathUtilities.ProjectPointOnLineSegment(from, to, onBlade);
            onBlade = MathUtilities.ProjectPointOnLineSegment((2 * middle) - tip.Position, tip.Position, point);
        }
        var beside = point - onBlade;
        return onBlade + (beside * (BallOnBlade / MathF.Max(beside.Length(), BallOnBlade)));
    }
}
