using static Segno.Game.AchievementType;

namespace Segno.Game;

/// <summary>An achievement of a level: its conditions and the player's progress.</summary>
public sealed class AchievementTaskEvaluator(LevelInAppName level, int index, Achievement_AchievementTask row)
{
    private const string KeyPrefix = "Achievment";

    // The conditions, sorted by type. Conditions that the table leaves out have no entry.
    private readonly SortedList<AchievementType, AchievementCondition> conditions = new(Read(row));

    private AchievementState state;

    public LevelInAppName level { get; } = level;
    public string infoKey { get; } = row.Info;
    public string nameKey { get; } = row.Name;
    public string unlockIcon { get; } = row.UnLockIcon;
    public string lockIcon { get; } = row.LockIcon;

    /// <summary>
    /// Whether the page shows how many tries were used. True if the achievement needs an exact number of tries other than 1.
    /// </summary>
    public bool ShowsAttemptProgress => Tries is { target: not 1, comparison: 1 };

    public AchievementCondition? Tries => HasCondition(PlayTime) ? conditions[PlayTime] : null;

    /// <summary>Whether the player owns the level that the achievement names.</summary>
    public bool IsTargetLevelOwned => Target is { } target && LevelUnlockController.Instance.IsUnlockedPermanently(target);

    private LevelInAppName? Target =>
        HasCondition(LevelNum) && (LevelInAppName)conditions[LevelNum].target is not (LevelInAppName.ComingSoon or LevelInAppName.ScoreMode) and var target
            ? target
            : null;

    // The conditions other than `LevelNum` and `HaveLevel`.
    private IEnumerable<KeyValuePair<AchievementType, AchievementCondition>> Counted =>
        conditions.Where(static entry => entry.Key is not (None or LevelNum or HaveLevel) && entry.Value.IsPresent);

    public bool HasCondition(AchievementType type) => conditions.TryGetValue(type, out var condition) && condition.IsPresent;

    /// <summary>Returns the current state and stores it. A received achievement stays received as long as its conditions hold.</summary>
    public AchievementState GetState()
    {
        var asked = conditions.Where(static entry => entry.Key is not (None or LevelNum) && entry.Value.IsPresent)
            .Select(static entry => entry.Value).ToArray();
        var isMet = Target is not null && asked.Length > 0 && Array.TrueForAll(asked, static condition => condition.IsMet);
        SetState(!isMet ? AchievementState.Unfinished : state == AchievementState.HaveToReceive ? state : AchievementState.CompletedNotReceive);
        return state;
    }

    public void SetState(AchievementState value)
    {
        state = value;
        PlayerDataStore.Instance.SetInt(Key("state"), (int)value);
    }

    public void LoadState()
    {
        foreach (var (type, condition) in conditions) condition.current = PlayerDataStore.Instance.GetInt(Key((int)type), 0);
        state = (AchievementState)PlayerDataStore.Instance.GetInt(Key("state"), 0);
        SetHaveLevel(IsTargetLevelOwned ? 1 : -1);
    }

    public void SetHaveLevel(int value)
    {
        if (conditions.ContainsKey(HaveLevel)) Store(HaveLevel, value);
    }

    /// <summary>
    /// Counts an event of a run for the condition `type`. If the player has made too many tries, `allowStartReset` restarts all counters before the
    /// event, and `exitCheck` restarts the counters of unmet conditions after the event.
    /// </summary>
    public void Evaluate(AchievementType type, int amount, bool allowStartReset, bool exitCheck)
    {
        if (GetState() != AchievementState.Unfinished)
        {
            Note("[AchievementTask][RefreshData] 该任务已经完成; count = ");
            return;
        }

        if (HasCondition(LevelNum) && HasCondition(HaveLevel))
        {
            SetHaveLevel(IsTargetLevelOwned ? 1 : 0);
            if (!IsTargetLevelOwned)
            {
                Note("[AchievementTask][RefreshData] 没有指定的关卡:");
                return;
            }
        }

        if (HasCondition(UseLine)) Store(UseLine, (int)(LineCustomizationController.Instance?.CurrentSettings.OrNull()?.Type ?? LineCustomizationNames.Line));
        if (allowStartReset && AreTriesUsedUp()) Reset(static _ => true, PlayTime);
        if (HasCondition(type) && type is not (HaveLevel or UseLine))
            Store(type, type is LevelProcess or LevelDiamond or LevelCrownNum ? amount : conditions[type].current + amount);
        if (Target is not null && HasCondition(UseLine) && !conditions[UseLine].IsMet)
        {
            // A run with the wrong skin resets all counters.
            Reset(static _ => true, None);
            Store(UseLine, -1);
            Note("[AchievementTask][RefreshData] 皮肤不对; count = ");
            return;
        }

        if (!HasCondition(type)) return;
        if (exitCheck && AreTriesUsedUp()) Reset(static condition => !condition.IsMet, PlayTime);
        Note("[AchievementTask][RefreshData] 成就状态:" + GetState() + "; count = ");
    }

    private static Dictionary<AchievementType, AchievementCondition> Read(Achievement_AchievementTask row)
    {
        var columns = new[] { row.PlayTime, row.LevelNum, row.HaveLevel, row.UseLine, row.LevelProcess,
            row.LevelDiamond, row.LevelCrownNum, row.HurtConsumption, row.LevelStartFromResurrection };
        return columns.Index().Select(static column => ((AchievementType)(column.Index + 1), AchievementCondition.Parse(column.Item)))
            .Where(static entry => entry.Item2 is not null).ToDictionary(static entry => entry.Item1, static entry => entry.Item2!);
    }

    private bool AreTriesUsedUp() => Target is not null && Tries is { IsExhausted: true } && GetState() == AchievementState.Unfinished;

    // Sets the counters for which `isReset` returns true to 0. The counter `countsAsOne` becomes 1 instead.
    private void Reset(Func<AchievementCondition, bool> isReset, AchievementType countsAsOne)
    {
        foreach (var (type, condition) in Counted.ToArray())
            if (isReset(condition)) Store(type, type == countsAsOne ? 1 : 0);
    }

    private void Store(AchievementType type, int value)
    {
        conditions[type].current = value;
        PlayerDataStore.Instance.SetInt(Key((int)type), value);
    }

    private void Note(string what) => CommonUtils.Log(what, index);

    private string Key(object what) => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{KeyPrefix}{(int)level}{index}{what}");
}
