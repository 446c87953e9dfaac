namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Moves the contact of the shot that begins to where the batsman sees the ball pass.</summary>
    public void ReachFor(AnimationIndex shot, Vector3 ball)
    {
        var animator = GetAnimatorController(true);
        var state = animator.Controller.Find(animator.Controller.Triggers[TriggerOf(shot)])!;
        BattingTracks.Reach(animator, state, OnStrikeBatsmanRig.Transform.InversePoint(ball));
    }
}
