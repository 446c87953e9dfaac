using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.Defines.TournamentType;

namespace Sulvaret.Game.Tests;

public sealed class CupCourseTests
{
    private const int England = 1;

    private static TournamentFactory Cup => TournamentFactory.Instance;

    /// <summary>Wherever a power cut falls, the saved table, career, wallet and goal must all reflect the same matches.</summary>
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
            // Sample the saves between balls, and keep every one from the last ball back to the menu.
            moments.AddRange(storage.Moments.Where((_, i) => i % 12 == 0 || i > storage.Moments.Count - 28));
            storage.Moments.Clear();
        }
        world.Frame(0.04f);
        moments.Add(storage.Moments[^1]);

        Assert.Equal((England, 5), (Cup.getTournametWinner(), Cup.getConsecutiveWins()));
        var seen = moments.Select(Examine).ToList();
        Assert.Equal((5, EconomyHandler.Instance.XP), seen[^1]);
        Assert.Equal(seen.Order(), seen);
        // There is exactly one XP total for each number of matches played, and every match adds to it.
        Assert.Equal([0, 1, 2, 3, 4, 5], seen.Distinct().Select(static moment => moment.Matches));
        Assert.Equal(6, seen.Select(static moment => moment.Exp).Distinct().Count());

        GameGoals.Instance.OnGoalRewardCollect(GoalTypes.TournamentGoal);
        GameGoals.Instance.OnGoalRewardCollect(GoalTypes.TournamentGoal);
        Assert.Equal(5, EconomyHandler.Instance.Tickets);
    }

    /// <summary>Plays until the menus return. The score is rigged so that the player's side wins.</summary>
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

    /// <summary>Sets the active goal to winning this cup.</summary>
    private static void AskForCup()
    {
        GameGoals.GoalsConfig.Record.Save(new GameGoals.GoalsConfig
        {
            Running = [new() { End = DateTime.MaxValue }, new() { End = DateTime.MaxValue }, new() { End = DateTime.MaxValue, Cup = CHAMPIONS_CUP }],
        });
        GameGoals.DestroyInstance();
    }

    /// <summary>Starts the game from a saved state and checks it.</summary>
    /// <returns>How many cup matches have been played, and the XP earned.</returns>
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
