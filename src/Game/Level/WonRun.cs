using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Stores a won run at the finish, because its result screen opens seconds later. If the player leaves or the program ends before that, the menu or
/// the next start gives the missing rewards.
/// </summary>
internal sealed class WonRun : Singleton<WonRun>
{
    private const string Key = "WonRun";

    private static string Stored { get => Preferences.GetString(Key); set => Preferences.SetString(Key, value); }

    /// <summary>Stores a won run at once.</summary>
    public void Keep(LevelBase level)
    {
        Stored = new Record(level.LevelInAppName, level.CurrentDiamontsCollected, level.DiamontsSinceStart, level.CurrentRunStarsCollected,
            TowerController.Instance.InTowerRun ? TowerController.CurrentTower : TowerName.None, MusicNoteActivityManager.Instance.isPlayingActivityLevel,
            LevelPassRewardController.Instance.IsPassRewardEarned, IsCounted: false, LevelsController.IsScoreMode).Text;
        PlayerDataStore.Instance.SaveAtOnce();
    }

    /// <summary>Marks the stored run as counted by tasks and events, so that they do not count it again.</summary>
    public void MarkCounted()
    {
        if (Record.Read(Stored) is { } run) Stored = (run with { IsCounted = true }).Text;
    }

    /// <summary>Marks the reward for the first completion as paid, so that the next start does not give it again.</summary>
    public void MarkPassRewardPaid()
    {
        if (Record.Read(Stored) is { HasPassReward: true } run) Stored = (run with { HasPassReward = false }).Text;
    }

    /// <summary>Gives the missing rewards of the stored run.</summary>
    public void MakeUp()
    {
        var run = Record.Read(Stored);
        Stored = "";
        if (run is null || LevelsController.INSTANCE.Level(run.Level).OrNull() is not { } level) return;
        Log.Info($"The last run of {run.Level} was won and ended before its result was left");
        level.RepeatEnd(run.Diamonds, run.NewDiamonds, run.Crowns, () =>
        {
            if (!run.IsCounted) Count(run, level);
            // Runs in score mode complete no missions.
            if (run.IsForPoints) return;
            CoinsController.Instance.GetMissionsParams(level, out _, out _, out _);
            CoinsController.Instance.PayOwedMissions();
        });
    }

    protected override void Created() => GameController.Instance.StateChanged += (state, _) =>
    {
        if (state is not (GameState.MENU or GameState.LEVEL_PICK or GameState.TAP_TO_PLAY) || Stored.Length == 0) return;
        // The player left this run before its result screen, so tasks and events have not counted it. Give its rewards now.
        if (Record.Read(Stored) is { IsCounted: false }) MakeUp();
        else Stored = "";
    };

    private static void Count(Record run, LevelBase level)
    {
        if (run.HasPassReward && LevelPassRewardController.Instance.FindReward((int)run.Level) is { } reward)
            LevelPassRewardController.Instance.PayPassReward(reward);
        MusicNoteActivityManager.Instance.isPlayingActivityLevel = run.IsForNotes;
        TowerController.Instance.RepeatRun(run.Tower, level.ReportEnd);
        MusicNoteActivityManager.Instance.isPlayingActivityLevel = false;
    }

    private sealed record Record(
        LevelInAppName Level, int Diamonds, int NewDiamonds, int Crowns, TowerName Tower, bool IsForNotes, bool HasPassReward, bool IsCounted,
        bool IsForPoints)
    {
        // The number of values in a run that an older version has stored. Older versions did not store `IsForPoints`.
        private const int MinLength = 8;

        public string Text => string.Create(CultureInfo.InvariantCulture,
            $"{(int)Level},{Diamonds},{NewDiamonds},{Crowns},{(int)Tower},{Flag(IsForNotes)},{Flag(HasPassReward)},{Flag(IsCounted)},{Flag(IsForPoints)}");

        /// <summary>Reads a stored run. Returns null if the text contains none.</summary>
        public static Record? Read(string text)
        {
            var numbers = Array.ConvertAll(TextList.Numbers<int>(text), static number => number ?? 0);
            return numbers.Length >= MinLength
                ? new((LevelInAppName)numbers[0], numbers[1], numbers[2], numbers[3], (TowerName)numbers[4], numbers[5] > 0, numbers[6] > 0, numbers[7] > 0,
                    numbers.ElementAtOrDefault(MinLength) > 0)
                : null;
        }

        private static int Flag(bool isSet) => isSet ? 1 : 0;
    }
}
