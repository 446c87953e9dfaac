using static Sulvaret.Game.CutScenesController.CutSceneID;

namespace Sulvaret.Game;

// What follows the end of each scene.
public sealed partial class CutScenesController
{
    private const int ReviewTaken = 3;
    private const int ReviewDeclined = 4;

    private UIMatchResult UIMatchResult => World.Interface.Screens.Get<UIMatchResult>("MatchResult");

    private void Route(int param)
    {
        var session = GameManager.Instance;
        session.IsShowCutScene = false;
        switch (m_CurrentCutSceneID)
        {
            case kUmpireWalkIn:
                camera.Stop();
                ShowCutScene(kBowlingTeamWalkIn);
                break;
            case kBowlingTeamWalkIn:
                ShowCutScene(kBattingTeamWalkIn1);
                break;
            case kBattingTeamWalkIn1 or kBattingTeamWalkIn2:
                CommentaryManager.Instance.StopSound();
                camera.Stop();
                showBowlingChangeCutscene();
                break;
            case kToss:
                break;
            case kBowlingChangeFastBowlerA or kBowlingChangeFastBowlerB or kBowlingChangeSpinBowlerA or kBowlingChangeSpinBowlerB
                or KBowlingChnageFastA_L or KBowlingChangeSpinA_L
                when Match.m_MatchInfo.CurrentInnings.TeamBallsFaced <= 0:
                Match.StartMatch();
                break;
            case kBowlingChangeFastBowlerA or kBowlingChangeFastBowlerB or kBowlingChangeSpinBowlerA or kBowlingChangeSpinBowlerB
                or KBowlingChnageFastA_L or KBowlingChangeSpinA_L
                or KBatsmanTapping or KBatsmanTapping_R or KBatsmanWalkIn1 or KBatsmanWalkIn2 or KBatsmanWalkIn3:
                GoOn();
                break;
            case KFallOfWicket1 or KFallOfWicket2 or KFallOfWicket3 or KFallOfWicketDuck3 or KFallOfWicketDuck4 or KHatTrick4 or KHatTrick5:
                showBatsmanWalkoutCutscene(mb_ForceUpdateScore);
                break;
            case KHatTrick3:
                ShowCutScene(KHatTrick4, mb_ForceUpdateScore);
                break;
            case KBatsmanWalkout1 or KBatsmanWalkout2 or KSledge1 or KSledgeBowlerHandOnHead or KSLedge3:
                Match.ResetGamePlayCycle(bUpdateScore: true, showTransition: false, mb_ForceUpdateScore);
                break;
            case KBatsmanFifty or KBatsmanPartnerShip1 or KBatsmanPartnerShip2 or KBatsmanCentury1 or KBatsmanCentury2:
                ResetWithScore();
                break;
            case KFieldingTeamWin or KBattingTeamWinA:
                camera.Stop();
                Match.ShowScoreCard(UIScoreCard.ScoreCardEvent.kInningComplete);
                break;
            case KEndOfInnings:
                RouteEndOfInnings();
                break;
            case KRain:
                Match.ShowScoreCard(UIScoreCard.ScoreCardEvent.kRainInterruption);
                break;
            case KUmpireBailsOff:
                Match.m_StumpAtBowler.Object.SetActive(true);
                ShowCutScene(KEndOfInnings);
                break;
            case KMatchEndPlayerGreet:
                ShowCutScene(KPresentation);
                break;
            case KPresentation or KTournamentWinner:
                UIMatchResult.SetVisibility(true);
                break;
            case KBattingDrs or KBowlingDrs:
                RouteReview(param);
                break;
            case KPlayersCheeringDugout when umpireSignals.Count > 0:
                Match.m_UmpireController.SetUmpireSignals([.. umpireSignals], outType, umpireType, 0, true);
                break;
            case KPlayersCheeringDugout:
                ResetWithScore();
                break;
            case KDrinksBreak:
                Match.ShowScoreCard(Match.m_MatchInfo.isBatsmanSelected
                    ? UIScoreCard.ScoreCardEvent.kOverComplete
                    : UIScoreCard.ScoreCardEvent.kWicketFallen);
                break;
            case KNationalAnthem:
                SoundManager.Instance.StopGameSFX();
                camera.Stop();
                Match.ShowPlayerSelectionScreen();
                break;
            case KExtraInnings:
                RouteIntro();
                break;
            case >= KBusEntry_Mumbai and <= KBusEntry_Perth:
                Match.StadiumEntryFinished();
                break;
            case KWorstBowler1 or KWorstBowler2 or KBowlerWalkingBack or KFielderClapping or kFieldChange or KFieldChangeB
                or KPlayersDrinkBoundary or KPlayersSittingDugout or KBallChange:
                Match.ResetGamePlayCycle(bUpdateScore: false, showTransition: false);
                break;
        }
    }

    private static void GoOn()
    {
        if (GameManager.Instance.isUserBatting)
        {
            Match.StartMatch();
        }
        else
        {
            Match.ResetGamePlayCycle(bUpdateScore: false, showTransition: false);
        }
    }

    private void ResetWithScore() => Match.ResetGamePlayCycle(
        bUpdateScore: ReplayManager.Instance.isReplay || mb_ForceUpdateScore,
        showTransition: false,
        forceUpdateScore: ReplayManager.Instance.isReplay && mb_ForceUpdateScore);

    private void RouteEndOfInnings()
    {
        var isRaining = Match.m_RainController.m_DLPrefsData is { isRainEffectActive: true }
            && (!GameManager.Instance.IsTestMatch || !Match.m_BowlerController.isInningsCompleted());
        if (isRaining)
        {
            ShowCutScene(KRain);
        }
        else
        {
            // A session may end in the middle of an innings.
            Match.ShowScoreCard(Match.m_BowlerController.isInningsCompleted()
                ? UIScoreCard.ScoreCardEvent.kInningComplete
                : UIScoreCard.ScoreCardEvent.kOverComplete);
        }
    }

    private void RouteReview(int param)
    {
        switch (param)
        {
            case ReviewTaken:
                Match.m_UmpireController.Reset();
                Match.m_UmpireController.SetUmpireSignals(
                    [UmpireController.UmpireSignal.kThirdUmpire],
                    BatsmanController.BattingStatus.kNone, UmpireController.UmpireType.kBowlingEnd, 0, false);
                break;
            case ReviewDeclined when m_CurrentCutSceneID == KBattingDrs:
                showFallOfWicketCutScene(false);
                break;
            case ReviewDeclined:
                Match.ResetGamePlayCycle(bUpdateScore: true, showTransition: false);
                break;
        }
    }

    private static void RouteIntro()
    {
        var state = Match.m_MatchInfo;
        if (!GameManager.Instance.IsTestMatch)
        {
            if (state is { currentInningsIndex: 1 })
            {
                Match.ShowPlayerSelectionScreen();
            }
        }
        else if (state is null || (state.sessionCount <= 0 && state.currentInningsIndex <= 0))
        {
            Match.showStadiumEntry();
        }
        else
        {
            Match.ShowPlayerSelectionScreen();
        }
    }
}
