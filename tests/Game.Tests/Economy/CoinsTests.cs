/*
 * Checks the coin wallet: its limits, its events, purchases and the gift popup. The wallet is a
 * singleton that is looked up anew through a property, so the same name reaches the new instance
 * after a restart. Purchases and the popup depend on time, so the tests let simulated time pass
 * between presses.
 */
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game.Tests;

public class CoinsTests : GameTest
{
    private static CoinsController Wallet => CoinsController.Instance;

    [Fact]
    public void TheWalletNeverWrapsAndTellsWhatWasBought()
    {
        var told = new List<string>();
        Wallet.CoinsCounterChangeEvent += balance => told.Add($"{balance}");
        Wallet.CoinsCounterChange += (source, balance) => told.Add($"{source} {balance}");

        // Calls with false raise no event. Spending 150 of 100 coins stops at 0, and adding 1 to
        // int.MaxValue leaves it there, where plain int arithmetic would wrap to a negative
        // balance.
        Wallet.IncreaseCoins(100, ProduceSources.TaskSystem, false);
        Wallet.DecreaseCoins(150, ConsumeSources.BuyRescue, true);
        Wallet.IncreaseCoins(int.MaxValue, ProduceSources.CoinStore, false);
        Wallet.IncreaseCoins(1, ProduceSources.CoinStore, true);
        Assert.Equal(["0", "BuyRescue 0", $"{int.MaxValue}"], told);

        Restart();
        Assert.Equal(int.MaxValue, Wallet.Coins);
    }

    [Fact]
    public void APressBuysOnceAndOnlyWhatThereAreCoinsFor()
    {
        Wallet.Coins = 250;
        Assert.True(Buy());
        // The second press comes at once and is refused although 150 coins are left. Half a second
        // later it is accepted.
        Assert.False(Buy());
        Host.RunFor(0.5);
        Assert.True(Buy());
        Host.RunFor(0.5);
        // Now 50 coins face a price of 100, so the purchase fails and the coin store opens.
        Assert.False(Buy());
        Assert.Equal((50, GameState.COINS_STORE), (Wallet.Coins, State));

        static bool Buy() => Wallet.TryBuy(100, ConsumeSources.BuyLevel, static () => true);
    }

    [Fact]
    public void AGiftOfCoinsIsTakenOnce()
    {
        var canvas = World.Add(MakeCanvas());
        var popup = World.Create("Panel/CoinsAtStartPopup", canvas)!.Get<CoinsAtStartPopup>()!;
        Host.Step();
        popup.Show(25);
        // The second offer must not replace the first, which is why 25 coins are paid at the end
        // and not 30.
        popup.Show(30);
        // A press right after the popup appears is ignored. After 2 s the first press pays, and
        // the next one adds nothing.
        popup.Collect(popup.Transform);
        Assert.Equal(0, Wallet.Coins);
        Host.RunFor(2);
        popup.Collect(popup.Transform);
        popup.Collect(popup.Transform);
        Assert.Equal(25, Wallet.Coins);
        Host.RunFor(1);
        Assert.False(popup.content!.IsActive);
    }
}
