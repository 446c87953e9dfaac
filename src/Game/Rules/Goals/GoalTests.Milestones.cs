using static Sulvaret.Game.MilestoneGoal;

namespace Sulvaret.Game;

public sealed partial class GoalTests
{
    public bool IsMet(MilestoneGoal goal, GoalsData row) =>
        row.isTestMatchGoal == Session.IsTestMatch && (row.isTestMatchGoal ? outcome.IsUsersWin && IsMetInTest(goal) : IsMet(goal));

    private bool IsMet(MilestoneGoal goal) => goal switch
    {
        WhatAboutThat => stats.HasScoredSixOnFirstBall,
        Hitman => outcome.IsUsersWin && match.userBatsmenStats.Exists(static batsman => batsman.runScored >= 50),
        // Rain may have set another target.
        BeInCharge => !IsChase && match.ScoreToBeat - Second.TotalRuns >= 50,
        RunMachine => outcome.IsUsersWin && match.userBatsmenStats.Exists(static batsman => batsman.runScored >= 100),
        Effortless => IsChase && outcome.IsUsersWin && Second.TeamWickets == 0,
        MasterBlaster => stats.FastestCenturyBalls > 0 && (counted.Before.FastestHundred == 0 || stats.FastestCenturyBalls < counted.Before.FastestHundred),
        // A super over ends with the second wicket.
        BeInCommand => IsChase && Session.GameMode != Defines.GameMode.SUPER_OVER && Second.TeamWickets < 6,
        TheATeam => HasBestPartnership(),
        BowlYourMagic => HasBestBowling(),
        RecordBreaker => HasBestScore(),
        OutOfThePark => MathF.Round(stats.LongestSixDistance, 1) > counted.Before.LongestSix,
        SpotOn => stats.HasTakenWicketInFirstOver,
        MilestoneGoal.ManOfTheMatch => outcome.IsUsersWin && match.userBowlerStats.Exists(static bowler => bowler.wicketTaken >= 5),
        CompleteControl => (IsChase ? First : Second).TotalSixes == 0,
        BowlingMaster => stats.HatTrick > 0,
        WhatAStart => stats.HasTakenWicketOnFirstBall,
        _ => false,
    };

    private bool IsMetInTest(MilestoneGoal goal)
    {
        var opening = counted.Sessions.Count > 0 ? counted.Sessions[0] : new MatchGoalStats();
        var lead = match.getTeamRuns(Session.userTeam) - match.getTeamRuns(Session.opponentTeam);
        return goal switch
        {
            Test_RunMachine => HighestScore >= 100,
            Test_ManOfTheMatch => BothInnings(static bowler => bowler.wicketTaken) >= 10,
            Test_Hitman => InBothInnings(50),
            Test_CenturyInSession => opening.FastestCenturyBalls > 0,
            Test_SpotOnOver => opening.HasTakenWicketInFirstOver,
            Test_TripleCentury => HighestScore >= 300,
            Test_TwoCenturies => InBothInnings(100),
            The_5WicketHaul => MostWickets >= 5,
            Test_WhatAStart => opening.HasTakenWicketOnFirstBall,
            Test_TheDovraneEffect => MostWickets >= 10,
            Test_5WicketHaulDouble => BothInnings(static bowler => bowler.wicketTaken >= 5 ? 1 : 0) >= 2,
            Test_BeInCommand => HasFollowedOn(Session.opponentTeam),
            Test_GreatComeback => HasFollowedOn(Session.userTeam),
            Test_DoubleCentury => opening.FastestDoubleCenturyBalls > 0,
            Test_BeInCharge => HasFollowedOn(Session.opponentTeam) && lead >= 50,
            Test_Effortless => HasFollowedOn(Session.opponentTeam) && lead >= 100,
            Test_SpotOn => counted.Innings.Count(static innings => innings.HasTakenWicketInFirstOver) >= 2,
            Test_HatTrick => stats.HatTrick > 0,
            Test_WhatADoubleStart => counted.Innings.Count(static innings => innings.HasTakenWicketOnFirstBall) >= 2,
            Test_BowlingMaster => counted.Innings.Count(static innings => innings.HatTrick > 0) >= 2,
            _ => false,
        };
    }

    private int HighestScore => match.userBatsmenStats.Concat(match.userBatsmenStats2ndInnings).Max(static batsman => batsman.runScored);

    private int MostWickets => match.userBowlerStats.Concat(match.userBowlerStats2ndInnings).Max(static bowler => bowler.wicketTaken);

    private bool HasBestPartnership() =>
        Session.statsManager.PartnershipsOf(IsChase ? 1 : 0) is { } partnerships
        && Array.Exists(partnerships, one => Feats.IsHigher(one.partnershipRuns, one.partnershipBalls, counted.Before.HighestPartnership, counted.Before.HighestPartnershipBalls));

    private bool HasBestScore() =>
        match.userBatsmenStats.Exists(one => Feats.IsHigher(one.runScored, one.ballFaced, counted.Before.HighestScore, counted.Before.HighestScoreBalls));

    private bool HasBestBowling() =>
        Feats.BestBowler(match.userBowlerStats) is { } best && Feats.IsBetter(best, counted.Before.BestBowlingWickets, counted.Before.BestBowlingRuns);

    private bool HasFollowedOn(int team) => match.inningsData[1].teamId_Batting == team && match.inningsData[2].teamId_Batting == team;

    private bool InBothInnings(int runs) => match.userBatsmenStats.Exists(first =>
        first.runScored >= runs && match.userBatsmenStats2ndInnings.Exists(second => second.ID == first.ID && second.runScored >= runs));

    /// <summary>The most that one bowler comes to when both his innings are added.</summary>
    private int BothInnings(Func<BowlerController.BowlerStats, int> figure) => match.userBowlerStats.Concat(match.userBowlerStats2ndInnings)
        .GroupBy(static bowler => bowler.ID).Max(bowler => bowler.Sum(figure));
}
