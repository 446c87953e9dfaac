using Sulvaret.Engine.Interface;
using static Sulvaret.Game.Defines;

namespace Sulvaret.Game;

/// <summary>The screens for cups and tours, shown with tournaments in progress.</summary>
internal static class TournamentViews
{
    private static readonly (string Name, Action Make)[] Cups =
    [
        ("", static () => PlayedCup.Make(TournamentType.WORLD_CUP, "INDIA", 4, wins: true)),
        ("-first", static () => PlayedCup.Make(TournamentType.CHAMPIONS_CUP, "SOUTH AFRICA", 0)),
        ("-long", static () => PlayedCup.Make(TournamentType.ASSOSCIATES, "NETHERLANDS", 4)),
        ("-clubs", static () => PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "UDAIPUR KINGS", 7)),
        ("-qualifier", static () => PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "UDAIPUR KINGS", 14, wins: true)),
        ("-final", static () => PlayedCup.Make(TournamentType.WORLD_CUP, "WEST INDIES", 6, wins: true)),
        ("-asia", static () => PlayedCup.Make(TournamentType.ASIA_CUP, "BANGLADESH", 5, wins: true)),
        ("-series", static () => PlayedCup.Make(TournamentType.TRI_SERIES, "NEW ZEALAND", 2)),
    ];

    public static IEnumerable<View> All =>
    [
        new("tournaments", "All cups, leagues and tours", static () =>
        {
            PlayedCup.Make(TournamentType.CHAMPIONS_CUP, "INDIA", 9, wins: true);
            PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "UDAIPUR KINGS", 3);
            PlayedCup.Make(TournamentType.WORLD_CUP, "INDIA", 4);
            MenuViews.OpenMenu("Tournaments");
        }),
        .. from page in new[] { "Hub", "Fixtures", "Table", "Leaders" }
           from cup in Cups
           select new View($"cup-{page.ToLowerInvariant()}{cup.Name}", "A cup in progress: " + page, () => Open("Tournament" + page, cup.Make)),
        new("cup-hub-waiting", "The cup hub with a saved match", static () => Open("TournamentHub", static () =>
        {
            PlayedCup.Make(TournamentType.WORLD_CUP, "WEST INDIES", 3);
            TournamentFactory.Instance.getNextMatch()!.Leave(runs: 142);
        })),
        new("cup-ground", "Choosing the ground for the next match", static () => Open("TournamentGround", Cups[0].Make)),
        new("cup-team", "Starting a new cup", static () => OpenNew(TournamentType.WORLD_CUP)),
        new("cup-team-clubs", "Starting a new league", static () => OpenNew(TournamentType.PREMIER_LEAGUE)),
        new("cup-team-crusade", "Starting a new tour", static () => OpenNew(TournamentType.CRUSADE)),
        new("cup-sides", "Starting a new series", static () => OpenNew(TournamentType.TRI_SERIES)),
        new("cup-new", "The warning that the season will be deleted", static () =>
        {
            Open("TournamentHub", Cups[0].Make);
            World.Current.Interface.Screens.Press("Btn_New");
        }),
        new("cup-result", "The player has won a cup", static () => Open("TournamentResult", static () => PlayedCup.Make(TournamentType.WORLD_CUP, "INDIA", 9, wins: true))),
        new("cup-result-lost", "Another side has won the cup", static () => Open("TournamentResult", static () =>
        {
            PlayedCup.Make(TournamentType.WORLD_CUP, "WEST INDIES", 5, wins: true);
            PlayedCup.Lose();
        })),
        new("cup-result-group", "Out at the group stage", static () => Open("TournamentResult", static () =>
        {
            PlayedCup.Make(TournamentType.WORLD_CUP, "SOUTH AFRICA", 1);
            PlayedCup.LoseAll();
        })),
        new("cup-result-tied", "A tied final", static () => Open("TournamentResult", static () =>
        {
            PlayedCup.MakeFinal(TournamentType.PREMIER_LEAGUE, "UDAIPUR KINGS");
            PlayedCup.Tie();
        })),
        new("cup-fixtures-over", "The bracket of a finished cup", static () => Open("TournamentFixtures", static () => PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "INDORE STORM", 99, wins: true))),
        new("cup-fixtures-second-chance", "The qualifier is lost on run rate", static () => Open("TournamentFixtures", static () =>
        {
            PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "UDAIPUR KINGS", 14, wins: true);
            PlayedCup.Tie();
        })),
        new("cup-result-play-offs", "Knocked out after two ties, which needs the longest text", static () => Open("TournamentResult", static () =>
        {
            PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "NAGPUR COMETS", 14, wins: true);
            PlayedCup.Tie();
            PlayedCup.Tie();
        })),
        new("cup-leaders-average", "The leaders table with the widest numbers", static () =>
        {
            Open("TournamentLeaders", static () => PlayedCup.Make(TournamentType.WORLD_CUP, "INDIA", 4, overs: 50));
            World.Current.Interface.Screens.Press("HIGHEST BATTING AVERAGE");
        }),
        new("cup-result-league", "The player has won a league", static () => Open("TournamentResult", static () => PlayedCup.Make(TournamentType.PREMIER_LEAGUE, "INDORE STORM", 99, wins: true))),
        new("cup-crusade", "A tour against every side in turn", static () => Open("TournamentCrusade", static () => PlayedCup.Make(TournamentType.CRUSADE, "INDIA", 12, wins: true))),
        new("cup-crusade-look", "The player looks ahead to another opponent", static () =>
        {
            Open("TournamentCrusade", static () => PlayedCup.Make(TournamentType.CRUSADE, "AUSTRALIA", 4, wins: true));
            World.Current.Frame(0);
            var screen = World.Current.Interface;
            screen.Focus = screen.Screens.TopObject!.FindDescendant("WI")!.GetComponent<Button>();
        }),
        new("cup-crusade-won", "A tour won with a clean sweep", static () => Open("TournamentResult", static () => PlayedCup.Make(TournamentType.CRUSADE, "NEW ZEALAND", 99, wins: true))),
        new("cup-crusade-lost", "A tour ended by a defeat", static () => Open("TournamentResult", static () =>
        {
            PlayedCup.Make(TournamentType.CRUSADE, "WEST INDIES", 5, wins: true);
            PlayedCup.Lose();
        })),
    ];

    private static void Open(string page, Action make)
    {
        make();
        MenuViews.OpenMenu(page);
    }

    private static void OpenNew(TournamentType cup)
    {
        MenuViews.OpenMenu("Tournaments");
        TournamentStateManager.Enter(cup);
    }
}
