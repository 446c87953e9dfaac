using static Sulvaret.Game.ProductID;

namespace Sulvaret.Game;

/// <summary>The catalogue, the player's purchases and the equipped kit.</summary>
public sealed partial class StoreTransactionHandler : Manager<StoreTransactionHandler>
{
    public const string Catalogue = "Data/Economy/IAPInfo";

    private static readonly IAPType[] Kinds = [IAPType.Bats, IAPType.Balls, IAPType.Gloves, IAPType.Shoes];

    private readonly HashSet<string> owned = [];
    private readonly StoreData?[] worn = new StoreData?[(int)IAPType.Shoes + 1];

    /// <summary>Raised when something is bought or equipped.</summary>
    public event Action? Changed;

    public IReadOnlyList<StoreData> StoreDatas { get; private set; } = [];

    public StoreTransactionData StoreTransactionDataPrefs { get; private set; } = new();

    public StoreData this[ProductID product] => StoreDatas[(int)product];

    /// <summary>The product with this SKU, or null.</summary>
    public StoreData? Find(string sku) => StoreDatas.FirstOrDefault(product => product.SKU == sku);

    public bool IsOwned(StoreData product) => product.IsDefault || owned.Contains(product.SKU);

    /// <summary>Grounds in the catalogue are unlocked by level; the rest are always open.</summary>
    public static bool IsGroundOpen(int ground) => Instance.Find(Venue.All[ground].Sku) is not { } product || Instance.IsOwned(product);

    /// <summary>Gives the player a product. Tickets are paid out every time; anything else is owned permanently.</summary>
    public void ProcessProductPurchaseWithEconomy(string sku, bool bSavePrefs)
    {
        if (!StoreTransactionDataPrefs.ProductsSKU.Contains(sku))
        {
            StoreTransactionDataPrefs.ProductsSKU.Add(sku);
            if (bSavePrefs)
            {
                Save();
            }
        }
        Mark(sku);
        if (TicketsIn(Find(sku)) is > 0 and var tickets)
        {
            EconomyHandler.Instance.UpdateEconomy(EconomyHandler.EconomyType.Tickets, EconomyHandler.UpdationType.Increment, tickets, bSavePrefs: true);
        }
        Changed?.Invoke();
    }

    /// <summary>Buys a product with coins, or a coin pack with tickets. The payment and the purchase are saved together.</summary>
    /// <returns>False if the player can't afford it or already owns it.</returns>
    public bool Buy(StoreData product)
    {
        var wallet = EconomyHandler.Instance;
        var (coins, tickets) = (product.Price, product.Attributes.TicketsRequired);
        if (coins + tickets == 0 || IsOwned(product) || wallet.Coins < coins || wallet.Tickets < tickets)
        {
            return false;
        }
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Tickets, EconomyHandler.UpdationType.Decrement, tickets, bSavePrefs: false);
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Coins, EconomyHandler.UpdationType.Decrement, coins, bSavePrefs: false);
        wallet.UpdateEconomy(EconomyHandler.EconomyType.Coins, EconomyHandler.UpdationType.Increment, product.Attributes.CoinsReward, bSavePrefs: true);
        if (product.ProductType != IAPType.Coins)
        {
            ProcessProductPurchaseWithEconomy(product.SKU, bSavePrefs: true);
        }
        return true;
    }

    public void Save() => StoreTransactionData.Record.Save(StoreTransactionDataPrefs);

    protected override void OnCreated()
    {
        base.OnCreated();
        StoreDatas = DataTable.Read<StoreData>(World.Resources, Catalogue);
        StoreTransactionDataPrefs = StoreTransactionData.Record.Load() ?? StoreTransactionDataPrefs;
        foreach (var sku in StoreTransactionDataPrefs.ProductsSKU)
        {
            Mark(sku);
        }
        foreach (var kind in Kinds)
        {
            PutOn(kind);
        }
    }

    /// <summary>Owning a bundle includes its contents, and owning a product includes its discounted copy and vice versa.</summary>
    private void Mark(string sku)
    {
        const string twin = "_discount";
        var row = (ProductID)StoreDatas.ToList().FindIndex(product => product.SKU == sku);
        if (row == None || TicketsIn(StoreDatas[(int)row]) > 0)
        {
            return;
        }
        owned.Add(sku);
        owned.Add(sku.EndsWith(twin, StringComparison.Ordinal) ? sku[..^twin.Length] : sku + twin);
        ProductID[] contents = row switch
        {
            Bundle_Kit_Bag_1 or Bundle_Kit_Bag_1_Discount => [Bat14, Gloves2, Gloves5_Discount, Ball4, Shoes7],
            Bundle_Kit_Bag_2 or Bundle_Kit_Bag_2_Discount => [Bat15, Bat16_Discount, Gloves3, Gloves6_Discount, Ball4, Shoes8, Shoes9_Discount],
            Over_Both => [Over_2, Over_5],
            _ => [],
        };
        owned.UnionWith(contents.Select(product => this[product].SKU));
        if (row is Bundle_Tournament_Pack or Bundle_Tournament_Pack_Discount)
        {
            owned.UnionWith(StoreDatas.Where(static product => product.ProductType == IAPType.Tournaments).Select(static product => product.SKU));
        }
    }

    private static int TicketsIn(StoreData? product) =>
        product?.ProductType == IAPType.Tickets ? int.Parse(product.SKU.Split('_')[1], System.Globalization.CultureInfo.InvariantCulture) : 0;

    public sealed class StoreTransactionData
    {
        public static readonly SavedRecord<StoreTransactionData> Record = new(RecordScope.Player) { IsSound = static owned => owned.ProductsSKU.TrueForAll(static sku => sku is { Length: > 0 }) };

        /// <summary>Every product the player has received, in order.</summary>
        public List<string> ProductsSKU = [];
        public string KitbagSelectedBatSKU = "bat_default";
        public string KitbagSelectedBallSKU = "ball_default";
        public string KitbagSelectedGloveSKU = "gloves_default";
        public string KitbagSelectedShoeSKU = "shoes_default";
    }
}
