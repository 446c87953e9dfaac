using static Sulvaret.Game.BatsmanController;

namespace Sulvaret.Game;

/// <summary>What follows the signals: a review, a scene, a replay or the next ball.</summary>
public sealed partial class UmpireController
{
    // Until the review's own screens are there, the umpire's word is final.
    private static readonly bool HasReviews = false;

    private static bool IsAppealDecision(UmpireSignal signal, BattingStatus outType) =>
        !Match.isReplayEnabled
        && (signal == UmpireSignal.kOut
            || (signal == UmpireSignal.kNotOut && outType is BattingStatus.kOutEdge or BattingStatus.kLBW));

    /// <summary>The side that the decision went against may ask for a review while it has one left.</summary>
    /// <returns>Whether the match was led on; then nothing else may do so.</returns>
    private bool AnswerAppeal(UmpireSignal signal, BattingStatus outType)
    {
        PlayAnimation(Animationindex.kIdle, UmpireType.kBowlingEnd);
        PlayAnimation(Animationindex.kIdle, UmpireType.kSquareLeg);
        m_UmpireCameraFacingWicket.SetActive(false);
        m_UmpireCameraFacingSideView.SetActive(false);
        if (outType is not (BattingStatus.kLBW or BattingStatus.kOutEdge))
        {
            return false;
        }
        var match = Match;
        var innings = match.m_MatchInfo.CurrentInnings;
        var isReviewable = HasReviews && (outType == BattingStatus.kLBW || match.m_BallController.mb_IsThinEdge);
        if (signal == UmpireSignal.kNotOut)
        {
            if (isReviewable && innings.iBowllngTeamDRSReview > 0)
            {
                match.m_CutScenesController.ShowCutScene(CutScenesController.CutSceneID.KBowlingDrs);
            }
            else
            {
                ResetCycle(showTransition: true);
            }
        }
        else if (isReviewable && innings.iBattingTeamDRSReview > 0)
        {
            match.m_CutScenesController.ShowCutScene(CutScenesController.CutSceneID.KBattingDrs);
        }
        else
        {
            match.isReplayEnabled = true;
            match.m_BatsmanController.SetBatsmanOutEvent(outType);
            match.m_CutScenesController.showFallOfWicketCutScene(forceUpdateScore: false);
        }
        return true;
    }

    private static void Route(List<UmpireSignal> signals, BattingStatus outType)
    {
        var match = Match;
        if (Has(UmpireSignal.kLegbye) || Has(UmpireSignal.kBye) || Has(UmpireSignal.kDeadBall)
            || (outType == BattingStatus.kNone && Has(UmpireSignal.kWideBall))
            || (outType == BattingStatus.kStumped && Has(UmpireSignal.kNotOut) && (Has(UmpireSignal.kWideBall) || signals.Count == 1)))
        {
            ResetWithoutReplay(showTransition: true);
        }
        else if (outType is BattingStatus.kNotOutAfterLBWDRS or BattingStatus.kNotOutAfterEdgeDRS)
        {
            if (EndReview())
            {
                ResetWithoutReplay(showTransition: true);
            }
        }
        else if (outType is BattingStatus.kNone or BattingStatus.kRunOut or BattingStatus.kRunOutByKeeper or BattingStatus.kStumped
            && Has(UmpireSignal.kNotOut))
        {
            ResetWithoutReplay(showTransition: false);
        }
        else if (outType is BattingStatus.kOutAfterLBWDRS or BattingStatus.kOutAfterEdgeDRS)
        {
            if (EndReview())
            {
                match.m_BatsmanController.SetBatsmanOutEvent(
                    outType == BattingStatus.kOutAfterEdgeDRS ? BattingStatus.kOutEdge : BattingStatus.kLBW);
                match.isReplayEnabled = false;
                match.m_CutScenesController.showFallOfWicketCutScene(forceUpdateScore: true);
            }
        }
        else if (Has(UmpireSignal.kThirdUmpire))
        {
            AskThirdUmpire(outType);
        }
        else if (match.shouldPlayReplay || BoundaryRuns(signals) > 0 || Has(UmpireSignal.kOut))
        {
            match.isReplayEnabled = true;
            if (BoundaryRuns(signals) is > 0 and var runs)
            {
                RouteBoundary(runs);
            }
            else if (Has(UmpireSignal.kOut))
            {
                match.m_CutScenesController.showFallOfWicketCutScene(forceUpdateScore: false);
            }
            else
            {
                ResetCycle(showTransition: true);
            }
        }
        else
        {
            ResetWithoutReplay(showTransition: true);
        }

        bool Has(UmpireSignal signal) => signals.Contains(signal);
    }

    private static void ResetWithoutReplay(bool showTransition)
    {
        Match.isReplayEnabled = false;
        ResetCycle(showTransition);
    }

    /// <returns>Whether a review was waiting for this decision.</returns>
    private static bool EndReview()
    {
        var ball = Match.m_BallController;
        if (ball.m_DRSState != Ball.DRSStates.kShowFinalDecision)
        {
            return false;
        }
        ball.mb_HitGround = false;
        ball.m_DRSState = Ball.DRSStates.kNone;
        ball.m_CurrentBallState = Ball.CurrentBallState.kNone;
        return true;
    }

    private static void AskThirdUmpire(BattingStatus outType)
    {
        var match = Match;
        var replay = ReplayManager.Instance;
        match.isReplayEnabled = true;
        if (outType is BattingStatus.kRunOut or BattingStatus.kRunOutByKeeper)
        {
            replay.m_ReplayType = ReplayType.kThirdUmpireRunOut;
            replay.replayData.scoreEvent = Defines.ScoreEvent.kBallFaced;
            replay.replayData.outEvent = BattingStatus.kRunOut;
            replay.replayData.extraRunEvent = BowlerController.BowlerExtraRunEvent.kNone;
        }
        else if (outType == BattingStatus.kStumped)
        {
            replay.m_ReplayType = ReplayType.kThirdUmpireStumping;
            replay.replayData.outEvent = BattingStatus.kStumped;
        }
        replay.KeepVerdict();
        ResetCycle(showTransition: false, updateScore: false);
        match.m_BallController.ShowTrailRenderer(false);
    }

    private static void RouteBoundary(int runs)
    {
        var match = Match;
        var scene = match.m_CutScenesController.getBatsmanCutScene(runs);
        if (scene != CutScenesController.CutSceneID.kNone)
        {
            match.m_CutScenesController.ShowCutScene(scene, forceUpdateScore: true);
            return;
        }
        var bowler = match.m_BowlerController;
        var isExtra = bowler.GetExtraRunEvent()
            is BowlerController.BowlerExtraRunEvent.kNoBall or BowlerController.BowlerExtraRunEvent.kWideBall;
        if (bowler.m_BowlerStats.boundariesInARow < 2
            || (IsLastBallOfOver && !isExtra)
            || bowler.isInningsCompleted(beforeUpdateScore: true, runs)
            || match.m_CutScenesController.hasBatsmanSledgePlayed)
        {
            ResetCycle(showTransition: false);
        }
        else
        {
            match.m_CutScenesController.showCutSceneMoreThanTwoBoundaries(isBeforeUpdate: true);
        }
    }
}
