using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>A mode that the game advertises, on the menu's tile and on the in-house panel.</summary>
/// <param name="Advert">The number of its switch in <see cref="InhouseInterstitialAd"/>.</param>
/// <param name="Open">Opens the mode from the main menu.</param>
internal sealed record PromotedMode(int Advert, string Name, string Picture, Func<bool> IsTried, Action Open)
{
    public static readonly PromotedMode[] All =
    [
        new(1, "TOURNAMENTS", "cups", static () => MatchKind.All.Any(static kind => kind != AuctionManager.League && TournamentPrefs.Record.Exists(kind)),
            static () => World.Current.Interface.Screens.Open("Tournaments")),
        new(2, "AUCTION LEAGUE", "auction", static () => TournamentPrefs.Record.Exists(AuctionManager.League),
            static () => TournamentStateManager.Enter(Defines.TournamentType.AUCTION_PREMIER_LEAGUE)),
        new(3, "QUIZ", "quiz", static () => QuizHandler.QuizPrefs.Record.Exists(default), static () => World.Current.Interface.Screens.Open("Quiz")),
    ];

    /// <summary>True once the player has tried the mode or closed its tile.</summary>
    public bool IsDismissed => World.Current.Preferences.GetInt(Key) != 0;

    private string Key => LocalPlayers.OwnKey("PutAway_" + Picture);

    public void Dismiss() => World.Current.Preferences.SetInt(Key, 1);

    public void ShowOn(SceneObject tile)
    {
        tile.RequireComponent<Image>("Picture").Picture = "Interface/Modes/" + Picture;
        tile.Write("Name", Name);
    }
}
