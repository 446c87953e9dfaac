/*
 * Turns a stretch of skipped play, known only by its totals of runs, balls and wickets, into
 * individual scores and dismissals. UpdateBatsmanForSimulation loads the totals into two pools,
 * runsToShare and ballsToShare, and Give and GiveExtras draw them down, so each share depends on
 * what earlier calls left. For each wicket the pair scores, one of them is dismissed by a bowler
 * drawn from the attack, and a newcomer gets a start unless the side is all out. ShareTheRest then
 * empties both pools for an unbroken pair.
 */
namespace Sulvaret.Game;

// Skipped play, spread over the batsmen: partnerships, dismissals, newcomers, runs and balls.
public partial class BatsmanController
{
    /// <summary>Skipped play is being spread over the batsmen; looks and records wait until it is done.</summary>
    public bool mb_IsSimulating;

    // Of the skipped stretch, what nobody has been given yet.
    private int runsToShare;
    private int ballsToShare;

    /// <summary>Spreads skipped play over the batsmen. Every run and ball of it finds its man or the extras.</summary>
    /// <param name="bowlerList">Who bowled it, one id an over.</param>
    public void UpdateBatsmanForSimulation(int iTotalRuns, int iTotalBalls, int iTotalWickets, List<int> bowlerList)
    {
        mb_IsSimulating = true;
        mb_IsOut = false;
        FillCrease();
        var innings = MatchState.CurrentInnings;
        // Boundaries are estimated from the runs alone: 120 runs add 10 fours and 4 sixes, and
        // fewer than 12 add neither.
        innings.TotalFours += iTotalRuns / 12;
        innings.TotalSixes += iTotalRuns / 30;

        var skill0 = SkillScore(0);
        var skill1 = SkillScore(1);
        // Each score is capped at 10, so this is at most 1 and scales the runs a pair makes before
        // a wicket.
        var partnership = (skill0 + skill1) / 20;
        var ballsARun = (float)iTotalBalls / Math.Max(1, iTotalRuns);
        var attack = AttackOf(bowlerList);
        (runsToShare, ballsToShare) = (iTotalRuns, iTotalBalls);

        // The innings cannot lose more wickets than it has left: with a limit of ten and eight
        // down, a request for five becomes two.
        var wickets = Math.Min(iTotalWickets, MatchInfo.MAX_FALL_OF_WICKETS - innings.TeamWickets);
        for (var left = wickets; left > 0; left--)
        {
            var isLastWicket = innings.TeamWickets + 1 == MatchInfo.MAX_FALL_OF_WICKETS;
            // The divisor keeps runs back for later wickets and the unbroken pair. With 120 runs
            // and two wickets to fall, the base is 120 / 4 = 30; a partnership of 0.8 and a draw
            // of 0.5 make it 39. The last wicket takes the whole pool, as nobody bats after it.
            var runs = isLastWicket ? runsToShare : (int)((partnership + World.Random.Value) * (runsToShare / (left + 2)));
            // Slot 0 gets at least half, rounded down, and slot 1 the remainder, so the two shares
            // add up to runs exactly.
            var share = World.Random.Range(0, runs / 2) + (runs / 2);
            Give(0, share, BallsFor(share, ballsARun));
            Give(1, runs - share, isLastWicket ? ballsToShare : BallsFor(runs - share, ballsARun));

            var slot = World.Random.Range(0, 2);
            Dismiss(m_BatsmenStats[slot], attack);
            if (innings.TeamWickets < MatchInfo.MAX_FALL_OF_WICKETS)
            {
                // Must follow Dismiss, which frees the place and raises the wicket count used to
                // choose the computer's next man.
                FillCrease();
                // The newcomer starts with at most a third of the remaining runs: a score of 6 and
                // 90 runs left give him 18.
                var start = (int)(skill0 / 30 * runsToShare);
                Give(slot, start, BallsFor(start, ballsARun));
                GiveExtras(skill1);
            }
        }
        ShareTheRest(skill1);
        SaveStatsToInGameDataPrefs();

        // Counts the fifties already passed, so a stand of 120 gives 2. The batsmen's own scores
        // are treated the same way below.
        MatchState.partnershipCutSceneLevel = MatchState.currentPartnerShip / 50;
        foreach (var batsman in m_BatsmenStats)
        {
            batsman.celebrationCutScenePlayed = batsman.runScored / 50;
            batsman.gaurdTakingCutScenePlayed = true;
        }
        GamePlayController.Instance.m_BowlerController.SaveStatsToInGameDataPrefs(isExitFromPause: false, updateBowlerStat: true);
        mb_IsSimulating = false;
        // Saves once more now that the flag is down and the milestone fields are set, both of
        // which came after the previous save.
        SaveStatsToInGameDataPrefs();
        RecordPartnership();
        GameEconomyAnalytics.Instance.Save();
    }

