using System.Globalization;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>What lies over the auction's hall: the man on sale and his price, the player's squad, and his paddle.</summary>
public sealed class AuctionHUD : Component, IBackReceiver, IAfterFrameStep
{
    [Child("GameView/Head")]
    private readonly SceneObject head = null!;

    [Child("GameView/Sale")]
    private readonly SceneObject strip = null!;

    [Child("GameView/Sale/CurrentBidPanel")]
    private readonly SceneObject CurrentBidPanel = null!;

    [Child("GameView/Sale/Squad")]
    private readonly SceneObject squad = null!;

    [Child("GameView/Sale/BidButton")]
    private readonly Button BidButton = null!;

    [Child("GameView/Hint")]
    private readonly SceneObject hint = null!;

    [Child("GameView/Outcome")]
    private readonly SceneObject outcome = null!;

    [Child("GameView/Intro")]
    private readonly SceneObject intro = null!;

    // Under which number it is remembered that the player knows how to bid.
    private const int Lesson = 16;

    private int introduced = -1;

    private static AuctionController Room => AuctionController.Instance;

    private static AuctionManager Auction => AuctionManager.Instance;

    private static GameManager Session => GameManager.Instance;

    /// <summary>Why the picture shows a club that has not bid.</summary>
    private static bool IsOthersCardAsked =>
        Room is { IsOutcomeTold: false, Sale: { State: >= SaleState.CardAsked, CardHolder: not -1 and var holder, Bids: [.., var buyer] } } && holder != buyer && holder != Auction.UserTeam;

    public static void Build(AuctionController room)
    {
        var display = Layouts.Build("Auction/Hud", room.Object).RequireComponent<AuctionHUD>();
        room.Changed += display.Show;
        room.Asked += AuctionQuestions.Ask;
    }

    bool IBackReceiver.OnBackKey()
    {
        World.Interface.Screens.Open("AuctionPause");
        return true;
    }

    void IAfterFrameStep.AfterFrameStep()
    {
        hint.SetActive(IsOthersCardAsked || (Setting.Hints.IsOn && !FirstOvers.HasLearned(Lesson) && Room.Sale is { Bids.Count: > 0, CanUserBid: true }));
        if (World.Input.HasPlayerLeft && !World.Interface.Screens.IsAnythingOpen)
        {
            World.Interface.Screens.Open("AuctionPause");
        }
        if (Room.Introduced != introduced)
        {
            introduced = Room.Introduced;
            ShowIntroduced();
        }
    }

    protected override void OnCreated()
    {
        BidButton.Clicked += Bid;
        Press("GameView/Intro/SkipButton_Intro", () => Room.Flow.Report(AuctionEnding.WelcomeOver));
        Press("GameView/Head/SkipButton", () => Room.SkipPlayer());
        Press("GameView/Head/SkipPoolButton", SkipPool);
        Press("GameView/Head/SkipTourButton", AuctionQuestions.AskToLeave);
        Press("GameView/Head/AuctionHubButton", () => World.Interface.Screens.Open("AuctionLaptop"));
        Press("GameView/Head/PauseButton", () => World.Interface.Screens.Open("AuctionPause"));
        Press("GameView/Head/FastButton", () =>
        {
            Room.EnableFastSpeedGamePlay(!Room.IsFast);
            Show();
        });

        void Press(string button, Action action) => Object.RequireComponent<Button>(button).Clicked += action;
    }

    private void Bid()
    {
        if (Room.Bid())
        {
            FirstOvers.Learn(Lesson);
            return;
        }
        if (Room.Sale is not { } sale)
        {
            return;
        }
        World.Interface.Refuse();
        Session.showToastOnUiThread(sale.WhyUserCannotBid switch
        {
            CannotBidReason.NoMoney => "YOU MUST KEEP ENOUGH FOR YOUR OTHER MEN.",
            CannotBidReason.Overseas => $"{MAX_OVERSEAS_PLAYERS} OVERSEAS PLAYERS IN YOUR SQUAD. YOU CANNOT BUY ANY MORE.",
            _ => "YOUR SQUAD IS FULL.",
        });
    }

