/*
 * Plays a short course to its end, opens the result panel and follows the coins, buttons and
 * videos on it. Finish prepares the rewards and the stored progress, runs the level and calls
 * Open, which builds the panel on a new canvas. Tests that need videos set up the ad network
 * before Finish. Coins come from three sources: the first completion, the missions, and the
 * videos, which add to the mission coins. A test can destroy the panel and call Open again to see
 * what was kept.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the result after a level's first completed run, with three diamonds and a crown.</summary>
public class EndPanelTests : RunTest
{
    private const int Missions = 15 + 50;
    private const int FirstTime = 30;

    private static int Coins => CoinsController.Instance.Coins;

    [Fact]
    public void MissionsAndFirstRewardsArePaidOnce()
    {
        var panel = Finish();
        Assert.Equal(FirstTime, Coins);
        // The presses during the first two seconds must neither unlock the panel nor cut the
        // payment short.
        for (var presses = 0; presses < 4; presses++)
        {
            Assert.False(panel.canvasGroupThis.IsInteractable);
            Host.Press(default);
            Host.RunFor(0.5);
            Host.Release();
        }

        Assert.True(Host.RunUntil(() => panel.canvasGroupThis.IsInteractable, 5));
        Assert.Equal(Missions + FirstTime, Coins);
        // The run has three of the five diamonds that the next mission needs.
        Assert.Contains(panel.rewardContent.SceneObject.FindAll<Text>(includeInactive: true), static text => text.Content == "60%");
        Assert.True(panel.Centre_Back.IsActiveInTree && panel.backButton.IsActiveInTree);

        panel.SceneObject.Destroy();
        Host.Step();
        // The same result is opened a second time. The coins stay at 95, so neither reward is paid
        // again.
        panel = Open();
        Host.RunFor(5);
        Assert.Equal(Missions + FirstTime, Coins);
        Assert.False(panel.passEndReward.IsActive);
    }

    /// <summary>
    /// After 3 seconds Beginning has paid only its first reward of 30, while Intro, which has none,
    /// is already paying for missions. After 6 seconds both have.
    /// </summary>
    [Theory]
    [InlineData(LevelInAppName.Beginning, FirstTime)]
    [InlineData(LevelInAppName.Intro, 0)]
    public void MissionsWaitOnlyForFirstRewardsThatTheLevelHas(LevelInAppName level, int firstTime)
    {
        Finish(level);
        Host.RunFor(3);
        Assert.Equal(firstTime == 0, Coins > firstTime);
        Host.RunFor(3);
        Assert.True(Coins > firstTime);
    }

    [Fact]
    public void MissionsOfEarlierRunsTakeNoRow()
    {
        var panel = Finish(missionsDone: 1);
        Assert.True(Host.RunUntil(() => panel.missionSlots.SceneObject.FindAll<MissionSlotAnim>().Count == 5, 5));
        Host.RunFor(0.5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void CrownsAreHeardOnlyInALevelThatWasEverPerfect(bool wasPerfect)
    {
        World.Add(new("Sounds")).Add<GuiSoundManager>();
        Finish(wasPerfect: wasPerfect);
        GuiSoundType[] sounds = [GuiSoundType.CrownCollected1, GuiSoundType.CrownCollected2, GuiSoundType.CrownCollected3];
        Assert.Equal(wasPerfect, Host.RunUntil(() => sounds.Any(GuiSoundManager.Instance!.IsPlaying), 4));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatIsStillBeingPaidIsNotLost(bool closesTheGame)
    {
        var panel = Finish();
        // Half a second is too short for the payment to finish. Destroying the panel or restarting
        // the game must still bring the full 95.
        Host.RunFor(0.5);
        if (closesTheGame) Restart();
        else panel.SceneObject.Destroy();
        Host.Step(2);
        Assert.Equal(Missions + FirstTime, Coins);
    }

    [Fact]
    public void EachVideoAddsMoreOfTheCoinsUntilTheBarIsFull()
    {
        var ads = new TestAds { IsVideoReady = true };
        Advertisements.Instance.Network = ads;
        VideoAdManager.Instance.Initialize();
        var panel = Finish();
        Assert.True(Host.RunUntil(() => panel.Centre.IsActive, 10));
        panel.passEndReward.IsActive = false;
        Watch();
        // 65 for missions, 30 for the first completion and 65 again for the first video make 160.
        Assert.Equal(Missions + FirstTime + Missions, Coins);

        // When the panel opens again, the bar continues from its last value.
        panel.SceneObject.Destroy();
        Host.Step();
        panel = Open();
        Assert.True(panel.Centre.IsActive);
        Assert.Equal($"{2 * Missions}", panel.Model_B_AreadyGetCount.Content);
        Host.RunFor(1);
        // The first click on back only brings up OneTimeBG and keeps the offer open, so two more
        // videos can follow.
        Host.Click(panel.backButton);
        Host.Step(2);
        Assert.True(panel.OneTimeBG.IsActive && panel.Centre.IsActive);
        Watch();
        Watch();
        // The last two videos add 97 and 130 to the 160, which makes 387.
        Assert.Equal(Missions + FirstTime + Missions + 97 + 2 * Missions, Coins);
        Assert.True(Host.RunUntil(() => !panel.Centre.IsActive, 5) && panel.Centre_Back.IsActive);

        void Watch()
        {
            Host.Click(panel.doubleRewardsVideoNewRewardAdd.SceneObject);
            Host.Step(2);
            // The closing is reported twice, and the coins must still be added only once per
            // video.
            ads.Tell(AdEvent.VideoRewarded, AdEvent.VideoClosed, AdEvent.VideoClosed);
            Host.RunFor(2);
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    public void ADoublePressAtTheCoinsIsOneAnswer(Key? key)
    {
        Advertisements.Instance.Network = new TestAds { IsVideoReady = true };
        VideoAdManager.Instance.Initialize();
        var panel = Finish();
        Assert.True(Host.RunUntil(() => panel.Centre.IsActive && panel.canvasGroupThis.IsInteractable, 10));
        panel.passEndReward.IsActive = false;
        PressTwice();
        Assert.True(panel.OneTimeBG.IsActiveInTree);
        PressTwice();
        // The first pair of presses opens the question and the second pair answers it. If the
        // extra press of a pair counted, the question would be answered too early or the panel
        // left, and the state would no longer be GAME_OVER.
        Assert.Equal((false, true, GameState.GAME_OVER), (panel.Centre.IsActive, panel.Centre_Back.IsActive, State));

        void PressTwice()
        {
            for (var presses = 0; presses < 2; presses++)
            {
                if (key is { } pressed) Host.PressKey(pressed);
                else Host.Press(panel.backButton.RectTransform.ScreenCenter);
                Host.Step(3);
                Host.Release();
                Host.Step(8);
            }

            // The presses of a pair are only 11 steps apart. This second separates one pair from
            // the next, so the next is taken as a new answer.
            Host.RunFor(1);
        }
    }

    [Fact]
    public void TheCoinsWaitForTheNextVideo()
    {
        var ads = new TestAds { IsVideoReady = true };
        Advertisements.Instance.Network = ads;
        VideoAdManager.Instance.Initialize();
        var panel = Finish();
        // A video was ready when the panel opened but is gone now. The offer stays on screen until
        // the player declines it with two calls of OnClickBack.
        ads.IsVideoReady = false;
        Assert.True(Host.RunUntil(() => panel.canvasGroupThis.IsInteractable, 10));
        Assert.Equal((true, false), (panel.Centre.IsActive, panel.Centre_Back.IsActive));
        panel.OnClickBack();
        panel.OnClickBack();
        Assert.Equal((false, true), (panel.Centre.IsActive, panel.Centre_Back.IsActive));
    }

    [Fact]
    public void WithoutVideosTheWaysOnOpenAtOnceAndLeadToTheBoxAndToTheLevelInFocusBefore()
    {
        // No ad network is set here, so the offer of coins is skipped and the buttons of
        // Centre_Back are there as soon as the panel can be used.
        NewGameController.Instance.UseNewGameController = false;
        var panel = Finish();
        Assert.True(Host.RunUntil(() => panel.canvasGroupThis.IsInteractable, 10));
        Assert.Equal((false, true), (panel.Centre.IsActive, panel.Centre_Back.IsActive));
        panel.passEndReward.IsActive = false;
        Host.Click(panel.SceneObject.Find<EndPanelLuckyBoxButton>()!.face);
        Host.Step(2);
        Assert.Equal(GameState.LUCKY_BOX, State);
        ActivityController.Instance.OLDInAppName = LevelInAppName.Piano;
        Host.Click(panel.backButton);
        Assert.True(Host.RunUntil(static () => State == GameState.MENU, 3));
        // Going back to the menu also clears the remembered level: LENGTH replaces Piano.
        Assert.Equal(LevelInAppName.LENGTH, ActivityController.Instance.OLDInAppName);
    }

    [Fact]
    public void TheGuidedLevelLetsThePlayerLeaveTheCoinsButNotTheWayOn()
    {
        Advertisements.Instance.Network = new TestAds { IsVideoReady = true };
        VideoAdManager.Instance.Initialize();
        var panel = Finish(LevelInAppName.PlayerGudie);
        // Switched on only after the run, while the panel is already open. Back can still decline
        // the coins, but is hidden once Centre_Back appears.
        NewbieGuideController.Instance.SetRunning(true);
        Assert.True(Host.RunUntil(() => panel.Centre.IsActive, 10) && panel.backButton.IsActiveInTree);
        panel.OnClickBack();
        panel.OnClickBack();
        Assert.Equal((true, false), (panel.Centre_Back.IsActive, panel.backButton.IsActive));
    }

    private EndPanelNew Finish(LevelInAppName level = LevelInAppName.Beginning, int missionsDone = 0, bool wasPerfect = false)
    {
        LevelPassRewardController.Instance.Initialize();
        Show(new TestCourse(6, 1.5f, 2.5f, 4).AddDiamond(1).AddDiamond(2).AddDiamond(3).AddCrown(3.5f));
        // The steps up to Play have an order: Show creates the level whose data name is part of
        // the stored keys, and the flags must be stored before the run is judged. The course is
        // the same for each level name.
        LevelPassRewardController.Instance.passRewardPending = true;
        Level.UnlockINAPPName = level;
        for (var i = 0; i < missionsDone; i++) PlayerDataStore.Instance.SetBool(CoinsController.Instance.GetDataName(Level, i), true);
        PlayerDataStore.Instance.SetBool($"PerfectReached_{Level.DataName}_", wasPerfect);
        Play();
        Await(GameState.GAME_OVER, 30);
        return Open();
    }

    private EndPanelNew Open()
    {
        var canvas = World.Add(MakeCanvas());
        // The handler sits on the canvas, which is new for each opening, so a panel opened again
        // gets its own.
        canvas.Add<BackButtonHandler>();
        var panel = World.Create("Panel/EndPanel", canvas)!.Get<EndPanelNew>()!;
        Host.Step(2);
        return panel;
    }
}
