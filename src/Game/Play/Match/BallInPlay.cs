namespace Sulvaret.Game;

/// <summary>
/// All the state of a single ball, with each fact set by the actor that knows it. Every delivery and every replay gets a new
/// instance, so nothing needs resetting.
/// </summary>
public sealed partial class BallInPlay
{
    /// <summary>True if the batsman plays at the ball rather than leaving it.</summary>
    public bool IsStrokeOffered { get; set; }

    public bool IsDefence { get; set; }

    public bool IsEdged { get; set; }

    /// <summary>True if a valid catch is about to be taken, or has been.</summary>
    public bool IsCatchOn { get; set; }

    /// <summary>Who first fielded the ball; empty until someone has.</summary>
    public string Fielder { get; set; } = "";

    /// <summary>True if the ball came off the bat and no fielder can reach it.</summary>
    public bool GoesToBoundary { get; set; }

    // What the umpire calls.
    public bool IsNoBall { get; set; }

    public bool IsWide { get; set; }

    /// <summary>A bouncer within the over's limit.</summary>
    public bool IsBouncer { get; set; }

    public bool IsDeadBall { get; set; }

    /// <summary>Runs off the body count as leg byes.</summary>
    public bool IsLegBye { get; set; }

    /// <summary>True if the ball passed the batsman untouched.</summary>
    public bool IsBye { get; set; }

    /// <summary>Clears all the umpire's calls.</summary>
    internal void TakeBackCalls() => IsNoBall = IsWide = IsBouncer = IsDeadBall = IsLegBye = IsBye = false;
}
