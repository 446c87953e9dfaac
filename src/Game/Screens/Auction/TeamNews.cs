using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>Announces the auction league's injuries and returns before the next match.</summary>
internal static class TeamNews
{
    private const string PickEleven = "PLAYING ELEVEN";

    private static readonly string[] Injuries = ["A HAMSTRING STRAIN", "A SIDE STRAIN", "A SPRAINED ANKLE", "A BRUISED FINGER"];

    private static AuctionManager Auction => AuctionManager.Instance;

    /// <summary>Does nothing in another cup, or if there is no news.</summary>
    public static void Show()
    {
        if (TournamentFactory.Instance.Kind != League)
        {
            return;
        }
        var injured = Auction.getInuredList().Where(static injury => !injury.isReported).ToList();
        List<string> news = [];
        if (injured is [var only])
        {
            news.Add($"{NameOf(only.playerId)} IS OUT FOR {(only.InjuredMatches == 1 ? "1 MATCH" : $"{only.InjuredMatches} MATCHES")} WITH {Injuries[only.reason]}.");
        }
        else if (injured.Count > 1)
        {
            news.Add($"{Subject([.. injured.Select(static injury => injury.playerId)])} INJURED.");
        }
        if (Auction.Recovered.Count > 0)
        {
            news.Add($"{Subject(Auction.Recovered)} FIT AGAIN.");
        }
        else if (injured is [{ standIns: [var standIn] }] && Auction.UserEleven.Eleven.Any(player => player.ID == standIn))
        {
            news.Add($"{NameOf(standIn)} COMES IN.");
        }
        if (news.Count > 0)
        {
            DialogManager.Instance.ShowDialog("TEAM NEWS", string.Join(' ', news), Answer, hasCloseButton: true, hideOnOptionSelected: true, PickEleven, "CONTINUE");
        }
    }

    private static void Answer(string answer)
    {
        Auction.MarkInjuriesReported();
        if (answer == PickEleven)
        {
            World.Current.Interface.Screens.Open("PlayingEleven", TournamentFactory.Instance.getNextMatch());
        }
    }

    /// <summary>"A IS", or "A, B AND C ARE".</summary>
    private static string Subject(IReadOnlyList<int> players) =>
        AuctionWords.List([.. players.Select(NameOf)]) + (players.Count == 1 ? " IS" : " ARE");

    private static string NameOf(int player) => Auction.getPlayerData(player).name.ToUpperInvariant();
}
