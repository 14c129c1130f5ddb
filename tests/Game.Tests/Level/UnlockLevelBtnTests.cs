/*
 * Presses the unlock button twice with one coin too few and with exactly the price. With 999 coins
 * the presses lead to the coin store and change nothing; with 1000 they unlock the level
 * permanently, use up the coins and add one energy.
 */
namespace Segno.Game.Tests;

public class UnlockLevelBtnTests : GameTest
{
    private const int DefaultPrice = 1000;

    [Theory]
    [InlineData(DefaultPrice - 1, false)]
    [InlineData(DefaultPrice, true)]
    public void ALevelCostsItsPriceOnce(int coins, bool isEnough)
    {
        SegnoGame.Start();
        Await(GameState.TUTORIAL, 20);
        Game.ChangeState(GameState.MENU);
        Host.RunFor(1);
        MainPanel.Instance!.ShowLevel(LevelInAppName.Intro, true);
        CoinsController.Instance.Coins = coins;
        var energy = EnergyController.Instance!;
        // Empties the energy first, so that the 1 expected at the end is what the purchase added.
        energy.AddEnergy(-energy.Energy);

        var button = World.Add(SceneObject.Rect("Button")).Add<UnlockLevelBtn>(static button => button.gemPriceText = SceneObject.Rect("Price").Add<Text>());
        Assert.Equal(DefaultPrice.ToString("N0"), button.gemPriceText!.Content);
        button.Clicked();
        // A second press must not charge again or lead to the store, although the coins are now 0.
        button.Clicked();
        Assert.Equal((isEnough, isEnough ? 0 : coins, isEnough ? 1 : 0),
            (LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Intro), CoinsController.Instance.Coins, energy.Energy));
        Assert.Equal(isEnough ? GameState.MENU : GameState.COINS_STORE, State);
        Assert.Null(LevelUnlockController.Instance.GetLastNewlyUnlockedLevel());
    }
}
