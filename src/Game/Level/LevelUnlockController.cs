/*
 * Tracks which levels are locked, permanently unlocked or open for the moment, and keeps the
 * permanent unlocks in `PlayerDataStore`. `Load` rebuilds the locked and unlocked lists from the
 * store and the scene's levels, then applies the default unlocks. Later permanent unlocks go
 * through `UnlockLevel`, which moves the level between the lists, queues it for announcement,
 * raises `UnlockLevelHandler` and saves. Temporary unlocks live in a list of their own, which only
 * the `IsUnlocked` checks take into account.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>Manages which levels the player can play.</summary>
public sealed class LevelUnlockController : Singleton<LevelUnlockController>
{
    /// <summary>
    /// The enum name completes the key, as in `levelUnlockDataName_Piano`, so renaming a member of
    /// `LevelInAppName` would lose its stored unlock.
    /// </summary>
    private const string KeyPrefix = "levelUnlockDataName_";
    private const string CountKey = "countOflevelUnlockDataName";

    /// <summary>
    /// The order matters: `ApplyDefaultUnlocks` compares the index in this array with the number of
    /// the test group.
    /// </summary>
    private static readonly LevelInAppName[] firstLevelCandidates = [SpringAwake, Spring, Beginning];
    private static readonly LevelInAppName[] openFromTheStart = [PlayerGudie, Spring, Beginning, Piano];

    private readonly List<LevelInAppName> lockedLevels = [];
    /// <summary>
    /// Filled from the whole enum, so it can hold names that have no entry in `Levels`.
    /// </summary>
    private readonly List<LevelInAppName> unlockedLevels = [];
    private readonly List<LevelInAppName> temporarilyUnlockedLevels = [];
    private readonly List<LevelInAppName> newlyUnlockedLevels = [];

    /// <summary>Raised when a level was permanently unlocked.</summary>
    public static Signal<LevelInAppName> UnlockLevelHandler = new();

    public bool HasUnlockedLevels => unlockedLevels.Count > 0;

    private static IReadOnlyList<LevelBase> Levels => LevelsController.INSTANCE.Levels;

    /// <summary>Loads the player's unlocked levels. Also unlocks the levels that are free for every player.</summary>
    public void Load()
    {
        unlockedLevels.Clear();
        // Must come before the first use of `Levels` below: building that list asks `IsUnlocked`
        // whether to keep a level that the player's region does not get.
        unlockedLevels.AddRange(Enum.GetValues<LevelInAppName>().Where(static level => PlayerDataStore.Instance.GetBool(KeyPrefix + level, false)));
        lockedLevels.Clear();
        lockedLevels.AddRange(Levels.Select(static level => level.LevelInAppName).Where(static level => level is not (ComingSoon or ScoreMode)));
        ApplyDefaultUnlocks();
        // Removes the unlocks that came from the store; `UnlockLevel` has already taken out the
        // ones added by default.
        lockedLevels.RemoveAll(unlockedLevels.Contains);
        EventsSender.ReportUnLockLevelsInfo(1);
        MethodInvoker.Instance.CallAfterFrames(static _ => EventsSender.ReportUnLockLevelsInfo(2), 3);
    }

    /// <summary>
    /// `Load` alone keeps temporary unlocks and pending announcements; this drops them too.
    /// </summary>
    public void ResetAndLoad()
    {
        temporarilyUnlockedLevels.Clear();
        newlyUnlockedLevels.Clear();
        Load();
    }

    /// <summary>
    /// The test switch opens every level here without adding it to `unlockedLevels`, so
    /// `GetUnlockedLevels` does not show its effect.
    /// </summary>
    public bool IsUnlockedPermanently(LevelInAppName level) => GameUtils.IsTestUnlockAllLevels || unlockedLevels.Contains(level);

    public bool IsUnlockedTemporarily(LevelInAppName level) => temporarilyUnlockedLevels.Contains(level);

    public bool IsUnlocked(LevelInAppName level) => IsUnlockedPermanently(level) || IsUnlockedTemporarily(level);

    public bool IsUnlocked(LevelBase level) => IsUnlocked(level.LevelInAppName);

    /// <summary>
    /// Returns the live list, not a copy: a caller that unlocks levels while looping over it would
    /// break its own enumeration.
    /// </summary>
    public IReadOnlyList<LevelInAppName> GetUnlockedLevels() => unlockedLevels;

    public IReadOnlyList<LevelInAppName> GetLockedLevels() => lockedLevels;

    public IReadOnlyList<LevelInAppName> GetLockedHiddenLevels() => LockedHidden(static _ => true);

    public IReadOnlyList<LevelInAppName> GetLockedHiddenLuckyBoxLevels() => LockedHidden(static level => level.AvailableFromLuckyBox);

    /// <summary>
    /// Works from `lockedLevels`, so a temporarily unlocked level still counts as locked, unlike in
    /// the two hidden-level queries above.
    /// </summary>
    public IReadOnlyList<LevelInAppName> GetLockedLuckyBoxLevels() =>
        lockedLevels.FindAll(static level => !LevelsController.INSTANCE.IsPremiumLevel(level) && LevelsController.INSTANCE.IsAvailableFromLuckyBox(level));

    /// <summary>Returns the newly unlocked level to announce to the player; null if there is none.</summary>
    public LevelBase? GetLastNewlyUnlockedLevel() => newlyUnlockedLevels.Count == 0 ? null : LevelsController.INSTANCE.Level(newlyUnlockedLevels[^1]);

    public void UnlockLevel(LevelInAppName level)
    {
        // Checks the list rather than `IsUnlockedPermanently`, so an unlock is still recorded
        // while the test switch is on. A repeated call raises no event.
        if (unlockedLevels.Contains(level)) return;
        unlockedLevels.Add(level);
        lockedLevels.Remove(level);
        if (!newlyUnlockedLevels.Contains(level)) newlyUnlockedLevels.Add(level);
        UnlockLevelHandler.Raise(level);
        SaveUnlocks();
        EventsSender.ReportUnLockLevelsInfo(1);
    }

    public void UnlockLevel(LevelBase level) => UnlockLevel(level.LevelInAppName);

    /// <summary>Buys a level with the player's coins. A player without energy also gets one energy for the first run.</summary>
    public bool Buy(LevelBase level, int price) => !IsUnlockedPermanently(level.LevelInAppName)
        && CoinsController.Instance.TryBuy(price, EventsDataNames.CurrencyFields.ConsumeSources.BuyLevel, () =>
        {
            // Only an energy of exactly 0 is topped up; with 1 or more the player gets nothing
            // extra.
            if (EnergyController.Instance is { Energy: 0 } energy) energy.AddEnergy(1);
            UnlockLevel(level);
            // The player has just bought the level, so it needs no announcement.
            ClearNewlyUnlocked();
            return true;
        });

    /// <summary>Unlocks a level temporarily. The unlock is not saved.</summary>
    public void UnlockTemporarily(LevelInAppName level)
    {
        if (!temporarilyUnlockedLevels.Contains(level)) temporarilyUnlockedLevels.Add(level);
        // `LevelBase` reads the controller's list `TempLevelNames` to find out whether it has to end the temporary unlock.
        Controller.Instance?.AddTempUnlockLevelsName(level);
    }

    public void UnlockTemporarily(LevelBase level) => UnlockTemporarily(level.LevelInAppName);

    /// <summary>
    /// Takes the level off both lists that `UnlockTemporarily` filled. A permanent unlock stays in
    /// force.
    /// </summary>
    public void EndTemporaryUnlock(LevelInAppName level)
    {
        temporarilyUnlockedLevels.Remove(level);
        Controller.Instance?.TempLevelNames.Remove(level);
    }

    public void ClearNewlyUnlocked() => newlyUnlockedLevels.Clear();

    protected override void Created()
    {
        // `Load` can run more than once, here and after a cloud load, because it clears both lists
        // before it fills them.
        PluginManager.WhenReady(Load);
        CloudSave.LoadCompleteHandler += Load;
    }

    private static IReadOnlyList<LevelInAppName> LockedHidden(Func<LevelBase, bool> matches) =>
        [.. LevelsController.INSTANCE.HiddenLevels.Where(level => !Instance.IsUnlocked(level) && matches(level)).Select(static level => level.LevelInAppName)];

    private void ApplyDefaultUnlocks()
    {
        var group = QVXSDKBindings.getFireBaseIntValue(FireBaseKey.firstLevelAB, 1);
        Log.Info("[LevelsLockController][GetABTest] FireBaseKey.firstLevelAB  value = " + group);
        // Any value except 1 and 2 becomes group 0.
        if (group is not (1 or 2)) group = 0;
        for (var i = 0; i < firstLevelCandidates.Length; i++)
        {
            var candidate = firstLevelCandidates[i];
            var level = Levels.FirstOrDefault(level => level.LevelInAppName == candidate);
            // Group 1 hides `SpringAwake` (index 0) and shows `Spring`; group 0 does the reverse;
            // group 2 hides both. `Beginning` stays visible in each group. A hidden candidate is
            // also offered in the lucky box.
            if (level != null) level.HideWhenIsLocked = level.AvailableFromLuckyBox = candidate != Beginning && i != group;
        }

        foreach (var level in openFromTheStart)
        {
            // A name without an entry in `Levels` passes this check and is unlocked as well.
            if (unlockedLevels.Contains(level) || Levels.Any(other => other.LevelInAppName == level && (other.IsTrialModeAvailable || other.IsPremium)))
                continue;
            UnlockLevel(level);
            // Levels that are unlocked from the start need no announcement.
            newlyUnlockedLevels.Remove(level);
        }

        SaveUnlocks();
    }

    private void SaveUnlocks()
    {
        // Writes only true, so a level missing from the list keeps its stored value.
        foreach (var level in unlockedLevels) PlayerDataStore.Instance.SetBool(KeyPrefix + level, true);
        PlayerDataStore.Instance.SetInt(CountKey, unlockedLevels.Count);
    }
}
