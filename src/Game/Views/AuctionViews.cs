namespace Sulvaret.Game;

/// <summary>The auction as the player finds it.</summary>
internal static class AuctionViews
{
    private const int Club = 18;

    public static IEnumerable<View> All =>
    [
        new("auction-retention", "Whom does the player's club keep?", static () => Enter(isRetained: false)),
        new("auction-intro", "The clubs are presented", static () => Enter()),
        new("auction-pool", "The first pool", static () => Begin(isWatching: false)),
        new("auction-sale", "A man is on sale", static () => Begin()),
    ];

    private static AuctionController Room => AuctionController.Instance;

    private static void Enter(bool isRetained = true)
    {
        AuctionManager.Instance.Begin(Club);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.AUCTION_SCENE);
        ScriptedMatch.AwaitLoad();
        if (isRetained)
        {
            World.Current.Interface.Screens.Press("Btn_Next");
        }
    }

    private static void Begin(bool isWatching = true)
    {
        Enter();
        Room.Flow.Report(AuctionEnding.WelcomeOver);
        if (isWatching)
        {
            World.Current.Interface.Screens.Press("Btn_Next");
        }
    }
}
