namespace Sulvaret.Game;

// From the offer to the decision, on the player's own clock.
public sealed partial class PlayerReview
{
    private const int PassesOfEdge = 3;
    private const int PassesOfHeat = 2;

    /// <summary>Real seconds; together they are less than 20 from the moment in which the review is taken.</summary>
    private float LengthOf(ReviewStage stage) => stage switch
    {
        ReviewStage.Offer => IsPlayersChoice ? 15 : 1.5f,
        ReviewStage.QuickReplay => 2.5f,
        ReviewStage.Edge => 3.6f,
        ReviewStage.Heat => 2.4f,
        ReviewStage.Tracking => 7.5f,
        ReviewStage.Decision => 3,
        _ => 0,
    };

    /// <summary>Once a frame.</summary>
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
            return;
        }
        ShowMoment(StageSeconds / LengthOf(Stage));
    }

    /// <summary>The next ball begins, whatever became of the review.</summary>
    internal void Reset()
    {
        Stage = ReviewStage.None;
        Film.Clear();
        Evidence = new ReviewEvidence();
    }

    private void GoOn()
    {
        switch (Stage)
        {
            case ReviewStage.Offer when IsPlayersChoice:
                // Without a word in time the umpire's stands.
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
                Decide();
                Enter(ReviewStage.Decision);
                break;
        }
    }

    private void Begin() => Enter(ReviewStage.QuickReplay);

    private void Enter(ReviewStage stage)
    {
        Stage = stage;
        StageSeconds = 0;
        ShowMoment(0);
    }

    private void ShowMoment(float share)
    {
        switch (Stage)
        {
            case ReviewStage.Edge:
                WindowAt = ToAndFro(share * PassesOfEdge);
                break;
            case ReviewStage.Heat:
                WindowAt = ToAndFro(share * PassesOfHeat);
                break;
            case ReviewStage.Tracking:
                TrackedTo = share * (Evidence.Path.Length - 1);
                break;
        }
    }

    private static float ToAndFro(float passes) => 1 - MathF.Abs(1 - (passes % 2));

    private void Decide()
    {
        IsOut = Evidence.IsOut(WasGivenOut);
        IsRetained = Evidence.IsUmpiresCall || IsOut != WasGivenOut;
        match.Display.Call(new BallCall(IsOut ? "OUT" : "NOT OUT", match.Flow.RunsOfBall, IsOut));
    }

    /// <summary>The appeal is settled; the ball is scored by what it was settled to.</summary>
    private void End(bool isOut)
    {
        Stage = ReviewStage.None;
        match.Flow.Report(isOut ? Ending.ReviewSaysOut : Ending.ReviewSaysNotOut);
    }
}
