/*
 * Lets the line fall three times in Spring and follows the offer of BootlinePopUpPanel from its
 * first appearance to the purchase. It runs once with videos, where the path takes no coins, and
 * once without, where coins pay. In between, the offer is closed and the result is covered by
 * other panels, after which the path must still be for sale.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests the offer for players who fall repeatedly in a level: a path that shows where to tap.</summary>
public class HintOfferTests : StoryTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterThreeFallsTheResultSellsThePath(bool hasVideos)
    {
        Start();
        HintPathSettingController.Instance!.HaveHintDefaultLevelNum = 2;
        if (!hasVideos) Advertisements.Instance.Network = new TestAds();
        Click("OK");
        Host.PressKey(Key.Escape);
        Await(MENU);
        Host.RunFor(1);
        MainPanel.Instance!.ShowLevel(LevelInAppName.Spring, true);
        Host.RunFor(1);
        Tap();
        // With Player disabled nobody taps for the line, so each run ends in a fall.
        Player.IsEnabled = false;
        CoinsController.Instance.IncreaseCoins(250, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        for (var fall = 1; fall <= 3; fall++)
        {
            StartRun();
            // Diamonds are collected only in the third run, where the offer is due, to show that
            // it waits until the two Continue clicks have closed the coins.
            var earnsCoins = fall == 3 && hasVideos;
            if (earnsCoins)
                foreach (var diamond in World.FindAll<Diamont>().Take(3)) diamond.HandleCollision(GameCharacter.Instance!.HeroObject.SceneObject);
            Await(GAME_OVER);
            Assert.False(HintPathSettingController.Instance!.UseHintsPaths);
            if (earnsCoins)
            {
                Await(() => World.Find<EndPanelNew>() is { Centre.IsActive: true }, "The coins", 10);
                Host.RunFor(1);
                Assert.Null(World.Find<BootlinePopUpPanel>());
                Click("Continue");
                Click("Continue");
            }

            Host.RunFor(2);
            Assert.Equal(fall == 3, World.Find<BootlinePopUpPanel>() != null);
            if (fall < 3) Click("Play again");
        }

        // Close removes only the offer. The result behind it must show its packages again.
        Click("Close");
        Host.RunFor(1);
        Assert.Null(World.Find<BootlinePopUpPanel>());
        Assert.True(World.Find<EndPanelNew>()!.endpanelPackages.SceneObject.IsActiveInTree);

        // A gift and a notice about too many hearts cover the result. The result is built again afterwards, with its offer.
        HeartsController.Instance.AddHearts(HeartsController.Instance.MaxHearts - HeartsController.Instance.Hearts);
        LuckyBoxLotteryManager.Instance.GrantRewards([LuckyBoxController.Reward.HEART_CUBES], [1], false, false);
        Host.RunFor(4);
        Click("Tap");
        Host.RunFor(2);
        Click("Collect");
        Host.RunFor(1);
        Click("OK");
        Host.RunFor(1);

        var hearts = HeartsController.Instance.Hearts;
        Click("ShowPath");
        if (!hasVideos) Click("Buy");
        Await(LEVEL_PICK, 15);
        Host.RunFor(1);
        // With videos the purse ends 15 above the 250 coins given, so the path took none. Without
        // them, Buy leaves 50. Both ways bring 2 hearts.
        Assert.Equal((true, hearts + 2, hasVideos ? 265 : 50),
            (HintPathSettingController.Instance!.UseHintsPaths, HeartsController.Instance.Hearts, CoinsController.Instance.Coins));
        Assert.True(World.Find<HintPathContainer>()!.SceneObject.IsActiveInTree);
    }
}
