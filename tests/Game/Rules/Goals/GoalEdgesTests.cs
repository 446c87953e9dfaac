using static Sulvaret.Game.MatchGoal;
using static Sulvaret.Game.MilestoneGoal;

namespace Sulvaret.Game.Tests.Goals;

/// <summary>Tests every match goal just reached and just missed, according to its wording in the table.</summary>
public sealed class GoalEdgesTests
{
    private delegate void Play(Finished match);

    private static readonly (MatchGoal Goal, int Overs, Play Met, Play Missed)[] MatchGoals =
    [
        (Score10RunsInAnOver, 5, m => m.Over(10), m => m.Over(9)),
        (Score15RunsInAnOver, 5, m => m.Over(15), m => m.Over(14)),
        (Score25RunsInAnOver, 5, m => m.Over(25), m => m.Over(24)),
        (BatFirstAndPlayEntire10Overs, 10, m => m.BatFirst(90, 80), m => m.Chase(80, 81)),
        (BatFirstAndPlayEntire20Overs, 20, m => m.BatFirst(90, 80), m => m.Chase(80, 81)),
        (BatFirstAndPlayEntire50Overs, 50, m => m.BatFirst(90, 80), m => m.Chase(80, 81)),
        (LoseLessThan3WicketsIn10Overs, 10, m => m.Done.WicketsTaken = 3, m => m.Done.WicketsTaken = 2),
        (LoseLessThan4WicketsIn20Overs, 20, m => m.Done.WicketsTaken = 4, m => m.Done.WicketsTaken = 3),
        (LoseLessThan3WicketsIn20Overs, 20, m => m.Done.WicketsTaken = 6, m => m.Done.WicketsTaken = 5),
        (LoseLessThan2WicketsIn10Overs, 10, m => m.Done.WicketsTaken = 5, m => m.Done.WicketsTaken = 4),
        (LoseLessThan1WicketIn10Overs, 10, m => m.Done.WicketsTaken = 7, m => m.Done.WicketsTaken = 6),
        (LoseLessThan2WicketsIn20Overs, 20, m => m.Done.WicketsTaken = 8, m => m.Done.WicketsTaken = 7),
        (AllOutIn8OversIn10OversMatch, 10, m => m.Bowl(48, wickets: 10), m => m.Bowl(49, wickets: 10)),
        (AllOutIn12OversIn20OversMatch, 20, m => m.Bowl(72, wickets: 10), m => m.Bowl(73, wickets: 10)),
        (AllOutIn35OversIn50OversMatch, 50, m => m.Bowl(210, wickets: 10), m => m.Bowl(209, wickets: 9)),
        (Score80OrMoreIn10Overs, 10, m => m.Done.RunsScored = 80, m => m.Done.RunsScored = 79),
        (Score150OrMoreIn20Overs, 20, m => m.Done.RunsScored = 150, m => m.Done.RunsScored = 149),
        (Score320OrMoreIn50Overs, 50, m => m.Done.RunsScored = 320, m => m.Done.RunsScored = 319),
        (BowlAMaidenIn10Overs, 10, m => m.Done.MaidenOvers = 1, _ => { }),
        (BowlAMaidenIn20Overs, 20, m => m.Done.MaidenOvers = 1, _ => { }),
        (BowlAMaidenIn50Overs, 50, m => m.Done.MaidenOvers = 1, _ => { }),
        (Bowl2MaidensIn10Overs, 10, m => m.Done.MaidenOvers = 2, m => m.Done.MaidenOvers = 1),
        (Bowl5MaidensIn10Overs, 10, m => m.Done.MaidenOvers = 5, m => m.Done.MaidenOvers = 4),
        (Bowl4MaidensIn20Overs, 20, m => m.Done.MaidenOvers = 4, m => m.Done.MaidenOvers = 3),
        (Bowl8MaidensIn20Overs, 20, m => m.Done.MaidenOvers = 8, m => m.Done.MaidenOvers = 7),
        (Bowl8MaidensIn50Overs, 50, m => m.Done.MaidenOvers = 8, m => m.Done.MaidenOvers = 7),
        (Bowl15MaidensIn50Overs, 50, m => m.Done.MaidenOvers = 15, m => m.Done.MaidenOvers = 14),
        (LimitOpponentRR6RunsIn10Overs, 10, m => m.Bowl(47, runs: 47), m => m.Bowl(47, runs: 48)),
        (LimitOpponentRR6RunsIn20Overs, 20, m => m.Bowl(120, runs: 120), m => m.Bowl(120, runs: 121)),
        (LimitOpponentRR6RunsIn50Overs, 50, m => m.Bowl(299, runs: 299), m => m.Bowl(299, runs: 300)),
        (Get3Bowled, 2, m => m.Done.BatsmanBowled = 3, m => m.Done.BatsmanBowled = 2),
        (Get3LBW, 2, m => m.Done.BatsmanLBW = 3, m => m.Done.BatsmanLBW = 2),

        // Goals that name no format count in a Test too, in either innings.
        (Score10RunsInAnOver, 0, m => m.Over(15, innings: 2), m => m.Over(15, innings: 1)),
        (Get3Bowled, 0, m => m.InTwo(static innings => innings.BatsmanBowled = 2), m => m.InTwo(static innings => innings.BatsmanBowled = 1)),

        // Only the skipped balls are excluded.
        (Score10RunsInAnOver, 20, m => m.Skip(0, new() { Ball = 6 }).Over(10), m => m.Skip(0, new() { Ball = 5 }).Over(10)),
        (LimitOpponentRR6RunsIn20Overs, 20, m => m.Skip(0, new()).Bowl(60), m => m.Skip(1, new()).Bowl(60)),

        (Test_Bowl8Maidens, 0, m => m.Session.MaidenOvers = 8, m => m.Session.MaidenOvers = 7),
        (Test_Bowl10Maidens, 0, m => m.Session.MaidenOvers = 10, m => m.Done.MaidenOvers = 10),
        (Test_Get3Bowled, 0, m => m.Session.BatsmanBowled = 3, m => m.Session.BatsmanBowled = 2),
        (Test_Get3Caught, 0, m => m.Session.BatsmanCaught = 3, m => m.Session.BatsmanCaught = 2),
        (Test_Get3LBW, 0, m => m.Session.BatsmanLBW = 3, m => m.Session.BatsmanLBW = 2),
        (Test_AllOutInASession, 0, m => m.Session.WicketsTaken = 10, m => m.Session.WicketsTaken = 9),
        (Test_Bowl3WicketMaidens, 0, m => m.Session.MaidenWickets = 3, m => m.Session.MaidenWickets = 2),
        (Test_Get5Bowled, 0, m => m.Done.BatsmanBowled = 5, m => m.Done.BatsmanBowled = 4),
        (Test_Get5Caught, 0, m => m.Done.BatsmanCaught = 5, m => m.Done.BatsmanCaught = 4),
        (Test_Get5LBW, 0, m => m.Done.BatsmanLBW = 5, m => m.Done.BatsmanLBW = 4),
        (Test_Bowl5WicketMaidens, 0, m => m.Done.MaidenWickets = 5, m => m.Done.MaidenWickets = 4),
        (Test_Score500InAnInnings, 0, m => m.Done.RunsScored = 500, m => m.Done.RunsScored = 499),
        (Test_Score750InAnInnings, 0, m => m.Done.RunsScored = 750, m => m.Done.RunsScored = 749),
        (Test_Score1000InAnInnings, 0, m => m.Done.RunsScored = 1000, m => m.Done.RunsScored = 999),
        (Test_LoseNoWickets, 0, _ => { }, m => m.Info.inningsData[2].TeamWickets = 1),
        (Test_LosenNoWicketsInASession, 0, m => m.Info.inningsData[2].TeamWickets = 1, m => m.Info.inningsData[0].TeamWickets = 1),
        (Test_LoseLessThan3WicketInAFirstInning, 0, m => m.Info.inningsData[2].TeamWickets = 2, m => m.Info.inningsData[2].TeamWickets = 3),
    ];