    private void SkipPool()
    {
        Room.SkipPool();
        World.Interface.Screens.Open("AuctionPool");
    }

    private void Show()
    {
        var sale = Room.Sale;
        strip.SetActive(sale is not null);
        head.Write("FastButton/Words/Label", Room.IsFast ? "SLOWER" : "FASTER");
        foreach (var button in (ReadOnlySpan<string>)["SkipButton", "FastButton"])
        {
            head.RequireComponent<Button>(button).Interactable = sale is not null;
        }
        head.Write("Pool/Name", Auction.getPoolName());
        head.Write("Pool/Left", $"{Auction.getPlayersUnsoldInCurrentPool().Count()} LEFT");
        if (sale is null)
        {
            outcome.SetActive(false);
            return;
        }
        ShowMan(sale.Man);
        ShowPrice(sale);
        ShowSquad(sale);
        ShowBid(sale);
        ShowOutcome(sale);
        hint.Write("Words", IsOthersCardAsked ? $"{Session.GetTeamInfo(sale.CardHolder)!.m_DisplayName} MAY MATCH {AuctionWords.Price(sale.Price)}" : "BID WHILE THE AUCTIONEER ASKS");
    }

    private void ShowMan(PlayerInAuction man)
    {
        var info = strip.FindChild("PlayerInfoPanel")!;
        info.Write("Name", man.name.ToUpperInvariant());
        info.Write("Role", AuctionWords.RoleOf(man));
        info.Write("Country", AuctionWords.OriginOf(man));
        Rate("Batting", "BATTING", man.Batting / 3);
        Rate("Bowling", "BOWLING", man.IsBowler ? man.Bowling / 2 : 0);
        Rate("Fielding", "FIELDING", man.FieldingRating);

        void Rate(string place, string label, int rating)
        {
            info.Write($"Figures/{place}/Label", label);
            info.Write($"Figures/{place}/Value", rating > 0 ? rating.ToString(CultureInfo.InvariantCulture) : "-");
        }
    }

