namespace Sulvaret.Game;

/// <summary>
/// What of the head-up display the match leaves room for. The display looks at it after every frame; no actor knows the
/// display.
/// </summary>
public sealed class MatchDisplay
{
    private bool canPause;

    /// <summary>The score is another one, or stands after another ball.</summary>
    public event Action? ScoreCounted;

    /// <summary>Everybody has been put back for the next ball.</summary>
    public event Action? FieldReset;

    /// <summary>Something happened that the player wants to know at once.</summary>
    public event Action<BallCall>? Called;

    /// <summary>The person's last stroke.</summary>
    public StrokeReading Stroke { get; private set; }

    /// <summary>The score strip.</summary>
    public bool HasStrip { get; set; }

    /// <summary>Everything that the player plays with.</summary>
    public bool HasControls { get; set; }

    /// <summary>Between the balls; the controls are there whenever he may pause.</summary>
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
    /// The picture is somewhere else for a moment, and nothing lies over it. The batsman's controls are at work all the same, so
    /// that his first press counts; a bowler first has to see where he aims.
    /// </summary>
    public bool IsAside { get; set; }

    /// <summary>Kilometres an hour of the ball that was just taken or hit; 0 before that.</summary>
    public float Speed { get; set; }

    /// <summary>Metres that the six in replay flies; 0 for none.</summary>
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
