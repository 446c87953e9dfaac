using Sulvaret.Engine.Interface;
using static Sulvaret.Game.AuctionManager;

namespace Sulvaret.Game;

/// <summary>
/// The player keeps up to three men of last season. What they cost is seen at once; it is paid when he goes on, so he can change
/// his mind as often as he likes.
/// </summary>
public sealed class RetentionScreen : Component, IScreen, IBackReceiver
{
    private const int MaxOfAKind = 2;

    private readonly Dictionary<int, Button> playerListButtons = [];
    private readonly List<int> playersSetToRetain = [];

    [Child("Men")]
    private readonly SceneObject men = null!;

    [Child("Kept")]
    private readonly SceneObject kept = null!;

    [Child("Men")]
    private readonly AuctionFaces faces = null!;

    private AiRetentionType aiRetentionPolicy;

    private static AuctionManager Auction => AuctionManager.Instance;

    private static GameManager Session => GameManager.Instance;

    void IScreen.OnOpened(object? argument)
    {
        Object.RequireComponent<TeamBadge>("Badge").Show(Session.GetTeamInfo(Auction.UserTeam)!);
        Object.RequireComponent<ChoiceSet>("Others").Offer(["AS LAST SEASON", "A FEW", "NOBODY"], 0);
        aiRetentionPolicy = AiRetentionType.LAST_SEASON;
        FillPlayers();
        playersSetToRetain.Clear();
        foreach (var man in Auction.getActualRetaindPlayers(Auction.UserTeam).Where(static man => WhyNot([], man) is null))
        {
            if (WhyNot(playersSetToRetain, man) is null)
            {
                playersSetToRetain.Add(man);
            }
        }
        ShowPrices();
        World.Interface.Focus = Object.RequireComponent<Button>("Btn_Next");
    }

    bool IBackReceiver.OnBackKey()
    {
        // Nothing has been paid yet: another club can be chosen.
        TournamentFactory.Instance.deleteOldTournamnet();
        Session.LoadLevelAsync(Defines.SceneID.UI_TOURNAMENT_MENU);
        return true;
    }

    protected override void OnCreated()
    {
        Object.RequireComponent<ChoiceSet>("Others").Changed += chosen => aiRetentionPolicy = (AiRetentionType)chosen;
        Object.RequireComponent<Button>("Button_Back").Clicked += () => ((IBackReceiver)this).OnBackKey();
        Object.RequireComponent<Button>("Btn_Next").Clicked += () =>
        {
            World.Interface.Screens.Close(this);
            AuctionController.Instance.Retain(playersSetToRetain, aiRetentionPolicy);
        };
        for (var i = 0; i < MAX_RETENTIONS_AVAILABE; i++)
        {
            var place = i;
            kept.Transform.Children[i].Object.RequireComponent<Button>().Clicked += () => Turn(playersSetToRetain[place]);
        }
    }

    /// <summary>Why he cannot be kept beside the others; none if he can.</summary>
    private static string? WhyNot(List<int> chosen, int player)
    {
        var man = Auction.getPlayerData(player);
        var men = chosen.ConvertAll(Auction.getPlayerData);
        return men.Count >= MAX_RETENTIONS_AVAILABE ? $"MAXIMUM {MAX_RETENTIONS_AVAILABE} PLAYERS CAN BE RETAINED."
            : man.IsOverseas && men.Count(static other => other.IsOverseas) >= MaxOfAKind ? $"MAXIMUM {MaxOfAKind} OVERSEAS PLAYERS CAN BE RETAINED."
            : man.IsUncapped && men.Count(static other => other.IsUncapped) >= MaxOfAKind ? $"MAXIMUM {MaxOfAKind} UNCAPPED PLAYERS CAN BE RETAINED."
            : null;
    }

    private void FillPlayers()
    {
        men.Clear();
        playerListButtons.Clear();
        foreach (var man in Auction.getPlayerCanRetain(Auction.UserTeam).OrderByDescending(static man => man.Rating))
        {
            var row = Layouts.MakeCopy("OwnMan", men);
            row.Write("Name", man.name.ToUpperInvariant());
            row.Write("Role", AuctionWords.ShortRoleOf(man) + (man.IsOverseas ? ", FROM ABROAD" : man.IsUncapped ? ", UNCAPPED" : ""));
            row.Write("Rating", man.Rating.ToString());
            faces.Hang(row.RequireComponent<Portrait>("Frame/Face"), man);
            row.RequireComponent<Button>().Clicked += () => Turn(man.UID);
            playerListButtons.Add(man.UID, row.RequireComponent<Button>());
        }
        faces.Take();
    }

    /// <summary>Keeps a man, or lets him go again.</summary>
    private void Turn(int player)
    {
        if (playersSetToRetain.Remove(player))
        {
            ShowPrices();
        }
        else if (WhyNot(playersSetToRetain, player) is { } reason)
        {
            World.Interface.Refuse();
            Session.showToastOnUiThread(reason);
        }
        else
        {
            playersSetToRetain.Add(player);
            ShowPrices();
        }
    }

    private void ShowPrices()
    {
        var prices = Auction.RetentionPrices(playersSetToRetain);
        for (var i = 0; i < MAX_RETENTIONS_AVAILABE; i++)
        {
            var place = kept.Transform.Children[i].Object;
            var man = i < prices.Length ? Auction.getPlayerData(playersSetToRetain[i]) : null;
            place.RequireComponent<Button>().Interactable = man is not null;
            place.Write("Name", man?.name.ToUpperInvariant() ?? "FREE");
            place.Write("Says", man is null ? "KEEP ONE MORE" : AuctionWords.ShortRoleOf(man));
            place.Write("Price", man is null ? "" : AuctionWords.Price(prices[i]));
            place.RequireComponent<Portrait>("Frame/Face").Picture = man is null ? "" : AuctionFaces.PictureOf(man);
        }
        foreach (var (id, row) in playerListButtons)
        {
            row.IsChosen = playersSetToRetain.Contains(id);
        }
        Object.Write("Money/Purse", $"{MAX_Cash - prices.Sum()}");
        Object.Write("Money/Cards", $"{CardsAfterRetention(prices.Length)}");
        Object.Write("Says", "A card buys a man of yours back, at the price that another club would pay.");
    }
}
