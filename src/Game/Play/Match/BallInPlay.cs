namespace Sulvaret.Game;

/// <summary>
/// All the state of a single ball, with each fact set by the actor that knows it. Every delivery and every replay gets a new
/// instance, so nothing needs resetting.
/// </summary>
public sealed partial class BallInPlay
{
    /// <summary>True if the batsman plays at the ball rather than leaving it.</summary>
    public bool IsStrokeOffered;

    public bool IsDefence;

    public bool IsEdged;

    /// <summary>True if a valid catch is about to be taken, or has been.</summary>
    public bool IsCatchOn;

    /// <summary>True once the fielders have set off after the ball.</summary>
    public bool IsChased;

    /// <summary>True if the bowler fields the ball himself, which leaves no time for a run.</summary>
    public bool IsForBowler;

    /// <summary>Who first fielded the ball; empty until someone has.</summary>
    public string Fielder = "";

    /// <summary>True if the ball came off the bat and no fielder can reach it.</summary>
    public bool GoesToBoundary;

    /// <summary>True once a throw has reached the stumps.</summary>
    public bool IsReturned;

    // What the umpire calls.
    public bool IsNoBall;

    public bool IsWide;

    /// <summary>A bouncer within the over's limit.</summary>
    public bool IsBouncer;

    public bool IsDeadBall;

    /// <summary>Runs off the body count as leg byes.</summary>
    public bool IsLegBye;

    /// <summary>True if the ball passed the batsman untouched.</summary>
    public bool IsBye;

    /// <summary>Clears all the umpire's calls.</summary>
    internal void TakeBackCalls() => IsNoBall = IsWide = IsBouncer = IsDeadBall = IsLegBye = IsBye = false;
}