    private float SkillScore(int slot) => MathF.Min(10 * getBatsManSkill(slot), 10);

    /// <summary>
    /// Converts runs to balls at the stretch's overall rate: 20 runs at 1.5 balls a run take 30
    /// balls, or 12 if only 12 remain. While two or more balls remain, even a scoreless man faces
    /// one. The inner Max keeps the upper bound from dropping below the lower, which would make
    /// Clamp throw.
    /// </summary>
    private int BallsFor(int runs, float ballsARun) =>
        Math.Clamp((int)MathF.Round(runs * ballsARun), ballsToShare >= 2 ? 1 : 0, Math.Max(0, ballsToShare));

    /// <summary>
    /// Moves runs and balls from the pools to one batsman, raising the innings total and the
    /// partnership by the same runs so that they stay in step.
    /// </summary>
    private void Give(int slot, int runs, int balls)
    {
        var batsman = m_BatsmenStats[slot];
        batsman.runScored += runs;
        batsman.ballFaced += balls;
        MatchState.CurrentInnings.TotalRuns += runs;
        MatchState.currentPartnerShip += runs;
        runsToShare -= runs;
        ballsToShare -= balls;
        if (runs == 4)
        {
            Reward(GameEconomyAnalytics.AnalyticsType.Four, GameEconomyAnalytics.AnalyticsType.FourConceded);
        }
        else if (runs == 6)
        {
            Reward(GameEconomyAnalytics.AnalyticsType.Six, GameEconomyAnalytics.AnalyticsType.SixConceded);
        }
    }

    private void GiveExtras(float skill)
    {
        var isTest = Session.IsTestMatch;
        // A score of 10 with 80 runs left gives 20 / 80 * 40 = 10 extras outside Tests. They count
        // for the side but not for a batsman or the partnership.
        var extras = (int)(2 * skill / (isTest ? 95 : 80) * (runsToShare * (isTest ? 0.2f : 0.5f)));
        MatchState.CurrentInnings.TotalRuns += extras;
        MatchState.CurrentInnings.Extras += extras;
        runsToShare -= extras;
    }

    /// <summary>The men who are still in take what is left; after the tenth wicket nothing is.</summary>
    private void ShareTheRest(float skill1)
    {
        if (!m_BatsmenStats[0].IsAtTheCrease || !m_BatsmenStats[1].IsAtTheCrease)
        {
            return;
        }
        var runs = (int)(skill1 / 20 * runsToShare);
        // Balls follow the runs: with 50 runs and 60 balls left, a score of 8 gives slot 0 20 runs
        // and 24 balls, leaving 30 and 36 for slot 1. With no runs left the balls are halved,
        // which also avoids dividing by zero.
        var balls = runsToShare > 0 ? ballsToShare * runs / runsToShare : ballsToShare / 2;
        Give(0, runs, balls);
        Give(1, runsToShare, ballsToShare);
    }

