namespace Sulvaret.Game;

/// <summary>
/// The player review in progress. The match advances it through its stages; the review's screen and cameras read it every frame,
/// and the screen responds with <see cref="Take"/>, <see cref="Decline"/> and <see cref="Hurry"/>. From the quick replay onwards
/// the views show recorded poses, so nothing in the match is moved.
/// </summary>
public sealed partial class PlayerReview
{
    private readonly GamePlayController match;

    internal PlayerReview(GamePlayController match)
    {
        this.match = match;
        Film = new DeliveryFilm(match);
    }

    public ReviewStage Stage { get; private set; }

    public bool IsUnderWay => Stage != ReviewStage.None;

    /// <summary>Real seconds since the stage began.</summary>
    public float StageSeconds { get; private set; }

    public ReviewEvidence Evidence { get; internal set; } = new();
    public bool IsAskedByBattingSide { get; private set; }

    /// <summary>True if the player decides whether to review; otherwise the computer's side has already asked.</summary>
    public bool IsPlayersChoice { get; private set; }
    public bool WasGivenOut { get; private set; }

    /// <summary>Reviews remaining for the side that may ask, including this one.</summary>
    public int ReviewsLeft { get; private set; }

    /// <summary>Whole seconds left to ask.</summary>
    public int OfferSeconds => (int)MathF.Ceiling(MathF.Max(0, LengthOf(ReviewStage.Offer) - StageSeconds));

    /// <summary>The tracked ball's current index in the evidence's path. It pauses at the bounce, the pad and the stumps.</summary>
    public float TrackedTo { get; private set; }

    /// <summary>The edge and thermal views' current position in the recorded window, 0 to 1. The contact is at 0.5.</summary>
    public float WindowAt { get; private set; }

    /// <summary>Set as soon as the review is taken, but only revealed at the decision stage.</summary>
    public bool IsOut { get; private set; }
    public bool IsRetained { get; private set; }

    /// <summary>True if this ball has been sent to the third umpire.</summary>
    internal bool IsTaken { get; private set; }

    internal DeliveryFilm Film { get; }

    /// <summary>Takes the review offered to the player's side.</summary>
    public void Take()
    {
        if (Stage == ReviewStage.Offer && IsPlayersChoice)
        {
            Settle();
            Begin();
        }
    }

    /// <summary>Declines the review and accepts the umpire's decision.</summary>
    public void Decline()
    {
        if (Stage == ReviewStage.Offer && IsPlayersChoice)
        {
            End(WasGivenOut);
        }
    }

    /// <summary>Skips the rest of this stage.</summary>
    public void Hurry()
    {
        if (Stage != ReviewStage.None && !(Stage == ReviewStage.Offer && IsPlayersChoice))
        {
            GoOn();
        }
    }
}
