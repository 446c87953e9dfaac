using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>
/// What the player reads between two bids: the pool, all squads, all purses. Each pool begins with it too, and then it leads on.
/// </summary>
public sealed class LaptopUI : Component, IScreen
{
    [Child("PlayerList")]
    private readonly PlayerList playerListPanel = null!;

    [Child("Squads")]
    private readonly SquadScreen squadScreenPanel = null!;

    [Child("Clubs")]
    private readonly AuctionSummary summary = null!;

    [Child("Tabs")]
    private readonly ChoiceSet tabs = null!;

    [Child("Own")]
    private readonly SceneObject own = null!;

    private bool leadsOn;

    private static AuctionManager Auction => AuctionManager.Instance;

    void IScreen.OnOpened(object? argument)
    {
        leadsOn = World.Interface.Screens.NameOf(this) == "AuctionPool";
        tabs.Offer(["POOL", "SQUADS", "CLUBS"], argument is int tab ? tab : 0);
        ShowTab(argument is int wished ? wished : 0);
        playerListPanel.Fill();
        ShowState();
        World.Interface.Focus = Object.RequireComponent<Button>(leadsOn ? "Btn_Next" : "Button_Back");
    }

    protected override void OnCreated()
    {
        tabs.Changed += ShowTab;
        Press("Btn_Next", () =>
        {
            World.Interface.Screens.Close(this);
            if (leadsOn)
            {
                AuctionController.Instance.Flow.Report(AuctionEnding.PoolRead);
            }
        });
        Press("Button_Back", () => World.Interface.Screens.Close(this));
        // The key that has opened it.
        Object.RequireComponent<Button>("Button_Back").Key = Key.Tab;
        Press("Btn_Season", AuctionQuestions.AskToLeave);
        Press("Btn_Skip", () =>
        {
            AuctionController.Instance.SkipPool();
            playerListPanel.Show();
            ShowState();
        });

        void Press(string button, Action action) => Object.RequireComponent<Button>(button).Clicked += action;
    }

    private void ShowTab(int tab)
    {
        playerListPanel.Object.SetActive(tab == 0);
        squadScreenPanel.Object.SetActive(tab == 1);
        summary.Object.SetActive(tab == 2);
    }

    private void ShowState()
    {
        var isSold = !Auction.getPlayersUnsoldInCurrentPool().Any();
        Object.Write("Title", Auction.getPoolName());
        Object.FindChild("Button_Back")!.SetActive(!leadsOn);
        Object.FindChild("Btn_Next")!.SetActive(leadsOn);
        Object.FindChild("Btn_Season")!.SetActive(leadsOn);
        Object.FindChild("Btn_Skip")!.SetActive(leadsOn);
        Object.RequireComponent<Button>("Btn_Skip").Interactable = !isSold;
        Object.Write("Btn_Next/Label", isSold ? "NEXT POOL" : "BEGIN");

        var club = Auction.getTeamData(Auction.UserTeam)!;
        own.RequireComponent<TeamBadge>("Badge").Show(GameManager.Instance.GetTeamInfo(Auction.UserTeam)!);
        own.Write("Purse", AuctionWords.Price(club.moneyInPurse));
        own.Write("Says", "LEFT TO SPEND");
        RoleCount.Fill(own.FindChild("Roles")!, Auction.UserTeam);
        own.Write("Places", $"{club.playersBaught.Count} OF {MIN_PLAYER_IN_TEAM}-{MAX_PLAYERS_IN_TEAM} MEN");
        own.Write("Cards", $"{club.overseasPlayers} OF {MAX_OVERSEAS_PLAYERS} FROM ABROAD, {AuctionWords.Cards(club.rtmsAvailable)}");
    }
}