    private static readonly (MilestoneGoal Goal, bool IsTest, Play Met, Play Missed)[] Milestones =
    [
        (WhatAboutThat, false, m => m.Done.HasScoredSixOnFirstBall = true, _ => { }),
        (Hitman, false, m => m.Batsman.runScored = 50, m => m.Batsman.runScored = 49),
        (RunMachine, false, m => m.Batsman.runScored = 100, m => m.Batsman.runScored = 99),
        (BeInCharge, false, m => m.BatFirst(150, 100), m => m.BatFirst(150, 101)),
        // After rain, the target can be higher or lower than the first-innings score.
        (BeInCharge, false, m => m.BatFirst(100, 65, toBeat: 120), m => m.BatFirst(150, 81, toBeat: 80)),
        (Effortless, false, m => m.Chase(100, 101), m => m.Chase(100, 101, wickets: 1)),
        (BeInCommand, false, m => m.Chase(100, 90, wickets: 5), m => m.Chase(100, 101, wickets: 6)),
        (BeInCommand, false, m => m.Chase(100, 90), m => m.ChaseInSuperOver(10, 11)),
        (MasterBlaster, false, m => (m.Before.FastestHundred, m.Done.FastestCenturyBalls) = (50, 49), m => (m.Before.FastestHundred, m.Done.FastestCenturyBalls) = (50, 50)),
        (TheATeam, false, m => m.Partnership(80, 40, before: (80, 41)), m => m.Partnership(80, 41, before: (80, 41))),
        (BowlYourMagic, false, m => m.Bowler(4, 16, before: (3, 1)), m => m.Bowler(3, 1, before: (4, 16))),
        (BowlYourMagic, false, m => m.Bowler(3, 5, before: (3, 5)), m => m.Bowler(3, 6, before: (3, 5))),
        (RecordBreaker, false, m => m.Score(80, 40, before: (80, 41)), m => m.Score(80, 41, before: (80, 41))),
        (OutOfThePark, false, m => (m.Before.LongestSix, m.Done.LongestSixDistance) = (90, 90.1f), m => (m.Before.LongestSix, m.Done.LongestSixDistance) = (90, 90)),
        (SpotOn, false, m => m.Done.HasTakenWicketInFirstOver = true, _ => { }),
        (MilestoneGoal.ManOfTheMatch, false, m => m.Bowler(5, 30), m => m.Bowler(4, 2)),
        (CompleteControl, false, _ => { }, m => m.Info.inningsData[1].TotalSixes = 1),
        (BowlingMaster, false, m => m.Done.HatTrick = 1, _ => { }),
        (WhatAStart, false, m => m.Done.HasTakenWicketOnFirstBall = true, _ => { }),

        // Goals that name no format count in a Test too, in either innings.
        (Hitman, true, m => m.SecondTime.runScored = 50, m => m.InBoth(49, 49)),
        (MilestoneGoal.ManOfTheMatch, true, m => m.Wickets(0, 5), m => m.Wickets(4, 4)),
        (BeInCharge, true, m => m.Info.inningsData[3].TotalRuns = 250, m => m.Info.inningsData[3].TotalRuns = 251),
        (Effortless, true, m => m.Innings((1, 200), (0, 300), (1, 150), (0, 51)), _ => { }),
        (CompleteControl, true, m => m.Info.inningsData[2].TotalSixes = 1, m => m.Info.inningsData[3].TotalSixes = 1),

        // Only the skipped balls are excluded, but a win doesn't count if over half the match was skipped.
        (Hitman, false, m => m.SkipRuns(4).Batsman.runScored = 54, m => m.SkipRuns(4).Batsman.runScored = 53),
        (Hitman, false, m => m.Skip(1, new(), times: 120).Batsman.runScored = 50, m => m.Skip(1, new(), times: 120).Skip(0, new()).Batsman.runScored = 50),
        (TheATeam, false, m => m.SkipRuns(4).Partnership(85, 50, before: (80, 41)), m => m.SkipRuns(4).Partnership(84, 50, before: (80, 41))),
        (MilestoneGoal.ManOfTheMatch, false, m => m.SkipWicket().Bowler(6, 30), m => m.SkipWicket().Bowler(5, 30)),

        (Test_RunMachine, true, m => m.SecondTime.runScored = 100, m => m.SecondTime.runScored = 99),
        (Test_TripleCentury, true, m => m.Batsman.runScored = 300, m => m.Batsman.runScored = 299),
        (Test_Hitman, true, m => m.InBoth(50, 50), m => m.InBoth(150, 49)),
        (Test_TwoCenturies, true, m => m.InBoth(100, 100), m => m.InBoth(99, 150)),
        (Test_ManOfTheMatch, true, m => m.Wickets(6, 4), m => m.Wickets(6, 3)),
        (The_5WicketHaul, true, m => m.Wickets(0, 5), m => m.Wickets(4, 4)),
        (Test_TheDovraneEffect, true, m => m.Wickets(10, 0), m => m.Wickets(9, 9)),
        (Test_5WicketHaulDouble, true, m => m.Wickets(5, 5), m => m.Wickets(9, 4)),
        (Test_CenturyInSession, true, m => m.Session.FastestCenturyBalls = 80, m => m.Done.FastestCenturyBalls = 80),
        (Test_DoubleCentury, true, m => m.Session.FastestDoubleCenturyBalls = 80, m => m.Session.FastestCenturyBalls = 80),
        (Test_SpotOnOver, true, m => m.Session.HasTakenWicketInFirstOver = true, m => m.Done.HasTakenWicketInFirstOver = true),
        (Test_WhatAStart, true, m => m.Session.HasTakenWicketOnFirstBall = true, m => m.Session.HasTakenWicketInFirstOver = true),
        (Test_BeInCommand, true, m => m.MakeFollowOn(200, 199), _ => { }),
        (Test_BeInCharge, true, m => m.MakeFollowOn(250, 200), m => m.MakeFollowOn(250, 201)),
        (Test_Effortless, true, m => m.MakeFollowOn(300, 200), m => m.MakeFollowOn(300, 201)),
        (Test_GreatComeback, true, m => m.FollowOn(), m => m.MakeFollowOn(300, 200)),
        (Test_SpotOn, true, m => m.InTwo(static innings => innings.HasTakenWicketInFirstOver = true), m => m.Done.HasTakenWicketInFirstOver = true),
        (Test_HatTrick, true, m => m.Done.HatTrick = 1, _ => { }),
        (Test_WhatADoubleStart, true, m => m.InTwo(static innings => innings.HasTakenWicketOnFirstBall = true), m => m.Done.HasTakenWicketOnFirstBall = true),
        (Test_BowlingMaster, true, m => m.InTwo(static innings => innings.HatTrick = 1), m => m.Done.HatTrick = 2),
    ];

