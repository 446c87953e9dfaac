using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>One row per club: its squad, cards and purse.</summary>
public sealed class AuctionSummary : Component
{
    private static AuctionManager Auction => AuctionManager.Instance;

    protected override void OnEnabled()
    {
        Object.Clear();
        foreach (var team in Auction.TeamsInTournament.OrderByDescending(static team => Auction.getWalletBalanceOfTeam(team)))
        {
            var (row, club, info) = (Layouts.MakeCopy("ClubRow", Object), Auction.getTeamData(team)!, GameManager.Instance.GetTeamInfo(team)!);
            row.RequireComponent<TeamBadge>("Badge").Show(info);
            row.Write("Name", info.m_DisplayName, team == Auction.UserTeam ? World.Interface.Styles.Color("Yellow") : null);
            RoleCount.Fill(row.FindChild("Roles")!, team);
            row.Write("Men", Counted.Of(club.playersBaught.Count, "PLAYER"));
            row.Write("Abroad", $"{club.overseasPlayers} OF {MAX_OVERSEAS_PLAYERS} OVERSEAS");
            row.Write("Cards", AuctionWords.Cards(club.rtmsAvailable));
            row.Write("Purse", AuctionWords.Money(club.moneyInPurse));
        }
    }
}
