using System.Globalization;
using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A chest that is filled by the crowns of completed levels. New crowns wait until the player is back in the menu, where they fly into the chest. A
/// full chest gives a random reward and is emptied.
/// </summary>
public sealed class ChestCollectController : Singleton<ChestCollectController>
{
    private const string CurrentCollectNum = nameof(CurrentCollectNum);
    private const string CollectItemNum = nameof(CollectItemNum);
    private const string FirstGetRewardTime = nameof(FirstGetRewardTime);
    private const string GetRewardTimes = nameof(GetRewardTimes);
    private const string Section = "CLOUD_SESSION_CHESTCOLLECT";
    private const int SkinMinutes = 5;

    // The reward type that lends a skin. Its `MaxCount` is the enumeration value of the skin, not an amount.
    private const int Look = 4;

    /// <summary>Raised when the number of crowns in the chest may have changed.</summary>
    public static Signal ChestCollectValueChanged = new();

    private int collectedItemNum;
    private int currentCollectNum;
    private int collectMaxNum = 10;
    private int rewardTimes;
    private int rewardIndex;
    private ChestCollectType collectType;
    private IReadOnlyList<ChestCollectActivity_ChestCollectReward> rewards = [];

    public RewardStatus rewardStatus { get; private set; }

    /// <summary>The possible rewards of a full chest.</summary>
    internal IReadOnlyList<ChestCollectActivity_ChestCollectReward> Offers => rewards;

    private ChestCollectActivity_ChestCollectReward? Drawn => rewards.ElementAtOrDefault(rewardIndex);

    public void Initialize() => PopupWindowController.RegisterHandler(PopupWindowType.ChestCollectAni,
        _ => collectedItemNum > 0 && PopupWindowController.Open(GameState.CHESTCOLLECT_SHOW_ANI), []);

    public void OnStart()
    {
        collectType = ChestCollectType.CROWN;
        collectMaxNum = Math.Max(QVXSDKBindings.getCloudIntValue(Section, "CLOUD_CHESTCOLLECT_MAXNUM", collectMaxNum), 1);
        rewards = LocalModelManager.Instance.ChestCollectActivity_ChestCollectReward.GetAllBeans();
        currentCollectNum = Preferences.GetInt(CurrentCollectNum, 0);
        collectedItemNum = Preferences.GetInt(CollectItemNum, 0);

        // The number of opened chests. The count restarts if the game starts on a new day.
        rewardTimes = Preferences.GetInt(GetRewardTimes, 0);
        if (long.TryParse(Preferences.GetString(FirstGetRewardTime), CultureInfo.InvariantCulture, out var day) && DateTimeUtils.Difference(day) == 0) return;
        Store(GetRewardTimes, rewardTimes = 0);
        Preferences.SetString(FirstGetRewardTime, DateTimeUtils.ToEpochMilliseconds(Clock.Now).ToString(CultureInfo.InvariantCulture));
    }

    public void Shutdown() { }

    /// <summary>Does nothing: the popup queue detects the return to the menu by itself.</summary>
    public void SetCollectType(bool value) { }

    public bool IsFull() => currentCollectNum >= collectMaxNum;

    /// <summary>Adds crowns that wait for the return to the menu. Returns false if none were added, for example because the chest is full.</summary>
    public bool AddCollectedItems(int count, ChestCollectType type)
    {
        if (count < 1 || type != collectType) return false;
        Store(CollectItemNum, collectedItemNum = IsFull() ? 0 : collectedItemNum + count);
        return !IsFull();
    }

    public int GetCollectedItemNum() => collectedItemNum;

    public int GetCollectMaxNum() => collectMaxNum;

    public float GetProgress() => (float)currentCollectNum / collectMaxNum;

    public string GetProgressText() => $"{currentCollectNum}/{collectMaxNum}";

    /// <summary>Moves the waiting crowns into the chest. Crowns beyond its capacity are lost.</summary>
    public void CommitCollectedItems()
    {
        Store(CurrentCollectNum, currentCollectNum = Math.Min(currentCollectNum + collectedItemNum, collectMaxNum));
        Store(CollectItemNum, collectedItemNum = 0);
        RefreshRewardStatus();
    }

    /// <summary>Draws a random reward, if possible not a skin that the player already owns.</summary>
    public void DrawReward()
    {
        int[] fitting = [.. Enumerable.Range(0, rewards.Count).Where(index => !IsOwned(rewards[index]))];
        rewardIndex = fitting.Length == 0 ? 0 : fitting[Chance.Range(0, fitting.Length)];
    }

    public string GetRewardIconPath() => Drawn is not { } reward ? ""
        : reward.RewardType == Look ? LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)reward.MaxCount).OrNull()?.ThumbnailPath ?? ""
        : Rewards.PictureOf(KindOf(reward));

    public string GetRewardText() => Drawn switch
    {
        { RewardType: Look } => RewardParams.MinutesOf(SkinMinutes),
        { RewardType: >= 1 and <= 3 } reward => $"x{reward.MaxCount}",
        _ => "",
    };

    /// <summary>Gives the drawn reward, unless it is a skin that the player already owns. Empties the chest, even if it was not full.</summary>
    public void GrantReward(Vector3? from = null)
    {
        if (Drawn is { } reward)
        {
            if (reward.RewardType != Look) Rewards.Give(KindOf(reward), reward.MaxCount, EventsDataNames.CurrencyFields.ProduceSources.ChestCollect, from);
            else if (!IsOwned(reward))
                LineCustomizationController.Instance?.UnlockTemporairly((LineCustomizationNames)reward.MaxCount, UnlockLineSource.ChestCollect, SkinMinutes);
        }

        Store(GetRewardTimes, ++rewardTimes);
        ResetCollectNum();
        RefreshRewardStatus();
    }

    internal static Reward KindOf(ChestCollectActivity_ChestCollectReward reward) => reward.RewardType switch
    {
        1 => Reward.COINS,
        2 => Reward.HEART_CUBES,
        3 => Reward.CUBES,
        _ => Reward.NONE,
    };

    private static bool IsOwned(ChestCollectActivity_ChestCollectReward reward) => reward.RewardType == Look
        && LineCustomizationController.Instance?.IsPermanentUnlocked((LineCustomizationNames)reward.MaxCount) == true;

    private static void Store(string key, int value) => Preferences.SetInt(key, value);

    private void ResetCollectNum()
    {
        Store(CurrentCollectNum, currentCollectNum = 0);
        RefreshRewardStatus();
    }

    private void RefreshRewardStatus()
    {
        rewardStatus = IsFull() ? RewardStatus.RewardStatus_Receive : RewardStatus.RewardStatus_noReceive;
        ChestCollectValueChanged.Raise();
    }
}

/// <summary>Whether the chest can be opened.</summary>
public enum RewardStatus { RewardStatus_Receive = 0, RewardStatus_noReceive = 1 }
