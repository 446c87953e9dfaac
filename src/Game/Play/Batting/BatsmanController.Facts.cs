namespace Sulvaret.Game;

// Per-delivery state under its established names. The values are stored in BallInPlay.
public partial class BatsmanController
{
    private GamePlayController? match;

    private BallInPlay Facts => (match ??= GamePlayController.Instance).BallInPlay;

    public bool IsBoundary
    {
        get => Facts.IsBoundary;
        set => Facts.IsBoundary = value;
    }

    public int m_RunsTaken
    {
        get => Facts.BoundaryRuns;
        set => Facts.BoundaryRuns = value;
    }

    public int m_RunsTakenWhileRunning
    {
        get => Facts.RunsRun;
        set => Facts.RunsRun = value;
    }

    public float mf_ApplicableRun
    {
        get => Facts.RunsInIt;
        set => Facts.RunsInIt = value;
    }

    public bool mb_AIRBWInitiated
    {
        get => Facts.IsRunDecided;
        set => Facts.IsRunDecided = value;
    }

    public bool mb_RBWHasCrossedMidPitch
    {
        get => Facts.HasCrossed;
        set => Facts.HasCrossed = value;
    }

    public bool mb_BallHitWicketWhileRBW
    {
        get => Facts.IsWicketBroken;
        set => Facts.IsWicketBroken = value;
    }

    public int mi_RunsWhenWicketBroke
    {
        get => Facts.RunsWhenWicketBroke;
        set => Facts.RunsWhenWicketBroke = value;
    }

    public bool mb_IsRunOut
    {
        get => Facts.IsRunOut;
        set => Facts.IsRunOut = value;
    }

    public bool mb_IsRunOutThirdUmpire
    {
        get => Facts.IsRunOutClose;
        set => Facts.IsRunOutClose = value;
    }

    public int mi_BatsmanIDRBW
    {
        get => Facts.RunOutID;
        set => Facts.RunOutID = value;
    }

    public bool mb_IsOutStumping
    {
        get => Facts.IsStumped;
        set => Facts.IsStumped = value;
    }

    public bool mb_IsStumpingThirdUmpire
    {
        get => Facts.IsStumpingClose;
        set => Facts.IsStumpingClose = value;
    }

    public bool mb_IsOut
    {
        get => Facts.IsOut;
        set => Facts.IsOut = value;
    }

    public BattingStatus m_BatsmanOutEvent
    {
        get => Facts.Dismissal;
        set => Facts.Dismissal = value;
    }

    public int mi_CaughtByFielderID
    {
        get => Facts.CatcherID;
        set => Facts.CatcherID = value;
    }

    public AnimationIndex m_UserBattingShotIndex
    {
        get => Facts.PlayersShot;
        set => Facts.PlayersShot = value;
    }

    public bool mb_IsUserShotPlayed
    {
        get => Facts.IsShotChosen;
        set => Facts.IsShotChosen = value;
    }

    public ShotType m_CurrentShotType
    {
        get => Facts.ShotType;
        set => Facts.ShotType = value;
    }

    public ProShotType m_CurrentProShotType
    {
        get => Facts.Footwork;
        set => Facts.Footwork = value;
    }

    public bool isLofOn
    {
        get => Facts.IsLoftOn;
        set => Facts.IsLoftOn = value;
    }

    public int noobShotIndex
    {
        get => Facts.SimplePick;
        set => Facts.SimplePick = value;
    }

    public float forceNoobShotIndex
    {
        get => Facts.ShotOfPower;
        set => Facts.ShotOfPower = value;
    }

    public bool bIsBatsmanWalkAfterOutAnimPlayed
    {
        get => Facts.HasWalked;
        set => Facts.HasWalked = value;
    }
}