    private void Dismiss(BatsmanStats batsman, List<BowlerController.BowlerStats> attack)
    {
        var players = MatchState.BowlingSidePlayers;
        var taker = PickBySkill(attack);
        var keeper = BowlerController.KeeperAmong(players, taker.ID).ID;
        batsman.bowledBy = taker.ID;
        switch (World.Random.Range(0, 6))
        {
            case 0:
                batsman.SetStatus(BattingStatus.kBowled);
                break;
            case 1:
                batsman.SetStatus(BattingStatus.kLBW);
                break;
            // Only a spinner gets a stumping; for other bowlers the same draw falls to the next
            // case and becomes bowled.
            case 2 when taker.IsSpinner:
                batsman.SetStatus(BattingStatus.kStumped);
                batsman.stumpedBy = keeper;
                break;
            case 2:
                batsman.SetStatus(BattingStatus.kBowled);
                break;
            case 3:
                // Any fielder may be drawn, including the bowler himself, which makes it caught
                // and bowled.
                var catcher = players[World.Random.Range(0, players.Count)].ID;
                batsman.SetStatus(catcher == taker.ID ? BattingStatus.kCaughtAndBowled : BattingStatus.kCatchOut);
                batsman.caughtBy = catcher;
                break;
            case 4:
                batsman.SetStatus(BattingStatus.kRunOut);
                break;
            default:
                batsman.SetStatus(BattingStatus.kOutEdge);
                batsman.caughtBy = keeper;
                break;
        }
        // A run out is not credited to the bowler, although bowledBy still names him.
        taker.wicketTaken += batsman.batStatus == BattingStatus.kRunOut ? 0 : 1;
        Reward(GameEconomyAnalytics.AnalyticsType.WicketLost, GameEconomyAnalytics.AnalyticsType.WicketTaken);
        // The count goes up first because NoteFallOfWicket uses it as an index, and the
        // partnership is recorded before that method resets it to zero.
        MatchState.CurrentInnings.TeamWickets++;
        RecordPartnership();
        NoteFallOfWicket();
        SaveStatsToInGameDataPrefs();
        Session.statsManager.setManhattanDataSimulationWickets(ballsToShare);
    }

    private static void Reward(GameEconomyAnalytics.AnalyticsType batting, GameEconomyAnalytics.AnalyticsType bowling) =>
        GameEconomyAnalytics.Instance.RecordGameAnalytics(Session.isUserBatting ? batting : bowling, 1);

    private static void NoteFallOfWicket()
    {
        var innings = MatchState.CurrentInnings;
        innings.FallOfWicket[innings.TeamWickets - 1] = innings.TotalRuns;
        MatchState.currentPartnerShip = 0;
        MatchState.partnershipCutSceneLevel = 0;
    }

    private void RecordPartnership() =>
        Session.statsManager.setPartnerShipData(GetOnStrikeBatsmanStats(), GetNonStrikeBatsmanStats());

    /// <summary>Sends in whoever is next until two men are at the crease or nobody is left.</summary>
    private void FillCrease()
    {
        // Two attempts are enough for two places, and the limit ends the loop when nobody is left
        // to send in.
        for (var vacant = 0; vacant < 2 && !(m_BatsmenStats[0].IsAtTheCrease && m_BatsmenStats[1].IsAtTheCrease); vacant++)
        {
            if (!Session.IsPlayerBatting)
            {
                SelectOpponentBatsMan(MatchState.CurrentInnings.TeamWickets);
            }
            else if (MatchState.UserBatsmenStats.Find(record => record.batStatus == BattingStatus.kYetToBat) is { } next)
            {
                SetUserBatsman(next.ID);
            }
        }
        MatchState.isOpenerSelected = MatchState.isBatsmanSelected = true;
    }

    /// <summary>The bowlers' records, one entry an over, so that who bowls more takes more.</summary>
    private static List<BowlerController.BowlerStats> AttackOf(List<int> bowlerList)
    {
        var records = MatchState.BowlingSideBowlerStats;
        var attack = new List<BowlerController.BowlerStats>(bowlerList.Count);
        foreach (var id in bowlerList)
        {
            if (records.Find(record => record.ID == id) is { } bowler)
            {
                attack.Add(bowler);
            }
        }
        // PickBySkill needs at least one entry, so when no id matches a record the current bowler
        // stands in, or failing him the first on the list.
        if (attack.Count == 0)
        {
            attack.Add(records.Find(record => record.ID == GamePlayController.Instance.m_BowlerController.BowlerID) ?? records[0]);
        }
        return attack;
    }

    private BowlerController.BowlerStats PickBySkill(List<BowlerController.BowlerStats> attack)
    {
        var total = 0;
        foreach (var bowler in attack)
        {
            total += bowler.bowlingSkill;
        }
        // Each entry owns a stretch of the total as long as its skill. With skills 50 and 30, a
        // draw of 55 leaves 5 after the first and drops below zero at the second, who is picked. A
        // bowler listed for two overs has two stretches.
        var draw = World.Random.Range(0, total);
        foreach (var bowler in attack)
        {
            if ((draw -= bowler.bowlingSkill) < 0)
            {
                return bowler;
            }
        }
        return attack[^1];
    }
}
