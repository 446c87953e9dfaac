using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>The decisions between two sales. The answer that has the focus loses nothing.</summary>
internal static class AuctionQuestions
{
    private const string ToSeason = "TO THE SEASON";
    private const string BuyForMe = "BUY FOR ME";
    private const string BidOn = "BID ON";
    private const string Again = "OFFER THEM AGAIN";

    private static AuctionController Room => AuctionController.Instance;

    private static AuctionManager Auction => AuctionManager.Instance;

    private static int Men => Auction.getPlayerBaughtCount(Auction.UserTeam);

    private static bool IsComplete => Auction.hasTeamMetMinimumRequirements(Auction.UserTeam);

    public static void Ask(AuctionQuestion question)
    {
        switch (question)
        {
            case AuctionQuestion.SquadShort or AuctionQuestion.SquadStillShort:
                Show("WHO IS MISSING?", $"YOU HAVE {Men} MEN, BUT YOU LACK {Gaps()}.", BuyForMe, BidOn);
                break;
            case AuctionQuestion.SquadFull:
                Show("YOUR SQUAD IS FULL", $"YOU HAVE {Men} MEN. THE OTHERS GO ON BUYING.", "WATCH ON", ToSeason);
                break;
            case AuctionQuestion.RoundOver:
                AskAfterRound();
                break;
        }
    }

    /// <summary>From the hall, in the middle of anything.</summary>
    public static void AskToLeave()
    {
        Room.SetGamePaused(true);
        DialogManager.Instance.ShowDialog(
            "TO THE SEASON", IsComplete ? $"YOU HAVE {Men} MEN. ALL OTHERS ARE SOLD WITHOUT YOU." : $"YOU HAVE {Men} MEN AND NEED {MIN_PLAYER_IN_TEAM}. THE COMPUTER BUYS THE OTHERS FOR YOU.",
            static answer =>
            {
                Room.SetGamePaused(World.Current.Interface.Screens.IsPlayStopped);
                if (answer == ToSeason)
                {
                    Room.SkipToTournament();
                }
            },
            hasCloseButton: true, hideOnOptionSelected: true, ToSeason, "STAY");
    }

    public static void AskToRestart() => DialogManager.Instance.ShowDialog(
        "RESTART AUCTION", $"ALL SALES ARE LOST, AND YOU BEGIN WITH {MAX_Cash} L AND NO MEN.",
        static answer =>
        {
            if (answer == "RESTART")
            {
                Auction.Begin(Auction.UserTeam);
                GameManager.Instance.LoadLevelAsync(Defines.SceneID.AUCTION_SCENE);
            }
        },
        hasCloseButton: true, hideOnOptionSelected: true, "RESTART", "STAY");

    private static void AskAfterRound()
    {
        var left = Auction.Players.Count(static man => man.soldTo == -1);
        var says = IsComplete ? $"YOU HAVE {Men} MEN. {left} ARE LEFT WHOM NOBODY WANTED." : $"YOU STILL LACK {Gaps()}. {left} MEN ARE LEFT WHOM NOBODY WANTED.";
        Show("ALL POOLS ARE SOLD", says, Again, IsComplete ? ToSeason : BuyForMe);
    }

    private static void Show(string title, string says, params string[] answers) =>
        DialogManager.Instance.ShowDialog(title, says, Answer, hasCloseButton: false, hideOnOptionSelected: true, answers);

    private static void Answer(string answer)
    {
        switch (answer)
        {
            case ToSeason or BuyForMe:
                Room.SkipToTournament();
                break;
            case Again:
                Room.HoldUnsoldRound();
                break;
            default:
                Room.GoOn();
                break;
        }
    }

    /// <summary>"A KEEPER AND 2 BOWLERS", or how many men where that is more.</summary>
    private static string Gaps()
    {
        var gaps = Auction.GapsOf(Auction.UserTeam);
        var bowlers = Math.Max(gaps.Bowlers, gaps.HomeBowlers);
        var lacks = new List<string>();
        if (gaps.Keepers > 0)
        {
            lacks.Add("A KEEPER");
        }
        if (bowlers > 0)
        {
            lacks.Add(bowlers == 1 ? "A BOWLER" : $"{bowlers} BOWLERS");
        }
        var roles = string.Join(" AND ", lacks);
        return gaps.Men <= (gaps.Keepers + bowlers) ? roles
            : (gaps.Men == 1 ? "ONE MAN" : $"{gaps.Men} MEN") + (roles.Length > 0 ? $", AMONG THEM {roles}" : "");
    }
}
