namespace Sulvaret.Game;

/// <summary>What the player has chosen in his kit bag, as his men wear it.</summary>
public static class OwnGear
{
    /// <summary>Gloves and shoes that everybody has stay in the side's colours, and so do bats.</summary>
    public static Kit On(Kit kit)
    {
        var store = StoreTransactionHandler.Instance;
        return On(kit, store.Find(store.GetKitbagSelectedItem(IAPType.Bats)), store.Find(store.GetKitbagSelectedItem(IAPType.Gloves)), store.Find(store.GetKitbagSelectedItem(IAPType.Shoes)));
    }

    public static Kit On(Kit kit, params ReadOnlySpan<StoreData?> items)
    {
        foreach (var item in items)
        {
            if (item is null or { IsDefault: false, Texture: "" })
            {
                continue;
            }
            if (item.IsDefault)
            {
                kit = item.ProductType switch
                {
                    IAPType.Bats => kit with { Bat = null },
                    IAPType.Gloves => kit with { Gloves = new Kit().Gloves },
                    IAPType.Shoes => kit with { Shoes = null },
                    _ => kit,
                };
                continue;
            }
            var colors = item.Colors;
            kit = item.ProductType switch
            {
                IAPType.Bats => kit with { Bat = new BatLook(colors[0], colors[1], colors[2]) },
                IAPType.Gloves => kit with { Gloves = colors[0] },
                IAPType.Shoes => kit with { Shoes = colors[0] },
                _ => kit,
            };
        }
        return kit;
    }
}