    [Fact]
    public void Goals_are_met_exactly_at_their_threshold()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var wrong = new List<string>();
        var matchRows = DataTable.Read<GoalsData>(world.Resources, GameGoals.MatchTable);
        foreach (var (goal, overs, met, missed) in MatchGoals)
        {
            Check(goal, matchRows[(int)goal], overs, met, missed, static (tests, goal, row) => tests.IsMet(goal, row));
        }
        var milestoneRows = DataTable.Read<GoalsData>(world.Resources, GameGoals.MilestoneTable);
        foreach (var (goal, isTest, met, missed) in Milestones)
        {
            Check(goal, milestoneRows[(int)goal], isTest ? 0 : 20, met, missed, static (tests, goal, row) => tests.IsMet(goal, row));
        }
        Assert.Empty(wrong);
        Assert.Empty(Enum.GetValues<MatchGoal>().Except(MatchGoals.Select(static row => row.Goal)));
        Assert.Empty(Enum.GetValues<MilestoneGoal>().Except(Milestones.Select(static row => row.Goal)));

        void Check<T>(T goal, GoalsData row, int overs, Play met, Play missed, Func<GoalTests, T, GoalsData, bool> isMet)
        {
            if (!isMet(Finish(met), goal, row))
            {
                wrong.Add($"{goal} is refused: {row.Description}");
            }
            if (isMet(Finish(missed), goal, row))
            {
                wrong.Add($"{goal} is met too soon: {row.Description}");
            }

            GoalTests Finish(Play play)
            {
                var match = new Finished(overs);
                play(match);
                return match.Tests;
            }
        }
    }

    /// <summary>A match that the player's side has won batting first; in a Test, without losing a wicket.</summary>
    private sealed class Finished
    {
        public Finished(int overs)
        {
            var session = GameManager.Instance;
            var isTest = overs == 0;
            session.GameMode = Defines.GameMode.QUICK_MATCH;
            session.matchType = isTest ? Defines.MatchType.TEST_MATCH : default;
            session.matchSettings = new UIMatchSettings.Settings { overs = isTest ? 450 : overs, difficulty = "MEDIUM" };
            (session.userTeam, session.opponentTeam) = (0, 1);
            session.statsManager = new StatsManager();
            GoalStatistics.DestroyInstance();
            Before.Innings.AddRange([new(), new(), new(), new()]);
            Before.Sessions.Add(new());
            Info = MatchInfo.Current = new MatchInfo();
            Info.Initialize(new RainPlan());
            if (isTest)
            {
                Innings((0, 300), (1, 100), (0, 100), (1, 200));
            }
            else
            {
                BatFirst(100, 90);
            }
        }

        public MatchInfo Info { get; }

        public GoalTests Tests => new(Info, MatchOutcome.Of(Info));

        public GoalStatistics.GoalStatisticsPrefs Before => GoalStatistics.Instance.Before;

        public MatchGoalStats Done => Before.Innings[0];

        public MatchGoalStats Session => Before.Sessions[0];

        public BatsmanController.BatsmanStats Batsman => Info.userBatsmenStats[2];

        public BatsmanController.BatsmanStats SecondTime => Info.userBatsmenStats2ndInnings[2];

        public void BatFirst(int own, int other, int? toBeat = null)
        {
            Innings((0, own), (1, other));
            if (toBeat is { } target)
            {
                Info.Rain.State.isDLInEffect = true;
                Info.Rain.State.revisedTargetSecondInning = target;
            }
        }

        public void Chase(int other, int own, int wickets = 0)
        {
            Innings((1, other), (0, own));
            Info.inningsData[1].TeamWickets = wickets;
        }

        public void ChaseInSuperOver(int other, int own)
        {
            Chase(other, own);
            GameManager.Instance.GameMode = Defines.GameMode.SUPER_OVER;
        }

        public void Over(int runs, int innings = 0) => GameManager.Instance.statsManager.OversOf(innings).Add(new() { overNumber = 1, runsScored = runs });

        /// <summary>Makes it a match of 240 balls, some of them skipped.</summary>
        public Finished Skip(int innings, ScoredBall ball, int times = 1)
        {
            Info.inningsData[0].TeamBallsFaced = Info.inningsData[1].TeamBallsFaced = 120;
            for (var i = 0; i < times; i++)
            {
                GoalStatistics.Instance.Record(ball with { Innings = innings, IsSkipped = true });
            }
            return this;
        }

        public Finished SkipRuns(int runs) => Skip(0, new() { StrikerID = Batsman.ID, Runs = runs });

        public Finished SkipWicket() => Skip(1, new() { BowlerID = Info.userBowlerStats[9].ID, IsWicket = true, TotalWickets = 1 });

        public void Bowl(int balls, int runs = 0, int wickets = 0) => (Done.BallsBowled, Done.RunsGiven, Done.WicketsTaken) = (balls, runs, wickets);

        public void Bowler(int wickets, int runs, (int Wickets, int Runs) before = default)
        {
            var bowler = Info.userBowlerStats[9];
            (bowler.ballsBowled, bowler.wicketTaken, bowler.runsGiven) = (24, wickets, runs);
            (Before.BestBowlingWickets, Before.BestBowlingRuns) = before;
        }

        public void Score(int runs, int balls, (int Runs, int Balls) before)
        {
            (Batsman.runScored, Batsman.ballFaced) = (runs, balls);
            (Before.HighestScore, Before.HighestScoreBalls) = before;
        }

        public void Partnership(int runs, int balls, (int Runs, int Balls) before)
        {
            GameManager.Instance.statsManager.PartnershipDataFirstInning = [new() { partnershipRuns = runs, partnershipBalls = balls }];
            (Before.HighestPartnership, Before.HighestPartnershipBalls) = before;
        }

        public void InBoth(int first, int second) => (Batsman.runScored, SecondTime.runScored) = (first, second);

        public void Wickets(int first, int second) =>
            (Info.userBowlerStats[9].wicketTaken, Info.userBowlerStats2ndInnings[9].wicketTaken) = (first, second);

        public void InTwo(Action<MatchGoalStats> happens)
        {
            happens(Before.Innings[1]);
            happens(Before.Innings[3]);
        }

        public void MakeFollowOn(int own, int other) => Innings((0, own), (1, other / 2), (1, other - (other / 2)));

        public void FollowOn() => Innings((1, 300), (0, 100), (0, 400), (1, 100));

        /// <summary>In both limited overs and Tests, the opposition is bowled out in every innings.</summary>
        public void Innings(params (int Team, int Runs)[] all)
        {
            Info.inningsData[^1] = new();
            for (var i = 0; i < all.Length; i++)
            {
                var innings = Info.inningsData[i];
                (innings.teamId_Batting, innings.TotalRuns, innings.isCompleted, innings.TeamWickets) = (all[i].Team, all[i].Runs, true, all[i].Team == 0 ? 0 : 10);
            }
            Info.currentInningsIndex = all.Length - 1;
            GameManager.Instance.isUserBatting = all[^1].Team == 0;
        }
    }
}
