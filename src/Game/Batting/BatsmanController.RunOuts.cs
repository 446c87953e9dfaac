namespace Sulvaret.Game;

public partial class BatsmanController
{
    /// <summary>Bowler or keeper broke the wicket while the batsmen may have been running.</summary>
    public bool mb_BallHitWicketWhileRBW;

    public bool mb_IsRunOut;

    public bool mb_IsRunOutThirdUmpire;

    public bool mb_IsOutStumping;

    public bool mb_IsStumpingThirdUmpire;

    /// <summary>Runs completed by then: a run-out credits these and no more.</summary>
    public int mi_RunsWhenWicketBroke;

    /// <summary>The man who was run out; -1 for nobody.</summary>
    public int mi_BatsmanIDRBW = -1;

    /// <summary>The wicket was broken: tells the umpires whether somebody was short of his ground.</summary>
    public void CheckIfRunOut(bool isKeeper) => throw new NotImplementedException();

    public void CheckOutOnStumping() => mb_IsOutStumping = IsBatOutOfCreaseDuringStumping();

    public bool IsBatOutOfCreaseDuringStumping() => throw new NotImplementedException();

    public void SetBatsmanForReplay_RunOut(
        List<Vector3> positions, List<Quaternion> rotations, List<int> animNameHashes, List<float> animNormalizedTimes, List<string> animNames) =>
        throw new NotImplementedException();
}
