namespace Sulvaret.Game;

/// <content>Before every delivery, one line at most.</content>
public sealed partial class CommentaryManager
{
    private ScoredBall? last;
    private BallInPlay lastSeen = new();
    private int lastSmallTalk;

    /// <summary>A batsman's milestone that the commentators have not been free to mention yet.</summary>
    private string? owedMilestone;

    /// <summary>The ball before, if it was played in this innings, and what was seen of it.</summary>
    internal (ScoredBall? Ball, BallInPlay Seen) LastBall =>
        (last?.Innings == GamePlayController.Instance.m_MatchInfo.currentInningsIndex ? last : null, lastSeen);

    /// <summary>The captain has a word with somebody who was hit around.</summary>
    public void CaptanTalkToBowler() =>
        PlayCommentary(GamePlayController.Instance.m_BowlerController.IsSpinner || GameManager.Instance.IsTestMatch ? "WorstBowlerIsSlow" : "WorstBowler");

    /// <summary>A match begins: every ball of it is followed.</summary>
    public void Follow(Scorer scorer)
    {
        (last, owedMilestone) = (null, null);
        lastHeard.Clear();
        scorer.BallScored += ball =>
        {
            ballsSeen++;
            (last, lastSeen) = (ball.IsSkipped ? null : ball, Ball);
            OweMilestone(ball);
        };
        scorer.InningsEnded += _ =>
        {
            owedMilestone = null;
            foreach (var remark in BetweenBalls.OfTheMatch.Where(static remark => remark.Rest == BetweenBalls.Innings))
            {
                lastHeard.Remove(remark.Moment);
            }
        };
    }

    /// <summary>What is said and heard between two balls.</summary>
    public IEnumerator<Wait> EveryBallCycle()
    {
        const float crowdVolume = 0.45f;
        const float crowdVolumeInTests = 0.3f;
        yield return Wait.Until(static () => !TransitionController.isInTransition);
        SpeakBeforeBall();
        SoundManager.Instance.PlaySoundOfCrowd();
        SoundManager.Instance.SetSoundOfCrowd(GameManager.Instance.IsTestMatch ? crowdVolumeInTests : crowdVolume);
    }

    private void OweMilestone(ScoredBall ball)
    {
        var isNew = !ball.IsSkipped && ball.StrikerRuns / 50 > (ball.StrikerRuns - ball.Runs) / 50;
        if (!isNew || MilestoneOf(ball.StrikerRuns) is not { } milestone)
        {
            // An earlier one is old news after a wicket or skipped play, or if nobody was listening.
            owedMilestone = ball.IsWicket || ball.IsSkipped || !IsHeard ? null : owedMilestone;
            return;
        }
        owedMilestone = milestone;
        if (ballSpokenOf == Ball && saidOfBall.Contains(owedMilestone))
        {
            // A scene has honoured it.
            owedMilestone = null;
            return;
        }
        PlayCommentary(owedMilestone);
    }

    private void SpeakBeforeBall()
    {
        var game = GamePlayController.Instance;
        if (!IsHeard || IsReplay || ReplayManager.Instance.m_ReplayType != ReplayType.kNone || game.m_MatchInfo is not { currentBowlerStats: not null } match)
        {
            return;
        }
        if (owedMilestone is not null)
        {
            PlayCommentary(owedMilestone);
            return;
        }
        var now = new Situation(game, LastBall.Ball, lastSeen);
        if (TalkOn(game, now))
        {
            return;
        }
        var remark = Pick(BetweenBalls.OfTheMatch);
        if (remark is null && ballsSeen - lastSmallTalk >= BetweenBalls.PauseOfSmallTalk && Pick(BetweenBalls.SmallTalk) is { } small)
        {
            remark = small;
            lastSmallTalk = ballsSeen;
        }
        if (remark is not null)
        {
            PlayCommentary(remark.Moment);
        }

        BetweenBalls.Remark? Pick(BetweenBalls.Remark[] remarks) =>
            Array.Find(remarks, remark => HasRested(remark.Moment, remark.Rest) && remark.Fits(now));
    }
}
