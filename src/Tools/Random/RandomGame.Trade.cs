using Segno.Game;
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Tools;

// A player who buys much, and the check that coins are never spent for nothing.
internal sealed partial class RandomGame
{
    private static readonly GameState[] Shops =
    [
        GameState.DROP_WETER, GameState.LUCKY_BOX, GameState.HEAD_STORE, GameState.MusicialNotePanel, GameState.TOWER_PANEL1, GameState.TOWER_PANEL2,
        GameState.LEVEL_UNLOCK,
    ];

    private int coins;
    private Goods goods;
    private bool isTradeKnown;

    // Visits some shops and presses their buttons, with short pauses.
    private void GoShopping()
    {
        if (State != GameState.MENU || !PluginManager.IsPluginManagerReady) return;
        CoinsController.Instance.IncreaseCoins(random.Next(5000), ProduceSources.None, true);
        DropsWaterGameController.Instance.Increase(random.Next(80));
        for (var shops = random.Next(1, 8); shops > 0 && !IsRunning; shops--) Visit(Shops[random.Next(Shops.Length)]);
    }

    private void Visit(GameState shop)
    {
        report.Note($"goes shopping in {shop}");
        GameController.Instance.ChangeState(shop);
        Pass(1);
        for (var presses = random.Next(60); presses > 0 && State != GameState.MENU && !IsRunning; presses--)
        {
            // Excludes back buttons, because pressing them leaves the shop.
            var offers = FindControls().FindAll(static control => control.Get<BackButton>() == null);
            if (offers.Count == 0) PressControl(1);
            else Press(offers[random.Next(offers.Count)], random.Next(12));
            Pass(random.NextSingle());
        }
    }

    // Reports a fault if the player pays coins and receives nothing in the same frame. An interruption could then lose the purchase.
    private void WatchTrade()
    {
        if (!PluginManager.IsPluginManagerReady || EnergyController.Instance is null)
        {
            isTradeKnown = false;
            return;
        }

        var (coinsBefore, goodsBefore) = (coins, goods);
        (coins, goods) = (CoinsController.Instance.Coins, Goods.Take());
        if (isTradeKnown && coins < coinsBefore)
        {
            report.NotePurchase(State);
            if (!goods.HasMoreThan(goodsBefore)) Report($"Coins went and nothing came in {State}: {coinsBefore - coins}");
        }

        isTradeKnown = true;
    }
}
