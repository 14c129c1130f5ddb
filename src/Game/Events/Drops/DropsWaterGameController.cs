using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// The drops event: the player fills a bar with gems from the courses before the time runs out. It has up to three stages, each with its own rewards.
/// A stage that was not completed is repeated after the others.
/// </summary>
public sealed partial class DropsWaterGameController : Singleton<DropsWaterGameController>
{
    public const int VedioCount = 5;

    // The coins that replace a level or skin that the player already owns.
    private const int CoinCount = 50;

    private readonly List<(GiftType Kind, int Value)> gifts = [];
    private int sprcialCount;

    /// <summary>The level that the event's page opens.</summary>
    public static LevelInAppName RewardLevelNeme => LevelInAppName.Race;

    /// <summary>The skin that the shop treats as part of this event.</summary>
    public static LineCustomizationNames RewardLineNeme => LineCustomizationNames.Line;

    /// <summary>The level that the stage promises; <see cref="LevelInAppName.LENGTH"/> for none.</summary>
    public LevelInAppName needUnLockNeme { get; private set; } = LevelInAppName.LENGTH;
    public LineCustomizationNames needLineUnLockNeme { get; private set; }

    /// <summary>The positions of the marks before the end of the bar, in percent.</summary>
    public IReadOnlyList<int> SpecialGiftsPosPercent { get; private set; } = [15, 40, 70, 80];
    public int GiftDisplayCount => SpecialGiftsPosPercent.Count;
    public int ActivityId { get; private set; }
    public int MaxSpecialGemsCount { get; private set; } = 100;
    public bool IsOpenActivity { get; private set; } = true;
    public bool IsOpenSpecific { get; private set; }

    /// <summary>Whether the window with the stage's reward still has to open.</summary>
    public bool GiftSwitch { get; set; } = true;

    /// <summary>The part of the bar that is shown as filled, from 0 to 1.</summary>
    public float CurrentSpecialGemsPercentage
    {
        get;
        set
        {
            field = value;
            if (value == 1) LoadStage();
        }
    }

    public Signal<int> OnDropsWaterCountChange = new();
    public Signal RefreshDataUIEvent = new();

    /// <summary>Raised when the offers on the result screen must be updated. The value delays their animation, in seconds.</summary>
    public static Signal<float> OnEndingBannerChanage = new();

    public int CurrentSpecialGemsCount => GetInt(ItemSpecialCollect, 0);

    public int OpenedGiftsCount { get => GetInt(OpenGiftCount, 0); set => SaveInt(OpenGiftCount, value); }

    /// <summary>The number of videos watched for drops on the event's page in this stage. A purchase on this page counts as two.</summary>
    public int WatchedVideos { get => GetInt(WatchVedioCount, 0); set => SaveInt(WatchVedioCount, value); }

    /// <summary>Whether the bar still has to be animated to the current count.</summary>
    public bool IsFillPending { get => GetString(GiftAnimaSwitch, "") == "true"; set => SaveString(GiftAnimaSwitch, value ? "true" : "false"); }

    public bool IsOpenSpecialVedio => IsOpenSpecialActivity() && sprcialCount == 0 && CurrentSpecialGemsCount < MaxSpecialGemsCount;

    public int IsOpenGiveUpPopWin => QVXSDKBindings.getCloudIntValue("CLOUD_SESSION_DROPWEATER", "CLOUD_GIVEUPPOPWINISOPEN", 0);

    /// <summary>Whether the event is open: a stage is running, and the player is no longer a beginner.</summary>
    public bool IsOpenSpecialActivity() =>
        stage is not null && !IsOver && !ActivityController.IsBeginner;

    public void Inits()
    {
        PopupWindowController.RegisterHandler(PopupWindowType.ActivityDropsWaterPage,
            _ => IsOpenSpecialActivity() && needUnLockNeme != LevelInAppName.LENGTH && !LevelsButtonsController.CanPlay(needUnLockNeme)
                && PopupWindowController.Open(GameState.OPEN_SPLASH_ACTIVITY), []);
        LevelBase.LevelRestartInit += SpecialGemsHelper.PlaceOn;
    }

    public void OnEnableCall() => PluginManager.WhenReady(Initialize);

    public void OnDisableCall() { }

