namespace Sulvaret.Game;

// Between a ball's outcome and its score lie reviews, signals and scenes. Whoever leaves the game there must not have it
// bowled again.
public sealed partial class MatchInfo
{
    /// <summary>A ball whose outcome is known while it is still to be scored.</summary>
    public ScoredBall? DecidedBall { get; private set; }

    /// <summary>Saves the outcome. A later word on the same ball takes its place.</summary>
    public void Decide(ScoredBall ball)
    {
        DecidedBall = ball;
        SaveInGameDataPrefs(updateReviveCount: false);
    }

    /// <summary>The match was left before the ball was scored: it counts now, and the next men are due.</summary>
    public void ScoreDecidedBall(Scorer scorer)
    {
        if (DecidedBall is not { } decided)
        {
            return;
        }
        var ball = scorer.Score(this, decided);
        CurrentInnings.isFreeHit = !IsTest && (ball.IsNoBall || (ball.IsWide && CurrentInnings.isFreeHit));
        NoteInningsEnd();
        scorer.EndInnings(this);
        if (!CurrentInnings.isClosed)
        {
            SendForNewMen(ball);
        }
        SaveInGameDataPrefs(updateReviveCount: false);
    }

    /// <summary>It is scored, or taken back.</summary>
    public void ForgetDecidedBall() => DecidedBall = null;

    private void SendForNewMen(ScoredBall ball)
    {
        if (ball.IsWicket && gameManager.IsPlayerBatting)
        {
            isBatsmanSelected = false;
        }
        else if (ball.IsWicket)
        {
            SendInNext();
        }
        if (ball.EndsOver)
        {
            isBowlerSelected = false;
            CurrentInnings.bounceBallCount = 0;
            if (IsTest)
            {
                CatchUpSessions();
            }
        }
    }
}
