using Sulvaret.Engine.Storage;

namespace Sulvaret.Game.Tests.Store;

public sealed class StoreTests
{
    [Fact]
    public void Kit_is_paid_for_once_can_be_equipped_when_owned_and_survives_a_restart()
    {
        var storage = new MemoryFileStore();
        using (var world = GameBench.Make(storage))
        {
            using var entered = world.Enter();
            var (store, wallet) = (StoreTransactionHandler.Instance, EconomyHandler.Instance);
            var bat = store[ProductID.Bat15];
            Assert.Equal(1.001f, store.GetIAPItemAttribute(IAPType.Bats, IAPAttributes.ShotPower));

            wallet.Coins = bat.Price - 1;
            Assert.False(store.Buy(bat));
            store.SetKitbagSelectedItem(IAPType.Bats, bat.SKU);
            Assert.Equal("bat_default", store.GetKitbagSelectedItem(IAPType.Bats));

            wallet.Coins = bat.Price * 2;
            Assert.True(store.Buy(bat));
            Assert.False(store.Buy(bat));
            Assert.Equal(bat.Price, wallet.Coins);
            store.SetKitbagSelectedItem(IAPType.Bats, bat.SKU);
        }
        using var next = GameBench.Make(storage);
        using var again = next.Enter();
        Assert.Equal(1.1f, StoreTransactionHandler.Instance.GetIAPItemAttribute(IAPType.Bats, IAPAttributes.ShotPower));
    }

    [Fact]
    public void Tickets_buy_coins_and_a_bundle_includes_its_contents()
    {
        using var world = GameBench.Make();
        using var entered = world.Enter();
        var (store, wallet) = (StoreTransactionHandler.Instance, EconomyHandler.Instance);
        wallet.Tickets = 5;
        Assert.True(store.Buy(store[ProductID.Coins_15000]));
        Assert.False(store.Buy(store[ProductID.Coins_2400]));
        Assert.Equal((0, 800), (wallet.Tickets, wallet.Coins));

        store.ProcessProductPurchaseWithEconomy(store[ProductID.Bundle_Kit_Bag_1].SKU, bSavePrefs: true);
        Assert.True(store.IsOwned(store[ProductID.Bat14]));
        Assert.False(store.IsOwned(store[ProductID.Bat13]));
    }
}
