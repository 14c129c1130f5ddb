using static Segno.Game.LuckyBoxController;

namespace Segno.Game.Tests;

/// <summary>What is in a lucky box.</summary>
public class LuckyBoxTests : GameTest
{
    public LuckyBoxTests()
    {
        SegnoGame.Start();
        Await(static () => PluginManager.IsPluginManagerReady, "The platform");
    }

    [Fact]
    public void WhatCannotBeWonLeavesItsChanceToTheSmallestReward()
    {
        var box = LuckyBoxController.Instance;
        box.setItemPercent();
        var hasLevel = LevelUnlockController.Instance.GetLockedLuckyBoxLevels().Count > 0;
        var hasSkin = LuckyBoxRewardPicker.Instance.HasSkinReward;
        Assert.Equal((hasLevel ? 8 : 0, hasSkin ? 3 : 0), (Weight(1), Weight(8)));
        Assert.Equal(1000, box.GetRewardTens()[^1].Percent);
        Assert.Equal(259 + (hasLevel ? 0 : 8) + (hasSkin ? 0 : 3), Weight(10));

        int Weight(int location) => box.GetRewardByLocation(location)!.WeightTemp;
    }

    [Fact]
    public void EachTenthBoxHoldsTheGoodReward()
    {
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 7);
        var drawn = Enumerable.Range(0, 5).Select(static _ => LuckyBoxLotteryManager.Instance.DrawReward(false).reward).ToArray();
        Assert.Equal((LuckyBoxController.Instance.TenthReward.RewardType, 2), (drawn[2], PlayerDataStore.Instance.GetInt("LuckyBoxLotteryCount", 0)));
    }

    [Fact]
    public void LevelsThatCanStillBeWonArePointedOutOnce()
    {
        var manager = LuckyBoxLotteryManager.Instance;
        var locked = LevelUnlockController.Instance.GetLockedLevels()[0];
        manager.QueueGuideAnim(LevelInAppName.Piano);
        manager.QueueGuideAnim(locked);
        manager.QueueGuideAnim(locked);
        Assert.Equal([LevelInAppName.Piano, locked], LuckyBoxLotteryManager.LoadLevelList("LuckyBoxGuideQueuedAnims"));
        Assert.Equal(locked, manager.TakeGuideLevel()!.LevelInAppName);
        Assert.Empty(LuckyBoxLotteryManager.LoadLevelList("LuckyBoxGuideQueuedAnims"));
        Assert.NotEqual(locked, manager.TakeGuideLevel().OrNone()?.LevelInAppName);
    }
}
