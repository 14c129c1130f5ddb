namespace Segno.Game;

/// <summary>Hands out rewards through the lucky box. The box is closed: hearts are credited at once, the rest is not given.</summary>
public sealed class LuckyBoxLotteryManager : Singleton<LuckyBoxLotteryManager>
{
    public bool IsOpen => false;
    public bool showEntranceTips => true;

    public void Initialize() { }
    public void Shutdown() { }

    public void GrantAmountReward(LuckyBoxController.Reward kind, int amount, bool isSpecialGift, bool showAsPopup)
    {
        if (kind == LuckyBoxController.Reward.HEART_CUBES) HeartsController.Instance.AddHearts(amount);
    }

    public void GrantLevelReward(LevelInAppName level, bool isSpecialGift, bool showAsPopup) { }
    public void GrantSkinReward(LineCustomizationNames skin, bool isSpecialGift, bool showAsPopup, int amount, string text) { }
    public void GrantRewardFromTable(IReadOnlyDictionary<LuckyBoxController.Reward, int> rewards, bool isSpecialGift, bool showAsPopup, string[]? texts) { }
    public void QueueGuideAnim(LevelInAppName level) { }
}

/// <summary>The way from the menu to the lucky box.</summary>
public sealed class LuckyBoxEntrance : Component
{
    public void setTipsState(bool show) { }
}
