namespace Sulvaret.Game;

// The stages from the offer to the decision, in real time.
public sealed partial class PlayerReview
{
    /// <summary>Physics steps shown either side of the ball passing the bat, in the edge and thermal views.</summary>
    public const float WindowSteps = 6;

    private const int PassesOfEdge = 3;
    private const int PassesOfHeat = 2;

    // Real seconds that ball tracking pauses at the bounce and at the pad, and finally at the stumps.
    private const float Rest = 1.2f;
    private const float LastRest = 2.2f;

    /// <summary>A stage's length in real seconds. Once taken, a whole review lasts less than 20.</summary>
    private float LengthOf(ReviewStage stage) => stage switch
    {
        ReviewStage.Offer => IsPlayersChoice ? 15 : 1.5f,
        ReviewStage.QuickReplay => 2.8f,
        ReviewStage.Edge => 3.6f,
        ReviewStage.Heat => 2.4f,
        ReviewStage.Tracking => 7.4f,
        ReviewStage.Decision => 3,
        _ => 0,
    };

    /// <summary>Called once per frame.</summary>
    internal void Advance()
    {
        if (Stage == ReviewStage.None || match.mb_IsGamePaused)
        {
            return;
        }
        StageSeconds += match.World.Clock.RealFrameTime;
        if (StageSeconds >= LengthOf(Stage))
        {
            GoOn();
        }
        else
        {
            ShowMoment();
        }
    }

    /// <summary>Clears any review for the next ball.</summary>
    internal void Reset()
    {
        Stage = ReviewStage.None;
        Evidence = new ReviewEvidence();
        IsTaken = false;
        Film.Clear();
    }

    private void GoOn()
    {
        switch (Stage)
        {
            case ReviewStage.Offer when IsPlayersChoice:
                // Time has run out, so the umpire's decision stands.
                End(WasGivenOut);
                break;
            case ReviewStage.Offer:
                Begin();
                break;
            case ReviewStage.QuickReplay:
                Enter(ReviewStage.Edge);
                break;
            case ReviewStage.Edge:
                Enter(ReviewStage.Heat);
                break;
            case ReviewStage.Heat when Evidence is { IsLegBefore: true, HasEdge: false }:
                Enter(ReviewStage.Tracking);
                break;
            case ReviewStage.Decision:
                End(IsOut);
                break;
            default:
                Announce();
                Enter(ReviewStage.Decision);
                match.m_UmpireController.SignalReview(IsOut, WasGivenOut);
                break;
        }
    }

    private void Begin() => Enter(ReviewStage.QuickReplay);

    private void Enter(ReviewStage stage)
    {
        Stage = stage;
        StageSeconds = 0;
        ShowMoment();
        Speak();
    }

    private void ShowMoment()
    {
        var share = StageSeconds / LengthOf(Stage);
        switch (Stage)
        {
            case ReviewStage.Edge:
                WindowAt = ToAndFro(share * PassesOfEdge);
                break;
            case ReviewStage.Heat:
                WindowAt = ToAndFro(share * PassesOfHeat);
                break;
            case ReviewStage.Tracking:
                Track();
                break;
        }
    }

    /// <summary>Rocks back and forth past the bat, slowest when the ball is beside it.</summary>
    private static float ToAndFro(float passes)
    {
        var fromMiddle = 1 - (2 * MathF.Abs(1 - (passes % 2)));
        return 0.5f + (0.5f * fromMiddle * MathF.Abs(fromMiddle));
    }

    private void Track()
    {
        var before = TrackedTo;
        TrackedTo = PointAfter(StageSeconds);
        SpeakOfTracking(before);
    }

    private float PointAfter(float seconds)
    {
        var (pitch, pad, end) = (Evidence.PitchedAt, Evidence.PadAt, Evidence.Path.Length - 1);
        var (first, second) = (Math.Min(pitch, pad), Math.Max(pitch, pad));
        var rests = first < 0 ? Rest : 2 * Rest;
        var speed = end / (LengthOf(ReviewStage.Tracking) - rests - LastRest);
        var point = seconds * speed;
        foreach (var stop in (ReadOnlySpan<int>)[first, second])
        {
            if (stop >= 0 && point > stop)
            {
                point = MathF.Max(stop, point - (Rest * speed));
            }
        }
        return MathF.Min(point, end);
    }

    /// <summary>Displays the third umpire's decision.</summary>
    private void Announce() => match.Display.Call(new BallCall(IsOut ? "OUT" : "NOT OUT", match.Flow.RunsOfBall, IsOut));

    /// <summary>Ends the review and reports the final decision, so that the ball can be scored.</summary>
    private void End(bool isOut)
    {
        if (Stage == ReviewStage.Decision)
        {
            match.m_UmpireController.LowerFinger();
        }
        Stage = ReviewStage.None;
        match.Flow.Report(isOut ? Ending.ReviewSaysOut : Ending.ReviewSaysNotOut);
    }
}
