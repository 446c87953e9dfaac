namespace Sulvaret.Game;

/// <summary>The extras of the delivery in progress, and what they mean for the next.</summary>
public sealed partial class BowlerController
{
    public bool mb_IsNoBall;

    /// <summary>A bouncer within the over's limit.</summary>
    public bool mb_IsBouncer;

    public bool mb_IsWideBall;

    /// <summary>This delivery is a free hit.</summary>
    public bool mb_IsFreeHit;

    /// <summary>Runs off the body count as leg byes.</summary>
    public bool mb_IsLegBye;

    public bool mb_IsDeadBall;

    /// <summary>The ball passed the batsman untouched.</summary>
    public bool mb_IsBye;

    /// <summary>The ball passed close over the striker's stumps.</summary>
    public bool closeToStumps;

    /// <summary>The speed shown to the players, km/h.</summary>
    public float mf_BowlingSpeed;

    /// <summary>Bouncers warned in the current over.</summary>
    public int mi_BounceBallCount;

    public void SetBouncedBall(bool isWide) => throw new NotImplementedException();

    public void IncBouncedBallCount() => mi_BounceBallCount++;

    public BowlerExtraRunEvent GetExtraRunEvent()
    {
        if (mb_IsNoBall)
        {
            return BowlerExtraRunEvent.kNoBall;
        }
        if (mb_IsWideBall)
        {
            return BowlerExtraRunEvent.kWideBall;
        }
        return mb_IsFreeHit ? BowlerExtraRunEvent.kFreeHit : BowlerExtraRunEvent.kNone;
    }

    public void CheckFreeHit() => throw new NotImplementedException();
}
