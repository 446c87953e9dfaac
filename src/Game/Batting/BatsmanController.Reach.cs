namespace Sulvaret.Game;

// A shot is played to where the batsman sees the ball: his bat goes there, as far as he can stretch.
public partial class BatsmanController
{
    private const float WidestReach = 0.45f;
    private const float HighestReach = 0.3f;
    private const float LowestReach = -0.15f;

    /// <summary>Moves the contact of the shot that begins to where the ball will pass.</summary>
    /// <param name="ball">Where the batsman thinks that the ball passes him.</param>
    public void ReachFor(AnimationIndex shot, Vector3 ball)
    {
        var animator = GetAnimatorController(true);
        var state = animator.Controller.Find(animator.Controller.Triggers[TriggerOf(shot)])!;
        var contact = BattingTracks.ContactOf(animator, state);
        var local = OnStrikeBatsmanRig.Transform.InversePoint(ball);
        animator.SetFloat(BattingTracks.ReachOff, Math.Clamp(local.Z - contact.Z, -WidestReach, WidestReach));
        animator.SetFloat(BattingTracks.ReachUp, Math.Clamp(local.Y - contact.Y, LowestReach, HighestReach));
    }
}
