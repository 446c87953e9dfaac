namespace Sulvaret.Game;

/// <summary>Applies the items equipped in the kit bag to the player's team.</summary>
public static class OwnGear
{
    /// <summary>The default bat, gloves and shoes leave the team's kit unchanged.</summary>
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
            kit = item.ProductType switch
            {
                IAPType.Bats => kit with { Bat = item.IsDefault ? null : new BatLook(item.Colors[0], item.Colors[1], item.Colors[2]) },
                IAPType.Gloves => kit with { Gloves = item.IsDefault ? new Kit().Gloves : item.Colors[0] },
                IAPType.Shoes => kit with { Shoes = item.IsDefault ? null : item.Colors[0] },
                _ => kit,
            };
        }
        return kit;
    }
}
