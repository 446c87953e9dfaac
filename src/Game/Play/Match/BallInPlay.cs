namespace Sulvaret.Game;

/// <summary>
/// Everything that is true of one ball only, each fact told by the one who knows it. Every delivery has a new one, and so has
/// its replay, so nothing has to be put back.
/// </summary>
public sealed partial class BallInPlay
{
    /// <summary>The batsman plays at it; otherwise he lets it go.</summary>
    public bool IsStrokeOffered { get; set; }

    public bool IsDefence { get; set; }

    public bool IsEdged { get; set; }

    /// <summary>Somebody is about to catch it, or has, and it would count.</summary>
    public bool IsCatchOn { get; set; }

    /// <summary>Who first had it in his hands; nobody so far.</summary>
    public string Fielder { get; set; } = "";

    /// <summary>Off the bat and out of everybody's reach.</summary>
    public bool GoesToBoundary { get; set; }

    // What the umpire calls.
    public bool IsNoBall { get; set; }

    public bool IsWide { get; set; }

    /// <summary>A bouncer within the over's limit.</summary>
    public bool IsBouncer { get; set; }

    public bool IsDeadBall { get; set; }

    /// <summary>Runs off the body count as leg byes.</summary>
    public bool IsLegBye { get; set; }

    /// <summary>The ball passed the batsman untouched.</summary>
    public bool IsBye { get; set; }

    /// <summary>The umpire has called nothing.</summary>
    internal void TakeBackCalls() => IsNoBall = IsWide = IsBouncer = IsDeadBall = IsLegBye = IsBye = false;
}
