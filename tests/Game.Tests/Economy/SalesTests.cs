/*
 * Puts a table of sales through two shared tests and adds two separate tests for boxes and for
 * help bought during a run. The first shared test checks the price and the refusals; the second
 * restarts the game after power cuts and compares coins with goods. Each row brings its own way to
 * buy, to count the goods and, where possible, to sell them out. The rows reach the controllers
 * through properties that read Instance at every call, so no controller is held across a restart.
 */
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game.Tests;

/// <summary>Tests that a purchase delivers the goods before it takes the price. If there is nothing to deliver, it costs nothing.</summary>
public class SalesTests : StoryTest
{
    private static readonly Dictionary<string, Sale> sales = new()
    {
        ["Drops"] = new(30, static () => Drops.Buy(), static () => Drops.CurrentSpecialGemsCount, static () => Drops.Increase(100)),
        ["Tickets"] = new(300, static () => Tower.BuyTickets(TowerName.Samurai),
            static () => Tower.GetTicketCount(TowerName.Samurai), static () => Tower.SetTicketCount(TowerName.Samurai, 3)),
        ["Song"] = new(1000, static () => Songs.Buy(Intro, 1000), static () => Songs.GetUnlockedLevels().Count, static () => Songs.UnlockLevel(Intro)),
        ["Skin"] = new(450, static () => SkinShopController.Instance.BuyHead(LineCustomizationNames.Headphones), static () => Skins.UnlockedHeads.Count, null),
        ["Path"] = new(150, static () => Help.BuyHint(), static () => Help.IsHintPaidHere ? 1 : 0, BoughtOnce),
        ["Path after a run"] = new(200, static () => Help.BuyEndHint(), static () => Hearts.Hearts, null),
        ["Revives for a level"] = new(150, static () => Help.BuyRescues(), static () => Help.HasLevelRescues ? 1 : 0, BoughtOnce),
        ["Revive"] = new(150, static () => RescueOffer.Instance.PayWithCoins(), static () => Hearts.IsRunPaid ? 1 : 0, BoughtOnce),
        ["Notes"] = new(100, static () => Notes.Buy(new(0, 4, MusicShopItem.Notes, 5, 100)), static () => Notes.GetNotes(), null),
    };

    /// <summary>
    /// Hands out only the names, which the test runner can list as separate cases. The tests look
    /// up the sale itself, because its delegates cannot be serialized.
    /// </summary>
    public static TheoryData<string> Names => [.. sales.Keys];

    private static DropsWaterGameController Drops => DropsWaterGameController.Instance;

    private static TowerController Tower => TowerController.Instance;

    private static LevelUnlockController Songs => LevelUnlockController.Instance;

    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    private static LevelStartHintRescueModel Help => LevelStartHintRescueModel.Instance;

    private static LineCustomizationController Skins => LineCustomizationController.Instance!;

    private static HeartsController Hearts => HeartsController.Instance;

    private static LevelBase Intro => LevelsController.INSTANCE.Level(LevelInAppName.Intro)!;

    [Theory]
    [MemberData(nameof(Names))]
    public void NothingIsTakenWithoutGiving(string name)
    {
        var sale = sales[name];
        StartWithEvents();
        // Three tickets are the sold-out state of the Tickets row, so the test starts with none to
        // leave room for a delivery.
        Tower.SetTicketCount(TowerName.Samurai, 0);
        var wallet = CoinsController.Instance;
        // One coin too few must be refused.
        wallet.Coins = sale.Price - 1;
        Assert.False(sale.Buy());
        // Three prices leave two after the purchase, so the refusal at the end cannot come from a
        // lack of coins. For Drops that is 90 coins before and 60 after.
        wallet.Coins = 3 * sale.Price;
        var before = sale.Count();
        Assert.True(sale.Buy());
        Assert.Equal(2 * sale.Price, wallet.Coins);
        Assert.True(sale.Count() > before);

        // Nothing is left to sell, so the purchase must fail and cost nothing.
        if (sale.SellOut is null) return;
        Host.RunFor(1);
        sale.SellOut();
        Assert.False(sale.Buy());
        Assert.Equal(2 * sale.Price, wallet.Coins);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void APowerCutTakesNoPriceWithoutItsGoods(string name)
    {
        var sale = sales[name];
        StartWithEvents();
        Tower.SetTicketCount(TowerName.Samurai, 0);
        // With exactly one price in the wallet, the balance after a restart tells whether the
        // purchase was stored: 0 means yes, the full price means no.
        CoinsController.Instance.Coins = sale.Price;
        Host.RunFor(1);
        var before = sale.Count();
        Assert.True(sale.Buy());
        // Cuts the power 0, 1 and 2 frames after the purchase: both before and after the game has stored it.
        foreach (var frames in (int[])[0, 1, 2])
        {
            Host.Step(frames);
            RestartAfterPowerCut();
            StartInMenu();
            // Both sides must agree: either the coins are gone and the goods are there, or neither
            // has changed.
            Assert.Equal(CoinsController.Instance.Coins == 0, sale.Count() > before);
            // If the cut undid the purchase, it is made again, so that the next round has one to
            // interrupt. Once a purchase has survived, the later rounds check that it stays.
            if (CoinsController.Instance.Coins > 0) Assert.True(sale.Buy());
        }
    }

    [Fact]
    public void BoxesAreThePlayersWithAllThatIsInThemWhenTheCoinsGo()
    {
        StartInMenu();
        var wallet = CoinsController.Instance;
        wallet.Coins = 499;
        Assert.Empty(LuckyBoxLotteryManager.Instance.BuyBoxes(5));
        wallet.Coins = 500;
        var drawn = LuckyBoxLotteryManager.Instance.BuyBoxes(5);
        // The five boxes take all 500 coins, so whatever the wallet holds now came out of them. If
        // two boxes held 20 and 30 coins, the wallet must already show 50.
        Assert.Equal((5, drawn.Where(static reward => reward.reward == LuckyBoxController.Reward.COINS).Sum(static reward => reward.currentRewardValue)),
            (drawn.Count, wallet.Coins));
    }

    [Fact]
    public void SpendingForHelpInARunDeliversIt()
    {
        StartWithEvents();
        CoinsController.Instance.Coins = 500;
        // Here the source given to the wallet decides what is delivered, without a call to a buy
        // method. The three amounts, 150, 150 and 200, use up the 500 coins exactly.
        CoinsController.Instance.DecreaseCoins(150, ConsumeSources.BuyRescue, true);
        Assert.True(Help.HasLevelRescues);
        CoinsController.Instance.DecreaseCoins(150, ConsumeSources.BuyHint, true);
        Assert.True(Help.IsHintPaidHere);
        // Read after the first two purchases, so that the two extra hearts can only come from the
        // third.
        var hearts = Hearts.Hearts;
        CoinsController.Instance.DecreaseCoins(200, ConsumeSources.EndOpenHintPath, true);
        Assert.Equal((hearts + 2, 0), (Hearts.Hearts, CoinsController.Instance.Coins));
    }

    // Used for goods that can be bought only once: the first purchase has already sold them out.
    private static void BoughtOnce() { }

    /// <summary>
    /// Count is compared before and after a purchase, so it only has to grow; goods that one either
    /// has or lacks count as 0 or 1. A null SellOut skips the sold-out check.
    /// </summary>
    private sealed record Sale(int Price, Func<bool> Buy, Func<int> Count, Action? SellOut);
}
