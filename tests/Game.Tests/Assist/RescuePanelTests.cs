/*
 * Plays runs that fail after a crown and checks how RescuePanel lets the player go on. Fail
 * prepares the settings, hearts and coins, plays a short course up to the RESCUE state and creates
 * the panel. The tests then press its buttons, call its methods, let time pass or change the
 * settings. They compare hearts, coins and energy with the game state, because a price may be
 * taken only for a run that can start.
 */
using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game.Tests;

/// <summary>Tests the offer to continue a run from a crown after a fall.</summary>
public class RescuePanelTests : RunTest
{
    /// <summary>
    /// With 3 hearts, one pays and the 200 coins stay. With none, the price of 150 leaves 50.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 200)]
    [InlineData(0, 0, 50)]
    public void HeartsPayFirstAndCoinsWhenThereIsNoVideo(int hearts, int heartsLeft, int coinsLeft)
    {
        Advertisements.Instance.Network = new TestAds();
        var panel = Fail(hearts, 200);
        Assert.True(panel.ContinueButtonContent.IsActiveInTree && !panel.GemsButtonContent.IsActiveInTree);
        Assert.Equal(hearts == 0, panel.VideoImg.IsActiveInTree);
        // The row of small buttons takes no space while it is empty.
        Assert.Equal(hearts == 0, panel.btnBuyHeart.Parent!.IsActiveInTree);
        panel.ContinueButtonContent.Get<Button>()!.Click();
        if (hearts == 0)
        {
            // Without hearts, Continue tries a video first. As none comes, a message box opens,
            // and its No turns the offer to coins.
            Host.RunFor(3);
            MessageBox.Instance.onNo!();
            Assert.Equal(RescueType.COINS, panel.rescueType);
            panel.GemsButtonContent.Get<Button>()!.Click();
        }

        Await(GameState.LEVEL_PICK, 5);
        Assert.Equal((heartsLeft, coinsLeft), (HeartsController.Instance.Hearts, CoinsController.Instance.Coins));
        Assert.True(Level.StartingFromCheckpoint);
    }

    [Fact]
    public void AVideoThatIsLeftLeadsToCoinsAndAWatchedOneBringsHeartsAndEnergy()
    {
        var panel = Fail(0, 200);
        // Energy starts at 0, so the 2 at the end must come from the watched video.
        EnergyController.Instance!.Energy = 0;
        panel.ContinueButtonContent.Get<Button>()!.Click();
        Host.RunFor(1);
        // The last button of the page leaves the video early, so nothing is earned and the offer
        // turns to coins.
        Host.Click(World.Find<VideoPage>()!.SceneObject.FindAll<Button>()[^1].SceneObject);
        Host.RunFor(1);
        Assert.Equal((GameState.RESCUE, RescueType.COINS), (State, panel.rescueType));

        panel.RefreshButtons();
        panel.StartFromLastCheckpoint();
        Host.RunFor(5.5);
        Await(GameState.LEVEL_PICK, 5);
        Assert.Equal((3, 200, 2), (HeartsController.Instance.Hearts, CoinsController.Instance.Coins, EnergyController.Instance.Energy));
    }

    [Fact]
    public void NothingIsPaidForARunThatCannotStart()
    {
        var panel = Fail(3, 200);
        EnergyController.Instance!.Energy = 0;
        panel.StartFromLastCheckpoint();
        // Without energy the game goes to GET_CUBES and takes neither a heart nor a coin.
        Assert.Equal((GameState.GET_CUBES, 3, 200), (State, HeartsController.Instance.Hearts, CoinsController.Instance.Coins));
    }

