/*
 * Lists states of the auction as views, each with an action that drives the running game to that
 * state. The common start is Begin, which uses Enter to start an auction for one club, load the
 * scene and get past retention. After that an action presses buttons by name, or lets WatchUntil
 * run frames until a condition holds. The actions work on the current world and its shared
 * managers, so their steps depend on their order.
 */
namespace Sulvaret.Game;

/// <summary>Views of the auction's screens.</summary>
internal static class AuctionViews
{
    private const int Club = 18;

    /// <summary>
    /// Each read builds new views, and nothing in the auction runs until a view's action is called.
    /// </summary>
    public static IEnumerable<View> All =>
    [
        new("auction-retention", "The club retains its players", static () => Enter(isRetained: false)),
        new("auction-intro", "The clubs are introduced", static () => Enter()),
        new("auction-pool", "The first pool", static () => Begin(isWatching: false)),
        new("auction-pool-skipped", "The first pool, skipped", static () =>
        {
            // Stopping before Btn_Next is pressed keeps the screen that has Btn_Skip in front.
            Begin(isWatching: false);
            Screens.Press("Btn_Skip");
            Screens.Press("SKIP POOL");
        }),
        new("auction-sale", "A player is announced", static () => Begin()),
        new("auction-bid", "The player holds the highest bid", static () =>
        {
            Begin();
            WatchUntil(static () => Room.Bid());
        }),
        new("auction-last-call", "The hammer is about to fall", static () =>
        {
            Begin();
            // A bidder of -1 means that nobody has bid, so the last call for an unwanted player
            // doesn't end the watch.
            WatchUntil(static () => Room.Sale is { State: SaleState.Called, Bidder: not -1 });
        }),
        new("auction-over-budget", "The player can't afford the next bid", static () =>
        {
            Begin(isWatching: false);
            var auction = AuctionManager.Instance;
            // Spends 13 times 450, which is 5850, of the club's money before the first player
            // comes up. ToList completes the choice before a sale changes soldTo, which the filter
            // reads.
            foreach (var man in auction.Players.Where(static man => man is { pool: > 0, soldTo: -1, category: AuctionManager.Player_Category.BATSMAN }).TakeLast(13).ToList())
            {
                auction.setPlayerSold(man.UID, Club, 450, AuctionManager.SOLD_TYPE.NORMAL);
            }
            Screens.Press("Btn_Next");
        }),
        new("auction-won", "The player wins the bidding", static () => Win()),
        new("auction-sold", "Another club wins the bidding", static () =>
        {
            Begin();
            WatchUntil(static () => Room.IsOutcomeTold);
        }),
        new("auction-unsold", "Nobody has bid", static () =>
        {
            Begin();
            WatchUntil(static () => Room is { IsOutcomeTold: true, Sale.State: SaleState.Gone });
        }),
        new("auction-card", "The player can use a right to match", static () =>
        {
            // The club lets its retained players go here, so that they can come up for sale and be
            // matched.
            Begin(isKeeping: false);
            WatchUntil(static () => Room.isUserRtm);
        }),
        new("auction-rival-card", "Another club can use a right to match", static () =>
        {
            Begin();
            WatchUntil(static () => Room.Sale is { State: SaleState.CardAsked });
        }),
        .. from tab in new[] { 0, 1, 2 }
           select new View("auction-laptop-" + tab, "The auction's lists: " + tab, () =>
           {
               Skip(40);
               Screens.Open("AuctionLaptop", tab);
           }),
        new("auction-pause", "The auction's pause menu", static () =>
        {
            Begin();
            Screens.Open("AuctionPause");
        }),
        new("auction-leave", "The prompt to skip to the season", static () =>
        {
            Begin();
            Room.Hall.Object.World.Frame(0);
            AuctionQuestions.AskToLeave();
        }),
        new("auction-round", "The end of the regular pools", SkipRound),
        new("auction-unsold-round", "A club bids for a player whom nobody wanted at first", static () =>
        {
            SkipRound();
            Screens.Press("OFFER THEM AGAIN");
            WatchUntil(static () => Room.Sale is { Bids.Count: > 0 });
        }),
        new("auction-team-news", "The hub announces an injury", static () =>
        {
            BoughtLeague.Enter();
            // The injury has to exist before the hub is loaded, so that the hub can announce it on
            // opening.
            BoughtLeague.Injure(GameManager.Instance.GetTeamInfo(BoughtLeague.Club)!, 1);
            GameManager.Instance.LoadLevelAsync(Defines.SceneID.UI_TOURNAMENT_MENU);
            ScriptedMatch.AwaitLoad();
        }),
        new("auction-squads", "The auction is over", static () =>
        {
            Begin();
            Room.SkipToTournament();
        }),
    ];

    private static AuctionController Room => AuctionController.Instance;

    private static Sulvaret.Engine.Interface.ScreenStack Screens => World.Current.Interface.Screens;

    private static void Enter(bool isRetained = true, bool isKeeping = true)
    {
        AuctionManager.Instance.Begin(Club);
        GameManager.Instance.LoadLevelAsync(Defines.SceneID.AUCTION_SCENE);
        ScriptedMatch.AwaitLoad();
        if (!isRetained)
        {
            return;
        }
        // Finds the button anew after each click and stops once it can't be pressed. The loop
        // relies on the clicks bringing that about.
        while (!isKeeping && Screens.TopObject!.FindDescendant("Place1")!.RequireComponent<Sulvaret.Engine.Interface.Button>() is { Interactable: true } kept)
        {
            kept.Click();
        }
        Screens.Press("Btn_Next");
    }

    private static void Begin(bool isWatching = true, bool isKeeping = true)
    {
        Enter(isKeeping: isKeeping);
        Room.Flow.Report(AuctionEnding.WelcomeOver);
        if (isWatching)
        {
            Screens.Press("Btn_Next");
        }
    }

    private static void SkipRound()
    {
        Begin();
        // Stops the auctioneer, who is presenting a player.
        Room.SkipPool();
        // Finishes the remaining sales without showing them. GoOn comes after OfferNext has
        // returned null, when the round has nobody left to offer.
        while (AuctionManager.Instance.OfferNext() is { } sale)
        {
            sale.Finish();
        }
        Room.GoOn();
    }

    private static void Skip(int sales)
    {
        Begin();
        for (var i = 0; i < sales; i++)
        {
            // Set before each offer so that the computer buys for the player's club too. OfferNext
            // must still have somebody to offer every time, as a null would throw here.
            AuctionManager.Instance.IsAutoBuying = true;
            AuctionManager.Instance.OfferNext()!.Finish();
        }
    }

    private static void Win()
    {
        Begin();
        // The condition also acts: it bids before every frame. If another club wins, the watch
        // goes on with the next player, until an outcome is told with this club as the bidder.
        WatchUntil(static () =>
        {
            Room.Bid();
            return Room.IsOutcomeTold && Room.Sale!.Bidder == Club;
        });
    }

    private static void WatchUntil(Func<bool> isThere)
    {
        // The test comes before the frame, so no frame runs if the condition already holds.
        // Nothing limits the number of frames, so a caller must choose a condition that comes
        // true. Pool screens on the way are dismissed, or the auction would wait there.
        while (!isThere())
        {
            if (Screens.Top is { Name: "AuctionPool" })
            {
                Screens.Press("Btn_Next");
            }
            World.Current.Frame(ScriptedMatch.FrameTime);
        }
    }
}
