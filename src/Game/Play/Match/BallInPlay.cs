namespace Sulvaret.Game;

/// <summary>
/// What has been seen so far of the ball in play, each fact told by the one who knows it. Crowd and commentators read it; it
/// decides nothing. Every delivery has one of its own, and so has its replay.
/// </summary>
public sealed class BallInPlay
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
}