    private void ShowPrice(AuctionSale sale)
    {
        var club = sale.Bidder < 0 ? null : Session.GetTeamInfo(sale.Bidder);
        var isPlayers = sale.Bidder == Auction.UserTeam;
        CurrentBidPanel.Write("Caption", Room.IsOutcomeTold ? sale.State == SaleState.Gone ? "UNSOLD" : "SOLD" : club is null ? sale.State == SaleState.Called ? "ANYBODY?" : "BASE PRICE"
            : sale.State == SaleState.Called ? "GOING ONCE, GOING TWICE" : "BID");
        CurrentBidPanel.Write("Amount", AuctionWords.Price(club is null ? sale.NextBid : sale.Price));
        var field = club is null ? World.Interface.Styles.Color("Board3") : Badge.Of(club).Field;
        CurrentBidPanel.RequireComponent<Image>().Color = field;
        CurrentBidPanel.FindChild("Charge")!.SetActive(club is not null);
        CurrentBidPanel.FindChild("Bidder")!.SetActive(club is not null);
        if (club is not null)
        {
            CurrentBidPanel.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(club), field);
            CurrentBidPanel.RequireComponent<TeamBadge>("Bidder/Badge").Show(club);
            CurrentBidPanel.Write("Bidder/Name", isPlayers ? Room.IsOutcomeTold ? "YOU" : "YOU LEAD" : club.m_DisplayName);
        }
    }

    private void ShowSquad(AuctionSale sale)
    {
        var need = SquadNeed.For(sale.Man);
        squad.Write("Verdict", sale.IsOver ? "YOUR SQUAD" : need.Verdict, World.Interface.Styles.Color(need.IsNeeded && !sale.IsOver ? "Yellow" : "Mute"));
        squad.Write("Reason", need.Reason);
        RoleCount.Fill(squad.FindChild("Roles")!, Auction.UserTeam, sale.Man.category);
        var club = Auction.getTeamData(Auction.UserTeam)!;
        squad.Write("Places", $"{club.playersBaught.Count} OF {MIN_PLAYER_IN_TEAM}-{MAX_PLAYERS_IN_TEAM} MEN, {club.overseasPlayers} OF {MAX_OVERSEAS_PLAYERS} FROM ABROAD");
    }

    private void ShowBid(AuctionSale sale)
    {
        var (isLeader, isTold, isGone) = (sale.Bidder == Auction.UserTeam, Room.IsOutcomeTold, sale.State == SaleState.Gone);
        BidButton.Interactable = !sale.IsOver && sale.State != SaleState.CardAsked && !isLeader;
        BidButton.Object.Write("Word", isTold ? isGone ? "UNSOLD" : "SOLD" : isLeader ? "YOUR BID" : "BID");
        BidButton.Object.Write("Amount", isTold && isGone ? "" : AuctionWords.Price(isLeader || isTold ? sale.Price : sale.NextBid));
        BidButton.Object.Write("Purse", $"UP TO {Math.Max(0, Auction.MoneyToSpare(Auction.UserTeam, sale.Man))} OF {Auction.getWalletBalanceOfTeam(Auction.UserTeam)}");
    }

    private void ShowOutcome(AuctionSale sale)
    {
        if (outcome.IsActiveSelf == Room.IsOutcomeTold)
        {
            return;
        }
        outcome.SetActive(Room.IsOutcomeTold);
        if (!Room.IsOutcomeTold)
        {
            return;
        }
        var club = sale.State == SaleState.Gone ? null : Session.GetTeamInfo(sale.Bidder);
        var isPlayers = sale.Bidder == Auction.UserTeam;
        var field = club is null ? World.Interface.Styles.Color("Board") : Badge.Of(club).Field;
        outcome.RequireComponent<Image>().Color = field;
        outcome.FindChild("Charge")!.SetActive(club is not null);
        outcome.FindChild("Badge")!.SetActive(club is not null);
        outcome.Write("Word", club is null ? "UNSOLD" : isPlayers ? "HE IS YOURS!" : sale.State == SaleState.Matched ? "MATCHED!" : "SOLD");
        outcome.Write("Says", club is null ? "NOBODY WANTED " + sale.Man.name.ToUpperInvariant() : isPlayers ? $"{sale.Man.name.ToUpperInvariant()} PLAYS FOR YOU" : $"{sale.Man.name.ToUpperInvariant()} {(sale.State == SaleState.Matched ? "STAYS WITH" : "GOES TO")} {club.m_DisplayName}");
        outcome.Write("Amount", club is null ? "" : AuctionWords.Price(sale.Price));
        if (club is not null)
        {
            outcome.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(club), field);
            outcome.RequireComponent<TeamBadge>("Badge").Show(club);
        }
        World.Interface.Motion.Enter(outcome.RequireComponent<Element>(), new Vector2(0, 64));
        if (isPlayers)
        {
            SoundManager.Instance.PlaySpecialCrowdEffect("Six");
        }
    }

    private void ShowIntroduced()
    {
        intro.SetActive(introduced >= 0);
        head.SetActive(introduced < 0);
        if (introduced < 0)
        {
            return;
        }
        var club = Session.GetTeamInfo(introduced)!;
        var field = Badge.Of(club).Field;
        intro.RequireComponent<Image>().Color = field;
        intro.RequireComponent<BadgeFigure>("Charge").Show(Badge.Of(club), field);
        intro.RequireComponent<TeamBadge>("Badge").Show(club);
        intro.Write("Name", club.m_DisplayName);
        var kept = Auction.getRetainedPlayers(introduced).Count();
        intro.Write("Says", $"{Auction.getWalletBalanceOfTeam(introduced)} L TO SPEND, {(kept == 0 ? "NOBODY" : kept)} KEPT");
    }
}
