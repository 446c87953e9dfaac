using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>
/// Enters balls into the match: totals, both batsmen, the bowler, the over and the strike. Afterwards the ball is complete
/// and is told to everybody who listens. They find the match as the ball left it, in whatever order they are asked.
/// </summary>
public sealed class Scorer
{
    public event Action<ScoredBall>? BallScored;

    /// <summary>Nobody plays on in the current innings.</summary>
    public event Action<MatchInfo>? InningsEnded;

    public event Action<MatchOutcome>? MatchEnded;

    /// <returns>The ball with what it changed.</returns>
    public ScoredBall Score(MatchInfo match, ScoredBall ball)
    {
        match.ForgetDecidedBall();
        var innings = match.CurrentInnings;
        var bowler = match.currentBowlerStats!;
        var striker = match.Striker;
        var (runs, extras) = (innings.TotalRuns, innings.Extras);
        ball = ball with
        {
            Innings = match.currentInningsIndex,
            Ball = innings.TeamBallsFaced,
            Bowler = bowler.name,
            BowlerID = bowler.ID,
            BowlerType = bowler.type,
            Striker = striker.name,
            StrikerID = striker.ID,
            EndsOver = ball.IsLegal && bowler.ballsBowled % 6 == 5,
        };

        if (ball.IsWicket)
        {
            Dismiss(match.Striker.ID == ball.DismissedID ? match.Striker : match.NonStriker, ball);
            innings.TeamWickets++;
        }
        innings.TeamBallsFaced += ball.IsLegal ? 1 : 0;
        Credit(striker, ball);
        CreditRuns(match, ball);
        if (ball.IsWicket)
        {
            // The runs of this ball are in the total: a run-out or a wide may have raised it.
            innings.FallOfWicket[innings.TeamWickets - 1] = innings.TotalRuns;
            match.currentPartnerShip = match.partnershipCutSceneLevel = 0;
        }
        Charge(bowler, ball);
        match.SetRunsInEachOver(ball);
        if (!ball.IsDeadBall && StrikeChanges(ball))
        {
            match.ChangeStrike();
        }
        match.StoreFigures();

        extras = innings.Extras - extras;
        ball = ball with
        {
            Runs = innings.TotalRuns - runs - extras,
            Extras = extras,
            StrikerRuns = striker.runScored,
            StrikerBalls = striker.ballFaced,
            TotalRuns = innings.TotalRuns,
            TotalWickets = innings.TeamWickets,
        };
        BallScored?.Invoke(ball);
        return ball;
    }

    /// <summary>
    /// Closes the innings if it is over, and with the last one the match. It is asked after every ball and every skipped
    /// stretch, so each is told once and at once, however often the player leaves the game and comes back to the end.
    /// </summary>
    public void EndInnings(MatchInfo match)
    {
        if (match.CurrentInnings.isClosed || !match.IsInningsCompleted())
        {
            return;
        }
        match.CurrentInnings.isClosed = true;
        match.SaveInGameDataPrefs(false);
        InningsEnded?.Invoke(match);
        if (match.isMatchOver)
        {
            MatchEnded?.Invoke(MatchOutcome.Of(match));
        }
    }

    /// <summary>A batsman's figures as this ball will leave them, while it is still to be scored.</summary>
    public static BatsmanStats Foresee(MatchInfo match, BatsmanStats batsman, ScoredBall ball)
    {
        var after = new BatsmanStats(batsman);
        if (ball.IsWicket && batsman.ID == ball.DismissedID)
        {
            Dismiss(after, ball with { BowlerID = match.currentBowlerStats!.ID });
        }
        if (batsman.ID == match.Striker.ID)
        {
            Credit(after, ball);
        }
        return after;
    }

    private static void Dismiss(BatsmanStats batsman, ScoredBall ball)
    {
        batsman.SetStatus(ball.Dismissal);
        batsman.bowledBy = ball.BowlerID;
        switch (ball.Dismissal)
        {
            case BattingStatus.kOutEdge or BattingStatus.kCatchOut:
                batsman.caughtBy = ball.TakerID;
                break;
            case BattingStatus.kCaughtAndBowled:
                batsman.caughtBy = ball.BowlerID;
                break;
            case BattingStatus.kStumped:
                batsman.stumpedBy = ball.TakerID;
                break;
        }
    }

    private static void Credit(BatsmanStats striker, ScoredBall ball)
    {
        striker.ballFaced += ball.IsLegal || ball.IsNoBall ? 1 : 0;
        if (ball.HitsBat)
        {
            var runs = ball.RunsCompleted;
            striker.runScored += runs;
            striker.sixes += runs >= 6 ? 1 : 0;
            striker.fours += runs is 4 or 5 ? 1 : 0;
            // A milestone is honoured with the ball that brings it, or not at all.
            striker.celebrationCutScenePlayed = striker.runScored / 50;
        }
    }

    /// <summary>Every run goes to the total and, if it is not the striker's, to the extras, so the card always adds up.</summary>
    private static void CreditRuns(MatchInfo match, ScoredBall ball)
    {
        var innings = match.CurrentInnings;
        var penalty = ball.IsExtraBall ? 1 : 0;
        var runs = ball.RunsCompleted;
        innings.TotalRuns += runs + penalty;
        innings.Extras += penalty;
        if (ball.HitsBat)
        {
            match.currentPartnerShip += runs;
        }
        else
        {
            innings.Extras += runs;
        }
        if (ball is { IsWicket: false, HitsBat: true })
        {
            innings.TotalSixes += runs >= 6 ? 1 : 0;
            innings.TotalFours += runs is 4 or 5 ? 1 : 0;
        }
    }

    private static void Charge(BowlerController.BowlerStats bowler, ScoredBall ball)
    {
        // Runs off the bat and all of a wide are his; byes and leg byes are nobody's.
        var isNobodys = !ball.IsWide && (ball.IsLegBye || (ball.IsBye && !ball.HitsBat));
        var charged = (ball.IsExtraBall ? 1 : 0) + (isNobodys ? 0 : ball.RunsCompleted);
        bowler.runsGiven += charged;
        bowler.runsGivenInAnOver += charged;
        bowler.ballsBowled += ball.IsLegal ? 1 : 0;
        bowler.boundariesInARow = ball.RunsTaken is 5 or 6 ? bowler.boundariesInARow + 1 : 0;
        if (ball.IsWicket && !ball.IsRunOut)
        {
            bowler.wicketTaken++;
            bowler.wicketsInARow++;
            bowler.wicketsTakenInAnOver++;
        }
        else
        {
            bowler.wicketsInARow = 0;
        }
        bowler.maidenOver += ball.EndsOver && bowler.runsGivenInAnOver == 0 ? 1 : 0;
    }

    /// <summary>
    /// Whether the men at the crease face the other way round next ball. Odd runs and the end of an over each turn it;
    /// after a run-out or a catch on the run it depends on whether the two had crossed.
    /// </summary>
    private static bool StrikeChanges(ScoredBall ball)
    {
        var isOdd = ball.RunsTaken % 2 != 0;
        var isOnTheRun = ball.IsRunOut || (ball is { IsWicket: true, Dismissal: BattingStatus.kCatchOut, RunsTaken: > 0 });
        if (!isOnTheRun || ball.HasCrossed)
        {
            return isOdd != ball.EndsOver;
        }
        return isOdd == ball.EndsOver || !ball.IsRunOut;
    }
}
