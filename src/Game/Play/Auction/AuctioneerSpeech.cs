using Sulvaret.Engine.Random;

namespace Sulvaret.Game;

/// <summary>What the auctioneer says, put together from short clips. Which one of several is chance of its own, so it never changes a sale.</summary>
internal sealed class AuctioneerSpeech
{
    // Of these amounts there is a second clip.
    private static readonly HashSet<int> SoundNumsWithL =
    [
        20, 50, 80, 90, 100, 150, 200, 250, 300, 350, 400, 450, 500, 600, 650, 850, 900, 1000, 1100, 1200, 1250, 1300, 1350, 1400, 1500, 1600,
        1650, 1700, 1750, 1850, 1950, 2000, 2050, 2150,
    ];

    private static readonly string[] Roles = ["_bat", "_ar", "_wk", "_fast", "_spin"];

    private readonly RandomSource chance = new(1);
    private bool isFirstBidAwaited;

    public void Welcome()
    {
        isFirstBidAwaited = true;
        Say("DODO_welcome");
    }

    public void Present(AuctionSale sale)
    {
        if (isFirstBidAwaited)
        {
            Say("firstplayer");
        }
        else
        {
            Say(Introduction(sale.Man), Any("ask_bid_", 2), Amount(sale.NextBid));
        }
    }

    /// <param name="isHurried">One clip must do.</param>
    public void Bid(AuctionSale sale, bool isHurried)
    {
        isFirstBidAwaited = false;
        var before = sale.Bids.Count - 1;
        var club = ClubLine(sale.Bids[..before], sale.Bidder);
        if (before == 0)
        {
            Say(club);
        }
        else if (isHurried || chance.Chance(0.5f))
        {
            Say(Amount(sale.Price));
        }
        else
        {
            Say(Amount(sale.Price), club);
        }
    }

    public void AskForMore(AuctionSale sale) => Say(sale.Bidder == -1 ? Any("any_unsold_", 2) : Any("any_sold_", 3));

    public void OfferCard() => Say(Any("RTM_offer_", 3));

    public void TellOutcome(AuctionSale sale)
    {
        switch (sale.State)
        {
            case SaleState.Gone:
                Say(Any("unsold_", 4));
                break;
            case SaleState.Matched when chance.Range(1, 4) is var line and not 2:
                Say($"RTM_acc_{line}_T", Club(sale.Bidder));
                break;
            case SaleState.Matched:
                Say("RTM_acc_2_P");
                break;
            default:
                // Whoever could have kept him has let him go.
                Say(sale.CardHolder == -1 || sale.CardHolder == sale.Bidder ? Any("soldto_", 4) : Any("RTM_rej_", 3), Club(sale.Bidder));
                break;
        }
    }

    public void StopSpeaking() => CommentaryManager.Instance.StopSound();

    private static void Say(params ReadOnlySpan<string> lines)
    {
        var files = new string[lines.Length];
        for (var i = 0; i < lines.Length; i++)
        {
            files[i] = "auc_" + lines[i];
        }
        CommentaryManager.Instance.playAudiosInSequence(files);
    }

    private static string Introduction(AuctionManager.PlayerInAuction man) =>
        (man is { IsOverseas: false, IsUncapped: true } ? "UC" : Club(man.Nationality)) + Roles[(int)man.category];

    private static string Club(int team) => GameManager.Instance.GetTeamInfo(team)!.m_Abbreviation;

    private string Any(string line, int count) => line + chance.Range(1, count + 1);

    private string Amount(int amount) => amount + (SoundNumsWithL.Contains(amount) && chance.Chance(0.5f) ? "L" : "");

    /// <param name="before">The bids before this one.</param>
    private string ClubLine(List<int> before, int team)
    {
        var isOther = chance.Chance(0.5f);
        var bidsAgo = before.LastIndexOf(team) is >= 0 and var last ? before.Count - last : 0;
        var line = bidsAgo switch
        {
            0 when isOther => chance.Chance(0.5f) ? "WC_" : "income_",
            2 when isOther => "rep_bid_",
            3 or >= 9 when isOther => "raise_",
            _ => chance.Chance(0.5f) ? "bid_" : "say_",
        };
        return line + Club(team);
    }
}
