namespace Sulvaret.Game;

// The kit that the player's side plays with.
public sealed partial class StoreTransactionHandler
{
    /// <summary>Equips an item. Ignored unless the player owns it.</summary>
    public void SetKitbagSelectedItem(IAPType iapType, string sku)
    {
        if (Find(sku) is not { } item || item.ProductType != iapType || !IsOwned(item))
        {
            return;
        }
        var bag = StoreTransactionDataPrefs;
        switch (iapType)
        {
            case IAPType.Bats:
                bag.KitbagSelectedBatSKU = sku;
                break;
            case IAPType.Balls:
                bag.KitbagSelectedBallSKU = sku;
                break;
            case IAPType.Gloves:
                bag.KitbagSelectedGloveSKU = sku;
                break;
            case IAPType.Shoes:
                bag.KitbagSelectedShoeSKU = sku;
                break;
            default:
                return;
        }
        PutOn(iapType);
        Save();
        Changed?.Invoke();
    }

    public string GetKitbagSelectedItem(IAPType iapType) => iapType switch
    {
        IAPType.Bats => StoreTransactionDataPrefs.KitbagSelectedBatSKU,
        IAPType.Balls => StoreTransactionDataPrefs.KitbagSelectedBallSKU,
        IAPType.Gloves => StoreTransactionDataPrefs.KitbagSelectedGloveSKU,
        IAPType.Shoes => StoreTransactionDataPrefs.KitbagSelectedShoeSKU,
        _ => "",
    };

    /// <summary>The multiplier that the equipped item of a type gives to an attribute, from 1 to 1.1.</summary>
    public float GetIAPItemAttribute(IAPType type, IAPAttributes attribute)
    {
        const float step = 0.001f;
        // A default item counts as one step.
        var value = worn[(int)type] is { IsDefault: false } item ? item.Attributes.Of(attribute) : 1;
        return Math.Clamp(1 + (value * step), 1, 1.1f);
    }

    private void PutOn(IAPType kind) => worn[(int)kind] = Find(GetKitbagSelectedItem(kind));
}
