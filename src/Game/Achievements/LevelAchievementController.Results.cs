using static Segno.Game.EventsDataNames.CurrencyFields;

namespace Segno.Game;

// Results that count for medals: the best results of each level, and the seven roads through the fair (the level `Park`).
public sealed partial class LevelAchievementController
{
    public const int ClownNumbers = 7;

    private const string ClownKey = "Medal_Skin_Clown_Number";
    private const string SongRewardKey = "Have_Medal_Song_Reward";

    private int ClownNumbersCollected => BitOperations.PopCount((uint)GetClownMask() & (1 << ClownNumbers) - 1);

    public bool GetLevelPerfect(LevelInAppName level) => Store.GetBool($"{level}_CurrentLevelPerfect_Achievement", false);

    public void SetLevelPerfect(LevelInAppName level, bool value) => Store.SetBool($"{level}_CurrentLevelPerfect_Achievement", value);

    public float GetLevelBestPercent(LevelInAppName level) => Store.GetFloat($"{level}_CurrentLevelPercent_Achievement", 0);

    public void SetLevelBestPercent(LevelInAppName level, float value) => Store.SetFloat($"{level}_CurrentLevelPercent_Achievement", value);

    public int GetLevelBestDiamonds(LevelInAppName level) => Store.GetInt($"{level}_CurrentLevelDiamonts_Achievement", 0);

    public void SetLevelBestDiamonds(LevelInAppName level, int value) => Store.SetInt($"{level}_CurrentLevelDiamonts_Achievement", value);

    public bool IsLevelUnlockedPermanently(LevelInAppName level) => LevelUnlockController.Instance.IsUnlockedPermanently(level);

    /// <summary>Returns the recorded roads through the fair (the level `Park`) as bits. The lowest bit is road 1.</summary>
    public int GetClownMask() => Store.GetBits(ClownKey);

    public void SetClownNumber(int number, bool on)
    {
        var (mask, bit) = (GetClownMask(), 1 << number - 1);
        if (number is < 1 or > ClownNumbers || !on && (mask & bit) == 0) return;
        Store.SetInt(ClownKey, on ? mask | bit : mask & ~bit);
    }

    public bool IsClownNumberCollected(int number) => number is >= 1 and <= ClownNumbers && (GetClownMask() & 1 << number - 1) != 0;

    /// <summary>
    /// Stores the percentage and the diamonds of a run if they are the level's best. Also records the roads of a complete run through the fair in the
    /// jester's skin.
    /// </summary>
    public void RecordRun(LevelBase level, int percent)
    {
        var id = level.LevelInAppName;
        if (percent > GetLevelBestPercent(id)) SetLevelBestPercent(id, percent);
        if (level.CurrentDiamontsCollected > GetLevelBestDiamonds(id)) SetLevelBestDiamonds(id, level.CurrentDiamontsCollected);
        if (percent >= 100 && id == LevelInAppName.Park) RecordJesterPaths();
    }

    /// <summary>Records the roads that a run has taken through the fair (the level `Park`), but only in the jester's skin.</summary>
    public void RecordJesterPaths()
    {
        if (LineCustomizationController.Instance?.CurrentSettings.OrNull() is not { Type: LineCustomizationNames.Jester } skin) return;
        skin.GetCurrentLineSpecialInfo(out _, out var first, out var second);
        SetClownNumber(first + 1, true);
        SetClownNumber(second + 1, true);
    }

    public bool HasSongReward() => Store.GetBool(SongRewardKey, false);

    public void SetHaveSongReward(bool value) => Store.SetBool(SongRewardKey, value);

    /// <summary>
    /// Gives the extra reward for the medal of the first songs: a skin and coins, or more coins to players who own the skin. Each call gives the
    /// reward again, so callers must check first. Returns whether the skin was given.
    /// </summary>
    public bool GrantMedalSkinReward()
    {
        var hasSkin = LineCustomizationController.Instance?.IsPermanentUnlocked(LineCustomizationNames.Particle3) == true;
        Rewards.Give(LuckyBoxController.Reward.COINS, hasSkin ? 1000 : 500, ProduceSources.LevelAchievemntRewards);
        if (!hasSkin) Rewards.Give(LuckyBoxController.Reward.LINE_SKIN, (int)LineCustomizationNames.Particle3, ProduceSources.LevelAchievemntRewards);
        return !hasSkin;
    }
}
