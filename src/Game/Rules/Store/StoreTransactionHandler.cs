namespace Sulvaret.Game;

/// <summary>What the player owns. All equipment still plays like the gear that everybody starts with.</summary>
public sealed class StoreTransactionHandler : Manager<StoreTransactionHandler>
{
    // A thousandth, as for every default item.
    private const float DefaultItem = 1.001f;

    private static readonly Dictionary<string, int> TicketPacks = new()
    {
        ["tickets_5"] = 5,
        ["tickets_10"] = 10,
        ["tickets_50"] = 50,
        ["tickets_100"] = 100,
    };

    public StoreTransactionData StoreTransactionDataPrefs { get; private set; } = new();

    /// <summary>By how much the equipped item of a kind multiplies a figure of play.</summary>
    public float GetIAPItemAttribute(IAPType type, IAPAttributes attribute) => DefaultItem;

    /// <summary>Gives the player a product. Tickets are paid out each time, everything else is owned once and for all.</summary>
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
        if (TicketPacks.TryGetValue(sku, out var tickets))
        {
            EconomyHandler.Instance.UpdateEconomy(EconomyHandler.EconomyType.Tickets, EconomyHandler.UpdationType.Increment, tickets, bSavePrefs: true);
        }
    }

    public void Save() => StoreTransactionData.Record.Save(StoreTransactionDataPrefs);

    protected override void OnCreated()
    {
        base.OnCreated();
        StoreTransactionDataPrefs = StoreTransactionData.Record.Load() ?? StoreTransactionDataPrefs;
    }

    public sealed class StoreTransactionData
    {
        public static readonly SavedRecord<StoreTransactionData> Record = new(RecordScope.Player) { IsSound = static owned => !owned.ProductsSKU.Contains(null!) };

        /// <summary>Every product that the player was given, in order.</summary>
        public List<string> ProductsSKU = [];
    }
}
