/*
 * Plays one run to its end and checks what the result panel pays for it, with a test ad network in
 * place of a real one. Make builds the panel and the nodes it refers to, and the test then drives
 * it step by step: show, refresh, video, second refresh. The coins live in the shared
 * CoinsController, so the checks read that balance as well as the panel.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the permanent result panel, which is reused for each run. No screen of the game contains it at present.</summary>
public class EndingPanelTests : RunTest
{
    /// <summary>
    /// Coins that one run is expected to pay, 65 in total. The text "+65" in the test repeats this
    /// number, so both have to change together.
    /// </summary>
    private const int Missions = 15 + 50;

    [Fact]
    public void TheMissionsOfARunArePaidOnceAndOnceMoreForAVideo()
    {
        var ads = new TestAds { IsVideoReady = true };
        Advertisements.Instance.Network = ads;
        VideoAdManager.Instance.Initialize();
        var panel = Make(World.Add(MakeCanvas()));
        Show(new TestCourse(6, 1.5f, 2.5f, 4).AddDiamond(1).AddDiamond(2).AddDiamond(3).AddCrown(3.5f));
        Play();
        Await(GameState.GAME_OVER, 30);
        panel.endView.Show();
        panel.RefreshRewards(0);
        Host.RunFor(5);
        Assert.Equal((Missions, "+65", false), (CoinsController.Instance.Coins, panel.doubleRewardsText.Content, panel.rewardContent.IsShowed));

        panel.ClickedVideoForDoubleRewards();
        Host.Step(2);
        // The test network reports nothing until it is told to, so the reward and the closing of
        // the video are sent by hand, in that order.
        ads.Tell(AdEvent.VideoRewarded, AdEvent.VideoClosed);
        Host.RunFor(1);
        Assert.Equal((2 * Missions, true, false), (CoinsController.Instance.Coins, panel.bottomButtons.IsShowed, panel.doubleRewardsButtons.IsShowed));

        // The same run is refreshed again. The balance has to stay at 130, as a second payment
        // would make it 195.
        panel.RefreshRewards(0);
        Host.RunFor(5);
        Assert.Equal(2 * Missions, CoinsController.Instance.Coins);
    }

    private static EndingPanel Make(SceneObject canvas)
    {
        var root = canvas.AddNode("EndingPanel");
        var rows = root.AddColumn();
        // LENGTH serves as the number of mission kinds, which gives one row for each value below
        // it.
        for (var i = 0; i < (int)CoinSystemType.LENGTH; i++) MissionSlotAnim.Add(rows.SceneObject);
        return root.Add<EndingPanel>(panel =>
        {
            panel.endView = AddView("View");
            panel.bottomButtons = AddView("Ways");
            panel.doubleRewardsButtons = AddView("Double");
            panel.doubleRewardsPopUp = AddView("Leave");
            panel.rewardContent = rows.SceneObject.Add<UiAnimation>();
            panel.missionSlots = rows.SceneObject.Add<MissionRows>();
            panel.starsPanel = root.AddNode("Crowns").Add<LevelStarsPanel>();
            panel.percentProgress = RunSummary.Add(root, 0);
            panel.doubleRewardsText = root.AddLabel("");
            panel.doubleRewardsVideoController = root.AddNode("Video")
                .Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.DOUBLE_REWARDS);
            panel.doubleRewardsAnimPos = root.Transform;
            panel.bannerButtons = root.AddNode("Banners").Add<EndingPanelBannerButtonsController>();
        });

        UiAnimation AddView(string name) => root.AddNode(name).Add<UiAnimation>();
    }
}