    public void Clicked() => GameController.Instance.ChangeState(GameState.DROP_WETER);

    /// <summary>Adds gems to the bar. Returns false, and adds nothing, if no stage is running or the bar is full.</summary>
    public bool Increase(int count)
    {
        if (count < 0 || !HasRoom) return false;
        var sum = Math.Min(CurrentSpecialGemsCount + count, MaxSpecialGemsCount);
        if (sum == MaxSpecialGemsCount) SaveInt(IsCanReceive, ActivityId);
        SaveInt(ItemSpecialCollect, sum);
        IsFillPending = true;
        RefreshData();
        return true;
    }

    public void Decrease(int count)
    {
        if (count < 0) return;
        var left = Math.Max(CurrentSpecialGemsCount - count, 0);
        if (left < MaxSpecialGemsCount) SaveInt(IsCanReceive, -1);
        SaveInt(ItemSpecialCollect, left);
        RefreshData();
    }

    /// <summary>Adds to the number of gems collected in the current attempt. `count` is negative if gems are taken back.</summary>
    public void IncreaseTemp(int count) => sprcialCount += count;

    public int GetIncreaseTemp() => sprcialCount;

    public void ClearIncreaseTemp() => sprcialCount = 0;

    public void RefreshData()
    {
        OnDropsWaterCountChange.Raise(CurrentSpecialGemsCount);
        RefreshDataUIEvent.Raise();
    }

    /// <summary>The rewards of a full bar. Levels and skins that the player owns are replaced by coins.</summary>
    internal IEnumerable<(Reward Kind, int Value)> Awards => gifts.Select(RewardOf).Where(static reward => reward.Kind != Reward.NONE);

    /// <summary>Opens the window with the rewards of a full bar. The player gets the rewards when the window closes.</summary>
    public void OpenGift()
    {
        var rewards = Awards.ToList();
        LuckyBoxLotteryManager.Instance.GrantRewards([.. rewards.Select(static reward => reward.Kind)],
            [.. rewards.Select(static reward => reward.Value)], true, true);
    }

    /// <summary>Returns the value of the stage's last reward, which can be an amount or an id. Ignores `kind`.</summary>
    public int GetRewardCount(Reward kind) => gifts.LastOrDefault().Value;

    public void LuckyBoxRewardCallBack(IReadOnlyList<RewardParams> rewards, Transform startCoinPos)
    {
        if (ActivityId is < 1 or > Stages || IsRewarded(ActivityId)) return;
        foreach (var reward in rewards)
        {
            Rewards.Give(reward, EventsDataNames.CurrencyFields.ProduceSources.DropWaterActivity);
            Rewards.Fly(reward.reward, reward.currentRewardValue, startCoinPos.Position);
        }

        SaveInt(RewardKey(ActivityId), 1);
        SaveInt(IsCanReceive, -1);
        RotaryRefresh();
        if (ActivityRotationTraining.Count < Stages) return;
        // The last reward ends the event, so close its page. The flag prevents popups if the menu is below the page.
        PopupWindowController.SetReturnFlag();
        GameController.Instance.Back();
    }

    private static (Reward Kind, int Value) RewardOf((GiftType Kind, int Value) gift) => gift.Kind switch
    {
        GiftType.LEVEL => LevelsController.INSTANCE.Level((LevelInAppName)gift.Value).OrNull() is not { } level ? default
            : LevelUnlockController.Instance.IsUnlockedPermanently(level.LevelInAppName) ? (Reward.COINS, CoinCount) : (Reward.NEW_LEVEL, gift.Value),
        GiftType.SKIN => LineCustomizationController.Instance?.IsPermanentUnlocked((LineCustomizationNames)gift.Value) != false
            ? (Reward.COINS, CoinCount)
            : (Reward.LINE_SKIN, gift.Value),
        GiftType.GEMS => (Reward.COINS, gift.Value),
        GiftType.CUBES => (Reward.CUBES, gift.Value),
        GiftType.HEARTS => (HeartsController.Instance.IsHeartsMode ? Reward.HEART_CUBES : Reward.COINS, gift.Value),
        GiftType.InfiniteCUBES => (Reward.InfiniteCUBES, gift.Value),
        _ => default,
    };
}
