namespace Sulvaret.Game;

/// <summary>
/// Which parts of the HUD the match currently allows. The HUD reads this after every frame, so no actor needs to know about it.
/// </summary>
public sealed class MatchDisplay
{
    private bool canPause;

    /// <summary>Raised when the score or the ball count has changed.</summary>
    public event Action? ScoreCounted;

    /// <summary>Raised when everyone has been reset for the next ball.</summary>
    public event Action? FieldReset;

    /// <summary>Raised for an event that the player should see at once.</summary>
    public event Action<BallCall>? Called;

    /// <summary>The timing of the player's last shot.</summary>
    public StrokeReading Stroke { get; private set; }

    /// <summary>True if the score strip is shown.</summary>
    public bool HasStrip { get; set; }

    /// <summary>True if the player's controls are shown.</summary>
    public bool HasControls { get; set; }

    /// <summary>True between balls. The controls are always shown when the player can pause.</summary>
    public bool CanPause
    {
        get => canPause;
        set
        {
            canPause = value;
            HasControls |= value;
            GameManager.Instance.IsBetweenBalls = value;
        }
    }

    /// <summary>
    /// True during a cutaway, when the HUD is invisible. The batting controls still work, so that the first press counts; the
    /// bowling controls don't, because the player has to see to aim.
    /// </summary>
    public bool IsAside { get; set; }

    /// <summary>The speed of the ball just taken or hit, in km/h; 0 until then.</summary>
    public float Speed { get; set; }

    /// <summary>The distance of the six being replayed, in metres; 0 if there isn't one.</summary>
    public int SixDistance { get; set; }

    internal void Call(BallCall call)
    {
        if (!ReplayManager.Instance.isReplay)
        {
            Called?.Invoke(call);
        }
    }

    internal void Answer(float early, bool isPerfect, bool isWild) =>
        Stroke = new StrokeReading(Stroke.Number + 1, early, isPerfect, isWild);

    internal void ShowReset() => FieldReset?.Invoke();

    internal void ShowScore()
    {
        HasStrip = true;
        Speed = 0;
        ScoreCounted?.Invoke();
    }
}
