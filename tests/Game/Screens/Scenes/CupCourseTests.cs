using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.Defines.TournamentType;

namespace Sulvaret.Game.Tests;

public sealed class CupCourseTests
{
    private const int England = 1;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    /// <summary>Whatever the disk holds when the power fails, table, career, purse and goal tell of the same matches.</summary>
    [Fact]
    public void A_cup_is_won_from_first_match_to_trophy_and_can_be_killed_at_any_moment()
    {
        var storage = new RememberingStore();
        using var world = GameBench.Make(storage, seed: 8);
        using var entered = world.Enter();
        AskForCup();
        var session = GameManager.Instance;
        session.TakeUp(MatchKind.OfCup(CHAMPIONS_CUP));
        Cup.setUserTeam(England);
        Cup.setTournamentSettings(new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" });
        var moments = new List<MemoryFileStore>();
        for (Cup.startTournament(); Cup.getNextMatch() is { } match; Cup.startTournament())
        {
            session.Play(match with { IsComputerOnly = true });
            PlayOneMatch(world);
            // Most of them between two balls; the last ones from the last ball to the way back.
            moments.AddRange(storage.Moments.Where((_, i) => i % 12 == 0 || i > storage.Moments.Count - 28));
            storage.Moments.Clear();
        }
        world.Frame(0.04f);
        moments.Add(storage.Moments[^1]);

        Assert.Equal((England, 5), (Cup.getTournametWinner(), Cup.getConsecutiveWins()));
        var seen = moments.Select(Examine).ToList();
        Assert.Equal((5, EconomyHandler.Instance.XP), seen[^1]);
        Assert.Equal(seen.Order(), seen);
        // One purse for each number of matches, and each match has filled it.
        Assert.Equal([0, 1, 2, 3, 4, 5], seen.Distinct().Select(static moment => moment.Matches));
        Assert.Equal(6, seen.Select(static moment => moment.Exp).Distinct().Count());

        GameGoals.Instance.OnGoalRewardCollect(GoalTypes.TournamentGoal);
        GameGoals.Instance.OnGoalRewardCollect(GoalTypes.TournamentGoal);
        Assert.Equal(5, EconomyHandler.Instance.Tickets);
    }

    /// <summary>Plays on until the menus are there again. The player's side wins, however it bats.</summary>
    private static void PlayOneMatch(World world)
    {
        var session = GameManager.Instance;
        var isDecided = false;
        for (var frame = 0; session.IsLoading || GamePlayController.Existing is not null; frame++)
        {
            Assert.True(frame < 50_000, GamePlayController.Existing?.Standstill());
            world.Frame(0.04f);
            if (!isDecided && MatchInfo.Current is { currentInningsIndex: 1 } match)
            {
                match.inningsData[0].TotalRuns = match.inningsData[0].teamId_Batting == England ? 99 : 0;
                isDecided = true;
            }
        }
    }

    /// <summary>The goal that runs is to win this cup.</summary>
    private static void AskForCup()
    {
        GameGoals.GoalsConfig.Record.Save(new GameGoals.GoalsConfig
        {
            Running = [new() { End = DateTime.MaxValue }, new() { End = DateTime.MaxValue }, new() { End = DateTime.MaxValue, Cup = CHAMPIONS_CUP }],
        });
        GameGoals.DestroyInstance();
    }

    /// <summary>Starts the game on what a disk holds.</summary>
    /// <returns>How many matches of the cup have been played, and what they have brought.</returns>
    private static (int Matches, int Exp) Examine(MemoryFileStore disk)
    {
        using var world = GameBench.Make(disk, seed: 3);
        using var entered = world.Enter();
        GameManager.Instance.TakeUp(MatchKind.OfCup(CHAMPIONS_CUP));
        var matches = Cup.hasTournamentStarted() ? Cup.getUserMatchesPlayed() : 0;
        var career = GameManager.Instance.playerAnalytics.PlayerAnalyticsPref;
        Assert.Equal((matches, matches), (career.MatchesPlayed, career.MatchesWon));
        Assert.Equal(Math.Min(matches, 3), Cup.getTeamPerformance(England)?.wins ?? 0);
        Assert.Equal(matches == 5, GameGoals.Instance.StateOf(GoalTypes.TournamentGoal).IsAchieved);
        if (matches > 0)
        {
            Cup.startTournament();
            Assert.Equal(matches, Cup.getUserMatchesPlayed());
            Assert.Equal(matches == 5, Cup.getNextMatch() is null);
        }
        return (matches, EconomyHandler.Instance.XP);
    }
}
