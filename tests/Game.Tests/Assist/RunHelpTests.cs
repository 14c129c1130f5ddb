/*
 * Covers what a player can buy or switch on around a run: a start from a crown, shields, revives
 * for a level and the path. Several tests open a level with AwaitStart, play until the line holds
 * a crown and then disable Player, so that the line falls and the rescue is offered. They compare
 * coins, hearts and shields before and after. Some also restart the game, normally or with
 * RestartAfterPowerCut, to check what is kept and what is given back.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests the help that players can use before and during a run.</summary>
public class RunHelpTests : StoryTest
{
    [Fact]
    public void AfterFifteenRunsARunMayStartFromACrownForAHeart()
    {
        Start();
        ActivityController.Instance.AddPlateNumber(15);
        Click("OK");
        StartRun();
        // The crown must be held before Player is disabled, because a fall without one ends the
        // run with no offer to rescue it.
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 60);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        Click("Close");
        Click("Leave");
        Click("Play again");
        AwaitStart();
        var hearts = HeartsController.Instance.Hearts;
        // All normal hearts go and one special heart is set, to show that a special heart does not
        // pay for a crown: the click asks for hearts instead.
        HeartsController.Instance.SpendHearts(hearts, false);
        LevelPassRewardController.Instance.specialHearts = 1;
        Click("Crown 1");
        Await(GET_HEARTS);
        Assert.Equal(1, LevelPassRewardController.Instance.specialHearts);
        LevelPassRewardController.Instance.specialHearts = 0;
        Host.PressKey(Key.Escape);
        Await(LEVEL_PICK);
        HeartsController.Instance.AddHearts(hearts);
        Host.RunFor(1);
        Click("Crown 1");
        // Presses do not start another run while the game prepares the start at the crown.
        for (var i = 0; i < 10; i++)
        {
            Host.PressKey(Key.Enter);
            Host.RunFor(0.1);
        }

        Await(() => Level.StartingFromCheckpoint, "The crown");
        Assert.Equal(LEVEL_PICK, State);
        // The click took one heart, and the ten presses after it took no more.
        Assert.Equal(hearts - 1, HeartsController.Instance.Hearts);
        Host.RunFor(1.5);

        // Energy is read after the start at the crown is prepared, so the comparison below shows
        // that starting this run takes none.
        var cubes = EnergyController.Instance!.Energy;
        Player.IsEnabled = true;
        StartRun();
        Host.RunFor(4);
        Assert.Equal((GAMEPLAY, cubes), (State, EnergyController.Instance.Energy));
        // The time is already past that of the crown, so the run went on from there and not from
        // the beginning of the level.
        Assert.True(Level.CurrentTime > Level.SavePoints!.rescuePoint!.SoundtrackTime);
    }

    /// <summary>
    /// The price is one heart for a start at a crown and 150 coins on the rescue panel. Leaving is
    /// tried with the Escape key, the Back button and a restart of the game, and must return the
    /// price each way.
    /// </summary>
    [Theory]
    [InlineData(false, "Escape")]
    [InlineData(false, "Back")]
    [InlineData(false, "closing")]
    [InlineData(true, "Escape")]
    [InlineData(true, "closing")]
    public void WhoPaysForARunAndLeavesBeforeTheFirstTapGetsThePriceBack(bool isAtCrown, string way)
    {
        Start();
        ActivityController.Instance.AddPlateNumber(15);
        Click("OK");
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 60);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        var (hearts, wallet) = (HeartsController.Instance.Hearts, CoinsController.Instance);
        if (isAtCrown)
        {
            Click("Close");
            Click("Leave");
            Click("Play again");
            AwaitStart();
            Click("Crown 1");
        }
        else
        {
            // The purse holds exactly the price, so it is empty after paying and the refund shows
            // as 150.
            wallet.Coins = 150;
            World.Find<RescuePanel>()!.StartFromLastCheckpointForGems();
            Assert.Equal(0, wallet.Coins);
        }

        Await(() => State == LEVEL_PICK && Level.StartingFromCheckpoint, "The crown");
        Host.RunFor(1.5);
        Assert.Equal(isAtCrown ? hearts - 1 : hearts, HeartsController.Instance.Hearts);
        // The menu also pays the missions of the run that has ended at the fall.
        var coins = isAtCrown ? wallet.Coins : 150 + MissionCoins(Level);
        if (way == "closing")
        {
            Restart();
            Start();
        }
        else if (way == "Escape") Host.PressKey(Key.Escape);
        else Click(way);
        Await(MENU);
        Host.RunFor(1);
        // The hearts were read before anything was paid, so equal numbers mean that the whole
        // price came back.
        Assert.Equal((hearts, coins), (HeartsController.Instance.Hearts, CoinsController.Instance.Coins));
    }

    [Fact]
    public void AShieldSavesARunOnce()
    {
        Start();
        Click("OK");
        AwaitStart();
        // A click on the label also presses its button.
        Host.Click(World.FindAll<Text>().Find(static label => label.Content == "Shield")!.SceneObject);
        Host.Step(2);
        // The shield is taken from the 20 when it is raised, not when it saves the line.
        Assert.Equal((19, true), (InstantRevivalController.Instance.InstantRevivalCount, InstantRevivalController.Instance.IsUsedInstantRevive));
        Player.IsEnabled = false;
        StartRun();
        Await(() => InstantRevivalController.IsSteering, "The fall");
        // While the line steers itself, nothing ends the run and taps have no effect.
        for (var taps = 0; taps < 9; taps++)
        {
            Host.RunFor(0.3);
            Tap();
        }

        Assert.Equal((GAMEPLAY, true), (State, InstantRevivalController.Instance.IsUsedInstantRevive));
        Await(GAME_OVER);
        // A shield works for one fall. The next one ends the run and clears the flag, and the
        // count stays at 19.
        Assert.Equal((19, false), (InstantRevivalController.Instance.InstantRevivalCount, InstantRevivalController.Instance.IsUsedInstantRevive));
    }

    [Fact]
    public void AfterAReviveAnotherShieldCanBeRaised()
    {
        Start();
        Click("OK");
        AwaitStart();
        Click("ShieldHelp");
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 60);
        Player.IsEnabled = false;
        Await(RESCUE, 30);
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(1);
        var shields = InstantRevivalController.Instance;
        var sign = World.Find<InstantRevivalUseButton>()!.usedIndicator;
        // The revive lowers the shield but does not return it, so the count stays at 19 and the
        // button can raise another.
        Assert.Equal((19, false, false), (shields.InstantRevivalCount, shields.IsRaised, sign.IsActive));
        Click("ShieldHelp");
        Assert.Equal((18, true, true), (shields.InstantRevivalCount, shields.IsRaised, sign.IsActive));
        Host.RunFor(0.1);
        RestartAfterPowerCut();
        Start();
        Await(MENU);
        // The second shield was raised for a start that never became a run, so it comes back and
        // 18 turns into 19. The first was raised for a run that was played and stays spent.
        Assert.Equal(19, InstantRevivalController.Instance.InstantRevivalCount);
    }

    [Fact]
    public void WithoutShieldsTheirButtonAsksForAVideoOnlyWhenThereMayBeOne()
    {
        StartInMenu();
        // The 0 goes into the store and the game restarts, so that the count is loaded as a player
        // without shields would have it.
        PlayerDataStore.Instance.SetInt("InstantRevivalValueDataName", 0);
        Restart();
        StartInMenu();
        // Loading a count of 0 must not log an error.
        Assert.DoesNotContain(Host.LogLines, static line => line.StartsWith("error: ", StringComparison.Ordinal));
        Assert.True(Advertisements.Instance.IsRewardVideoAvailable());

        // The player has no shields, and no video is available.
        Advertisements.Instance.Network = new TestAds();
        Host.RunFor(4);
        Tap();
        AwaitStart();
        Click("ShieldHelp");
        // The click leads to GET_INSTANT_REVIVE and raises nothing. Escape then returns to the
        // level with no run started.
        Await(GET_INSTANT_REVIVE);
        Host.PressKey(Key.Escape);
        Await(LEVEL_PICK);
    }

    [Fact]
    public void ThePathIsSwitchedOnAndOff()
    {
        Start();
        Click("OK");
        AwaitStart();
        var path = World.Find<HintPathContainer>()!;
        Assert.Equal(Level.IsInited, path.SceneObject.IsActiveInTree);
        Click("PathHelp");
        // The switch changes at once, while the path itself is checked only after half a second.
        Assert.Equal(0, World.Find<HintPathsToggle>()!.panelON.Alpha);
        Host.RunFor(0.5);
        Assert.False(path.SceneObject.IsActiveInTree);
        Click("PathHelp");
        Host.RunFor(0.5);
        Assert.True(path.SceneObject.IsActiveInTree);
    }

    [Fact]
    public void WhatWasPaidForOutlivesAPowerCut()
    {
        Start();
        Advertisements.Instance.Network = new TestAds();
        Click("OK");
        AwaitStart();
        CoinsController.Instance.IncreaseCoins(300, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        Click("ShieldHelp");
        Click("HeartHelp");
        Click("Buy");
        // 300 coins less 150 for three revives, and one of the 20 shields is raised.
        Assert.Equal((150, 3, 19), Help);
        CutAndOpenLevel();
        // The cut came before the first tap, so the raised shield is back. The revives stay bought
        // and the coins stay paid.
        Assert.Equal((150, 3, 20), Help);

        Player.IsEnabled = true;
        StartRun();
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", 60);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        Click("Continue");
        Await(LEVEL_PICK);
        var hearts = HeartsController.Instance.Hearts;
        // Continue used one of the three revives and took no coins.
        Assert.Equal((150, 2, 20), Help);
        CutAndOpenLevel();
        // The continued run never began, so its price comes back, here as one heart. The number of
        // revives stays at 2.
        Assert.Equal(((150, 2, 20), hearts + 1), (Help, HeartsController.Instance.Hearts));

        Click("Back");
        Host.RunFor(1);
        Click("Back");
        Await(MENU);
        Host.RunFor(1);
        // Revives last only until the player leaves the level for the menu, so the two that are
        // left are gone.
        Assert.Equal((150, 0, 20), Help);

        void CutAndOpenLevel()
        {
            Host.RunFor(0.1);
            RestartAfterPowerCut();
            Start();
            Await(MENU);
            Host.RunFor(4);
            Tap();
            AwaitStart();
        }
    }

    [Fact]
    public void APathThatWasBoughtWaitsForItsLevel()
    {
        Start();
        Advertisements.Instance.Network = new TestAds();
        Click("OK");
        Host.PressKey(Key.Escape);
        OpenSpring();
        CoinsController.Instance.IncreaseCoins(150, EventsDataNames.CurrencyFields.ProduceSources.TaskSystem, true);
        // The path is off before the purchase, so the check after it shows that buying switched it
        // on.
        Assert.False(HintPathSettingController.Instance!.UseHintsPaths);
        Click("PathHelp");
        Click("Buy");
        Assert.True(HintPathSettingController.Instance!.UseHintsPaths);
        Host.RunFor(0.1);

        RestartAfterPowerCut();
        Start();
        OpenSpring();
        // The purchase holds after the cut: the path is on, and the 150 coins are not given back.
        Assert.Equal((true, 0), (HintPathSettingController.Instance!.UseHintsPaths, CoinsController.Instance.Coins));

        void OpenSpring()
        {
            HintPathSettingController.Instance!.HaveHintDefaultLevelNum = 2;
            Await(MENU);
            Host.RunFor(4);
            MainPanel.Instance!.ShowLevel(LevelInAppName.Spring, true);
            Host.RunFor(1);
            Tap();
            AwaitStart();
        }
    }

    [Fact]
    public void AStartButtonBesideTheHelpStartsTheRunAfterAMoment()
    {
        Start();
        Click("OK");
        AwaitStart();
        var help = World.Find<OnLevelStartSelect>()!;
        // The test adds its own button and hands it over before ShowThis, so that the panel can
        // lock it.
        var start = help.OnClickStart = help.SceneObject.AddButton("Start", help.OnClickStartLevel);
        help.ShowThis(true);
        Host.RunFor(1.3);
        // The button is still locked after 1.3 seconds and open by 1.6, so an early press cannot
        // start the run.
        Assert.False(start.IsInteractable);
        Host.RunFor(0.3);
        Assert.True(start.IsInteractable);
        help.OnClickStartLevel();
        Host.Step(2);
        Assert.Equal((GAMEPLAY, false), (State, help.SceneObject.IsActive));
    }

    /// <summary>
    /// Reads the controllers anew at each use, so the same name gives the current values before and
    /// after a restart. The revives are those of the level Beginning.
    /// </summary>
    private static (int Coins, int Revives, int Shields) Help =>
        (CoinsController.Instance.Coins, LevelStartHintRescueModel.Instance.LevelRescues(LevelInAppName.Beginning),
            InstantRevivalController.Instance.InstantRevivalCount);

    private void AwaitStart()
    {
        LowerPillars();
        Host.RunFor(0.5);
    }
}
