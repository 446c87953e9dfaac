using Sulvaret.Engine.Scene;
using Sulvaret.Engine.Storage;
using Sulvaret.Game.Tests.Match;
using static Sulvaret.Game.CutScenesController.CutSceneID;

namespace Sulvaret.Game.Tests;

public sealed class CupMatchTests
{
    private const string Menu = "Tournaments";

    public static TheoryData<Defines.TournamentType> Cups =>
        [.. DataTable.Read<GameDataReader.TournamentConfig>(GameBench.Resources, "Data/Tournaments/Tournaments").Select(static cup => cup.ID)];

    [Theory]
    [MemberData(nameof(Cups))]
    public void A_final_that_is_left_then_killed_then_resumed_ends_on_the_cup_result_page(Defines.TournamentType cup)
    {
        var storage = new MemoryFileStore();
        MatchSetup final;
        string before;
        using (var world = GameBench.Make(storage, seed: 3))
        {
            using var entered = world.Enter();
            var session = GameManager.Instance;
            PlayedCup.MakeFinal(cup, session.GetTeamInfo(GameDataReader.Instance.getTournamentConfig.First(row => row.ID == cup).teams[0])!.m_DisplayName, overs: 1);
            final = TournamentFactory.Instance.getNextMatch()! with { IsComputerOnly = true };

            session.Play(final);
            PlayUntil(world, static () => GamePlayController.Existing?.m_MatchInfo is { CurrentInnings.TeamBallsFaced: 2 });
            world.Interface.Screens.Open("Pause");
            world.Interface.Screens.Press("LEAVE MATCH");
            world.Interface.Screens.Press("LEAVE");
            PlayUntil(world, () => !session.IsLoading);
            Assert.True(world.Interface.Screens.IsOpen(Menu));

            session.Play(final);
            PlayUntil(world, static () => GamePlayController.Existing?.m_MatchInfo is { CurrentInnings.TeamBallsFaced: 4 });
            before = GamePlayController.Instance.m_MatchInfo.CurrentInnings.Score;
            world.Frame(0);
        }

        using var next = GameBench.Make(storage, seed: 3);
        using var again = next.Enter();
        var resumed = GameManager.Instance;
        Assert.Equal((MatchKind.OfCup(cup), final.Fixture, true), (resumed.Kind, resumed.fixture, resumed.isMatchActive));
        resumed.isComputerOnly = true;
        resumed.Play(final);
        PlayUntil(next, () => !resumed.IsLoading && GamePlayController.Existing?.m_MatchInfo is not null);
        Assert.Equal(before, GamePlayController.Instance.m_MatchInfo.CurrentInnings.Score);

        var scenes = new List<CutScenesController.CutSceneID>();
        PlayUntil(next, () =>
        {
            if (GamePlayController.Existing is { m_CutScenesController.m_CurrentCutSceneID: var scene } && scenes.LastOrDefault() != scene)
            {
                scenes.Add(scene);
            }
            return next.Interface.Screens.IsOpen(Menu);
        });
        var isLostTour = TournamentFactory.Instance.mayHaveRematch();
        Assert.Equal(isLostTour ? [KMatchEndPlayerGreet, KPresentation] : [KTournamentWinner, KPresentation], scenes.TakeLast(2));
        Assert.Null(WaitingMatch.Of(final.Kind));
        PlayUntil(next, () => !resumed.IsLoading);
        Assert.Equal("TournamentResult", next.Interface.Screens.Top?.Name);
    }

    /// <summary>The cup is decided by its last ball, before the ceremony is shown.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_final_killed_after_its_last_ball_still_has_its_ceremony(bool fromCommandLine)
    {
        var storage = new MemoryFileStore();
        using (var world = GameBench.Make(storage, seed: 3))
        {
            using var entered = world.Enter();
            PlayedCup.MakeFinal(Defines.TournamentType.TRI_SERIES, "INDIA", overs: 1);
            GameManager.Instance.Play(TournamentFactory.Instance.getNextMatch()! with { IsComputerOnly = true });
            PlayUntil(world, static () => TournamentFactory.Instance.Champion is not null);
            world.Frame(0);
        }

        using var next = GameBench.Make(storage, seed: 4);
        using var again = next.Enter();
        Action<Defines.TournamentType> open = fromCommandLine ? TournamentStateManager.Load : TournamentStateManager.Enter;
        open(Defines.TournamentType.TRI_SERIES);
        GameManager.Instance.isComputerOnly = true;
        PlayUntil(next, static () => GamePlayController.Existing is { m_CutScenesController.m_CurrentCutSceneID: KTournamentWinner });
        PlayUntil(next, static () => !GameManager.Instance.IsLoading && GamePlayController.Existing is null);
        Assert.Equal("TournamentResult", next.Interface.Screens.Top?.Name);

        TournamentStateManager.Enter(Defines.TournamentType.TRI_SERIES);
        Assert.False(GameManager.Instance.IsLoading);
    }

    /// <summary>The same sides can meet twice in a row, and a power cut can leave the previous fixture's save behind.</summary>
    [Theory]
    [InlineData(3, 7)]
    [InlineData(4, 0)]
    public void A_saved_match_is_resumed_only_for_its_own_fixture(int fixture, int runs)
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        SetUp(Defines.TournamentType.TRI_SERIES, fixture: 3).Leave(runs: 7);

        GameManager.Instance.Play(SetUp(Defines.TournamentType.TRI_SERIES, fixture));

        PlayUntil(world, static () => GamePlayController.Existing is { isMatchStarted: true });
        Assert.Equal((fixture, runs), (GameManager.Instance.fixture, GamePlayController.Instance.m_MatchInfo.CurrentInnings.TotalRuns));
    }

    [Fact]
    public void A_failed_load_returns_to_the_main_menu_and_a_match_can_still_be_played()
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = GameBench.Resources, Storage = new MemoryFileStore() });
        using var entered = world.Enter();
        world.Scenes.Define(Venue.All[1].DayScene, static _ => throw new InvalidDataException("A ground without grass."));
        var session = GameManager.Instance;
        session.Begin(new QuickMatch("INDIA", "AUSTRALIA") { Stadium = 1 }.Setup);
        session.LoadLevelAsync(Defines.SceneID.GAMEPLAY);
        PlayUntil(world, () => !session.IsLoading);
        Assert.Equal("MainMenu", world.Interface.Screens.Top?.Name);
        Assert.Contains("FAILED TO LOAD", ToastUIHandler.Instance.Message, StringComparison.Ordinal);

        new QuickMatch("INDIA", "AUSTRALIA") { IsComputerOnly = true }.Start();
        PlayUntil(world, static () => GamePlayController.Existing is { isMatchStarted: true });
    }

    private static MatchSetup SetUp(Defines.TournamentType cup, int fixture)
    {
        var teams = GameDataReader.Instance.getTournamentConfig.First(row => row.ID == cup).teams;
        return new MatchSetup(
            MatchKind.OfCup(cup), teams[0], teams[1], new UIMatchSettings.Settings { overs = 1, maxOversPerBowler = 1, difficulty = "MEDIUM" })
        {
            Fixture = fixture, IsComputerOnly = true,
        };
    }

    private static void PlayUntil(World world, Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < 50_000, $"{GamePlayController.Existing?.Standstill()} {world.Interface.Screens.Top?.Name}");
            world.Frame(0.04f);
        }
    }
}
