/*
 * Checks the odds of the lucky box, the count that leads to the good reward, and the two queues
 * that outlast a restart. The tests write stored values directly, call the lottery manager and
 * compare what it returns or stores. Keys and text formats therefore matter here: a change to
 * either breaks these tests as well as the stored data of players.
 */
using static Segno.Game.LuckyBoxController;

namespace Segno.Game.Tests;

/// <summary>Tests the contents of the lucky box.</summary>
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
        // The smallest reward has a weight of 259 and takes over 8 for a missing level and 3 for a
        // missing skin. With neither to win it weighs 270, so the sum of the weights stays the
        // same.
        Assert.Equal(259 + (hasLevel ? 0 : 8) + (hasSkin ? 0 : 3), Weight(10));

        int Weight(int location) => box.GetRewardByLocation(location)!.WeightTemp;
    }

    [Fact]
    public void EachTenthBoxHoldsTheGoodReward()
    {
        // Starting from 7, the draws count 8, 9 and 10. The third one, at index 2, gives the good
        // reward and restarts the count, and the remaining two draws leave it at 2.
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 7);
        var drawn = Enumerable.Range(0, 5).Select(static _ => LuckyBoxLotteryManager.Instance.DrawReward(false).reward).ToArray();
        Assert.Equal((LuckyBoxController.Instance.TenthReward.RewardType, 2), (drawn[2], PlayerDataStore.Instance.GetInt("LuckyBoxLotteryCount", 0)));
        // A stored count beyond ten is out of range and reads as 0.
        PlayerDataStore.Instance.SetInt("LuckyBoxLotteryCount", 12);
        Assert.Equal(0, LuckyBoxLotteryManager.LuckCount);
    }

    [Fact]
    public void LevelsThatCanStillBeWonArePointedOutOnce()
    {
        var manager = LuckyBoxLotteryManager.Instance;
        var locked = LevelUnlockController.Instance.GetLockedLevels()[0];
        manager.QueueGuideAnim(LevelInAppName.Piano);
        manager.QueueGuideAnim(locked);
        // Queuing a level that is already waiting must not add it a second time.
        manager.QueueGuideAnim(locked);
        Assert.Equal([LevelInAppName.Piano, locked], LuckyBoxLotteryManager.LoadLevelList("LuckyBoxGuideQueuedAnims"));
        // Piano was queued first but is passed over, and this one call empties the whole queue.
        Assert.Equal(locked, manager.TakeGuideLevel()!.LevelInAppName);
        Assert.Empty(LuckyBoxLotteryManager.LoadLevelList("LuckyBoxGuideQueuedAnims"));
        // A further call may return nothing or some other level, but not the one already taken.
        Assert.NotEqual(locked, manager.TakeGuideLevel().OrNull()?.LevelInAppName);
    }

    [Fact]
    public void OnlyTheFirstHiddenLevelLeadsToTheOthers()
    {
        var manager = LuckyBoxLotteryManager.Instance;
        var hidden = LevelUnlockController.Instance.GetLockedLevels().Take(2).Select(LevelsController.INSTANCE.Level).ToArray();
        // Marks two locked levels as hidden ones that the box can hold, so that one remains after
        // the first has been shown.
        foreach (var level in hidden) level!.HideWhenIsLocked = level.AvailableFromLuckyBox = true;
        var first = LevelUnlockController.Instance.GetLockedHiddenLuckyBoxLevels()[0];
        PlayerDataStore.Instance.SetBool($"LuckyBoxGuideAnimIsShowed_{first}", true);
        // The second hidden level has not been shown yet, but the mark on the first is enough to
        // stop the presentation.
        Assert.False(manager.TryShowGuideAnim());
        PlayerDataStore.Instance.SetBool($"LuckyBoxGuideAnimIsShowed_{first}", false);
        Assert.True(manager.TryShowGuideAnim());
    }

    [Fact]
    public void AListOfRewardsLeavesOutKindsThatItDoesNotGive()
    {
        var manager = LuckyBoxLotteryManager.Instance;
        // The amounts belong to the kinds by position. None of these three is given by the list,
        // so no gift screen opens either.
        manager.GrantRewards([Reward.InfiniteHeart, Reward.ADRemoved, Reward.Fragment], [5, 5, 5], false, false);
        Assert.False(HeartsController.Instance.IsInfiniteMode);
        Assert.NotEqual(GameState.LUCKY_BOX_ANIMNEW, GameController.Instance.CurrentState);
        // The same kind that the list leaves out is given when it comes from a table.
        manager.GrantRewardFromTable(new Dictionary<Reward, int> { [Reward.SPECIAL_GEMS_FOR_EVENT] = 5, [Reward.InfiniteHeart] = 5 }, false, false, null);
        Assert.True(HeartsController.Instance.IsInfiniteMode);
    }

    [Fact]
    public void QueuedRewardsAreStoredByName()
    {
        var manager = LuckyBoxLotteryManager.Instance;
        manager.QueueReward(LevelInAppName.Piano, null, 0, 50, 0, 0);
        // The level is stored when the coin amount is 0; the call above names the same level but
        // stores its 50 coins.
        manager.QueueReward(LevelInAppName.Piano, null, 0, 0, 0, 0);
        Assert.Equal("COINS,50,False;NEW_LEVEL,Piano,False;", Preferences.GetString("LuckyBoxQueuedRewards", ""));
        // Names are read regardless of case. Entries with a number in place of the kind or the
        // level are dropped, as is one without its other fields, which leaves the first and the
        // last.
        Preferences.SetString("LuckyBoxQueuedRewards", "coins,7,True;3,5,False;NEW_LEVEL,25,False;HEART_CUBES;new_level,piano,False;");
        Assert.Equal([(Reward.COINS, 7, null), (Reward.NEW_LEVEL, 1, LevelInAppName.Piano)],
            LuckyBoxLotteryManager.LoadRewardList("LuckyBoxQueuedRewards")
                .Select(static reward => (reward.reward, reward.currentRewardValue, reward.currentLevel)));

        Restart();
        SegnoGame.Start();
        Await(static () => PluginManager.IsPluginManagerReady, "The platform");
        // The stored text holds the level's name but no title, so the title has to be looked up
        // again after the restart.
        Assert.Equal(LevelsController.INSTANCE.Level(LevelInAppName.Piano)!.Title, LuckyBoxLotteryManager.Instance.QueuedRewards[^1].title);
    }
}
