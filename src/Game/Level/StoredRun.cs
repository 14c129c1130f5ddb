namespace Segno.Game;

/// <summary>
/// A won run whose result an older version of the game had stored and not paid yet. Runs of this version need no such record, because all features
/// count them at their end.
/// </summary>
internal static class StoredRun
{
    private const string Key = "WonRun";

    // The number of values that the oldest versions have stored.
    private const int MinLength = 8;

    /// <summary>Gives the missing rewards of the stored run, if there is one, and deletes it.</summary>
    public static void MakeUp()
    {
        var values = Array.ConvertAll(TextList.Numbers<int>(Preferences.GetString(Key)), static number => number ?? 0);
        if (values.Length == 0) return;
        Preferences.SetString(Key, "");
        if (values.Length < MinLength || LevelsController.INSTANCE.Level((LevelInAppName)values[0]).OrNull() is not { } level) return;
        var (tower, isForNotes, hasPassReward, isCounted) = ((TowerName)values[4], values[5] > 0, values[6] > 0, values[7] > 0);
        level.RepeatEnd(diamonds: values[1], newDiamonds: values[2], crowns: values[3], () =>
        {
            if (isCounted) CoinsController.Instance.CompleteMissions(level);
            else Count(level, tower, isForNotes, hasPassReward);
        });
        CoinsController.Instance.PayOwedMissions();
    }

    private static void Count(LevelBase level, TowerName tower, bool isForNotes, bool hasPassReward)
    {
        var passRewards = LevelPassRewardController.Instance;
        if (hasPassReward && passRewards.FindReward((int)level.LevelInAppName) is { } reward) passRewards.PayPassReward(reward);
        MusicNoteActivityManager.Instance.isPlayingActivityLevel = isForNotes;
        TowerController.Instance.RepeatRun(tower, () => LevelBase.RunCounted.Raise(level));
        MusicNoteActivityManager.Instance.isPlayingActivityLevel = false;
    }
}
