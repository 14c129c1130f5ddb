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

        Wallet.IncreaseCoins(100, ProduceSources.TaskSystem, false);
        Wallet.DecreaseCoins(150, ConsumeSources.BuyRescue, true);
        Wallet.IncreaseCoins(int.MaxValue, ProduceSources.CoinStore, false);
        Wallet.IncreaseCoins(1, ProduceSources.CoinStore, true);
        Assert.Equal(["0", "BuyRescue 0", $"{int.MaxValue}"], told);

        Restart();
        Assert.Equal(int.MaxValue, Wallet.Coins);
    }
}
