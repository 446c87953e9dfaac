using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>Presents something to play that the player has not tried, with a picture of it. Gone when he has tried all.</summary>
public sealed class GamePromotion : Component
{
    private static readonly Tile[] Tiles =
    [
        new("CUPS AND LEAGUES", "cups", "Inhouse_Ad_1", static () => MatchKind.All.Any(static kind => kind != AuctionManager.League && TournamentPrefs.Record.Exists(kind)),
            static () => World.Current.Interface.Screens.Open("Tournaments")),
        new("AUCTION LEAGUE", "auction", "Inhouse_Ad_2", static () => TournamentPrefs.Record.Exists(AuctionManager.League),
            static () => TournamentStateManager.Enter(Defines.TournamentType.AUCTION_PREMIER_LEAGUE)),
        new("QUIZ", "quiz", "Inhouse_Ad_3", static () => QuizHandler.QuizPrefs.Record.Exists(default), static () => World.Current.Interface.Screens.Open("Quiz")),
    ];

    [Child("Tile/Picture")]
    private readonly Image picture = null!;

    [Child("Tile/Name")]
    private readonly Text title = null!;

    [Child("Btn_Close")]
    private readonly Button closeButton = null!;

    private Tile? shown;
    /// <summary>Whoever closes one does not want the next one at once, but perhaps after his match.</summary>
    private bool isClosed;

    public void Show()
    {
        // A season's record goes when the next one is set up, and he has still played it.
        foreach (var tile in Tiles.Where(static tile => !tile.IsPutAway && tile.IsTried()))
        {
            tile.PutAway();
        }
        shown = isClosed ? null : Array.Find(Tiles, static tile => !tile.IsPutAway && FirebaseRemoteConfigHandler.Instance.IsOn(tile.Switch));
        Object.SetActive(shown is not null);
        if (shown is not null)
        {
            (picture.Picture, title.Value) = ("Interface/Modes/" + shown.Picture, shown.Name);
        }
    }

    protected override void OnCreated()
    {
        Object.RequireComponent<Button>("Tile").Clicked += () => shown!.Open();
        closeButton.Clicked += () =>
        {
            shown!.PutAway();
            isClosed = true;
            Show();
        };
    }

    /// <param name="Switch">The value from outside that turns it off.</param>
    private sealed record Tile(string Name, string Picture, string Switch, Func<bool> IsTried, Action Open)
    {
        /// <summary>He knows it, or does not want to be told again.</summary>
        public bool IsPutAway => World.Current.Preferences.GetInt(Key) != 0;

        private string Key => LocalPlayers.OwnKey("PutAway_" + Picture);

        public void PutAway() => World.Current.Preferences.SetInt(Key, 1);
    }
}