    [Fact]
    public void TheCountdownFirstShowsWhatIsLostThenEndsTheRun()
    {
        var panel = Fail(1, 0);
        Host.RunFor(1.8);
        Assert.False(panel.CancelButton.IsActive);
        // Seven seconds have now passed and the text shows 1. By 8.5 seconds the window about
        // leaving is open.
        Host.RunFor(5.2);
        Assert.True(panel.CancelButton.IsActive);
        Assert.Equal("1", panel.timerText.Content);
        Host.RunFor(1.5);
        Assert.True(panel.leaveReviveWindow.IsActiveInTree);
        // A double press on "Keep trying" only closes the window. The player does not pay for the offer behind it.
        for (var presses = 0; presses < 2; presses++)
        {
            Host.PressKey(Key.Enter);
            Host.Step(8);
        }

        Assert.Equal((false, 1), (panel.leaveReviveWindow.IsActive, HeartsController.Instance.Hearts));
        // The countdown begins again once the window is closed: after 7 more seconds the offer
        // still stands, and by 8.5 the run is over.
        Host.RunFor(7);
        Assert.Equal(GameState.RESCUE, State);
        Host.RunFor(1.5);
        Assert.Equal(GameState.GAME_OVER, State);
    }

    [Fact]
    public void WhoHasNoHeartsIsLedToThemUnlessTheSettingsSayOtherwise()
    {
        // With this switch at "1" and no hearts, the button that leads to hearts takes the place
        // of Continue.
        var panel = Fail(0, 200, passRewardSwitch: "1");
        Assert.Equal((true, false), (panel.buttonHeartBuy.IsActiveInTree, panel.ContinueButtonContent.IsActiveInTree));
        panel.buttonHeartBuy.Get<Button>()!.Click();
        Assert.Equal(GameState.GET_HEARTS, State);
    }

    [Fact]
    public void EachOfferReadsItsPricesAgain()
    {
        var panel = Fail(3, 200);
        Assert.Equal((1, 150), (RescueOffer.Instance.GetHeartPrice(), RescueOffer.Instance.GetCoinsPrice()));
        var platform = World.Find<EditorPluginManager>()!;
        // The copy keeps the other settings and replaces two. From "2; 3" the first number, 2,
        // becomes the price.
        platform.LocalParameters = new Dictionary<string, string>(platform.LocalParameters!)
            { ["VZ_RescuePriceForHearts"] = "2; 3", ["VZ_RescuePriceForGems"] = "80" };
        // Switching the panel off and on stands for a new offer, which must read the prices again.
        panel.SceneObject.IsActive = false;
        panel.SceneObject.IsActive = true;
        Assert.Equal("-2", panel.priceForHeartConsumeText.Content);
        Assert.Equal((2, 80), (RescueOffer.Instance.GetHeartPrice(), RescueOffer.Instance.GetCoinsPrice()));
    }

    private RescuePanel Fail(int hearts, int coins, string passRewardSwitch = "0")
    {
        Assert.NotEmpty(PluginManager.GetDeviceLocalization());
        var platform = World.Find<EditorPluginManager>()!;
        platform.LocalParameters = new Dictionary<string, string>(platform.LocalParameters!) { [CloudStringKey.LevelPassPercentReward] = passRewardSwitch };
        PlayerDataStore.Instance.SetBool("HeartsButtonFirstClick", true);
        PopupGameStates.Instance.Fill();
        LevelPassRewardController.Instance.Initialize();
        var canvas = MakeCanvas();
        CounterObjects.Build(canvas);
        World.Add(canvas);
        // The crown at 3 comes before the wall at 5, so the run has a crown to continue from when
        // it fails.
        Show(new TestCourse(9, 1.5f, 2.5f, 4, 5.5f).AddCrown(3).AddWall(5));
        HeartsController.Instance.AddHearts(hearts);
        CoinsController.Instance.IncreaseCoins(coins, ProduceSources.TaskSystem, false);
        Play();
        Await(GameState.RESCUE, 20);
        var panel = World.Create("Panel/RescuePanel", canvas)!.Get<RescuePanel>()!;
        Host.Step(2);
        return panel;
    }
}
