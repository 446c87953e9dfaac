namespace Sulvaret.Game;

/// <summary>
/// The player's review under way. The match leads it from stage to stage; the screen and the cameras of the review look at it
/// every frame, and the screen answers with <see cref="Take"/>, <see cref="Decline"/> and <see cref="Hurry"/>.
/// From the quick replay on, the pictures show men and ball as they were drawn when it happened: the match moves nobody.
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

    /// <summary>The person decides whether to ask; otherwise the computer's side has asked already.</summary>
    public bool IsPlayersChoice { get; private set; }
    public bool WasGivenOut { get; private set; }

    /// <summary>Left to the side that may ask, this review included.</summary>
    public int ReviewsLeft { get; private set; }

    /// <summary>Whole seconds left to ask.</summary>
    public int OfferSeconds => (int)MathF.Ceiling(MathF.Max(0, LengthOf(ReviewStage.Offer) - StageSeconds));

    /// <summary>Index in the evidence's path of the ball that ball tracking shows now; it rests at pitch, pad and stumps.</summary>
    public float TrackedTo { get; private set; }

    /// <summary>Position in the recorded window that edge and heat pictures show now, 0 to 1; the contact is at 0.5.</summary>
    public float WindowAt { get; private set; }

    /// <summary>Known once a side has asked; the player is told at the stage of the decision.</summary>
    public bool IsOut { get; private set; }
    public bool IsRetained { get; private set; }

    /// <summary>The third umpire decides on this ball.</summary>
    internal bool IsTaken { get; private set; }

    internal DeliveryFilm Film { get; }

    /// <summary>The player's side asks for the review that it is offered.</summary>
    public void Take()
    {
        if (Stage == ReviewStage.Offer && IsPlayersChoice)
        {
            Settle();
            Begin();
        }
    }

    /// <summary>The player's side leaves it at the umpire's word.</summary>
    public void Decline()
    {
        if (Stage == ReviewStage.Offer && IsPlayersChoice)
        {
            End(WasGivenOut);
        }
    }

    /// <summary>The player has seen enough of this stage.</summary>
    public void Hurry()
    {
        if (Stage != ReviewStage.None && !(Stage == ReviewStage.Offer && IsPlayersChoice))
        {
            GoOn();
        }
    }
}
