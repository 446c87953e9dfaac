namespace Sulvaret.Game;

/// <summary>The player's equipment. Until there is a store he has the gear everybody starts with.</summary>
public sealed class StoreTransactionHandler : Manager<StoreTransactionHandler>
{
    // A thousandth, as for every default item.
    private const float DefaultItem = 1.001f;

    /// <summary>By how much the equipped item of a kind multiplies a figure of play.</summary>
    public float GetIAPItemAttribute(IAPType type, IAPAttributes attribute) => DefaultItem;

    protected override void OnCreated()
    {
        // Goes with its scene.
    }
}
