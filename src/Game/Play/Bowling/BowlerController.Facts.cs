namespace Sulvaret.Game;

// Per-delivery state under its established names. The values are stored in BallInPlay.
public sealed partial class BowlerController
{
    private GamePlayController? match;

    private BallInPlay Facts => (match ??= GamePlayController.Instance).BallInPlay;

    public bool mb_IsNoBall
    {
        get => Facts.IsNoBall;
        set => Facts.IsNoBall = value;
    }

    public bool mb_IsBouncer
    {
        get => Facts.IsBouncer;
        set => Facts.IsBouncer = value;
    }

    public bool mb_IsWideBall
    {
        get => Facts.IsWide;
        set => Facts.IsWide = value;
    }

    public bool mb_IsLegBye
    {
        get => Facts.IsLegBye;
        set => Facts.IsLegBye = value;
    }

    public bool mb_IsDeadBall
    {
        get => Facts.IsDeadBall;
        set => Facts.IsDeadBall = value;
    }

    public bool mb_IsBye
    {
        get => Facts.IsBye;
        set => Facts.IsBye = value;
    }

    public bool closeToStumps
    {
        get => Facts.IsCloseToStumps;
        set => Facts.IsCloseToStumps = value;
    }
}
