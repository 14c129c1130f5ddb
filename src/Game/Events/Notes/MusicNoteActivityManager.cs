using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// An event of two weeks. The player plays four songs in order, and receives music notes for perfect runs. The event's shop sells items for notes, and notes
/// for coins. The shop stays open after the two weeks.
/// </summary>
public sealed partial class MusicNoteActivityManager : Singleton<MusicNoteActivityManager>
{
    private const int Days = 14;
    private const string FirstDay = "Musicial_First_Day";
    private const string NoteAmount = "Musicial_Note_Amount";
    private const string RunningLevelIndex = "Musicial_Running_Level_Index";
    private const string LevelRewardIndex = "Musicial_Level_Reward_Index";
    private const string PassDay = "Musicial_Pass_Day";
    private const string TodayHappen = "Musicial_Today_Happen";
    private const string ClickRedDotToday = "Musicial_Click_RedDot_Today";

    public static Signal NotesChanged = new();

    /// <summary>The songs of the event, in playing order.</summary>
    public LevelInAppName[] activityLevels { get; private set; } = [];
    public bool isInited { get; private set; }
    public int leftDays { get; private set; }
    public int videoRewardNotes => 5;

    /// <summary>Whether the current run belongs to the event.</summary>
    public bool isPlayingActivityLevel { get; set; }

    /// <summary>Whether the event is still running and has a song that the player has not completed.</summary>
    internal bool HasSongs => leftDays > 0 && GetRunningLevelIndex() < activityLevels.Length;

    internal bool IsRewardWaiting => GetLevelRewardIndex() < GetRunningLevelIndex();

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Prepare()
    {
        activityLevels = [Piano, Desert, Mountains, AllAboutUs];
        FillShop();
        PluginManager.WhenReady(OnPluginManagerReady);
    }

    public int GetNotes() => Store.GetInt(NoteAmount, 0);

    public void AddNotes(int count)
    {
        Store.SetInt(NoteAmount, int.CreateSaturating((long)GetNotes() + count));
        NotesChanged.Raise();
    }

    /// <summary>Takes notes from the balance. Returns false, and takes nothing, if there are too few.</summary>
    public bool SpendNotes(int count)
    {
        if (GetNotes() < count) return false;
        AddNotes(-count);
        return true;
    }

    /// <summary>Updates the remaining days. On a new day, also chooses the daily offers again.</summary>
    public void RefreshDay()
    {
        if (!Array.TrueForAll(activityLevels, static name => LevelsController.INSTANCE.Level(name) != null)) return;
        var now = GameUtils.GetServerTime();
        var start = FindStart(now);
        var day = (now - start).Days;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Musicial days dt1={start}  dt2={now}  index={day}"));
        day = Math.Max(day, 0);
        leftDays = Math.Max(Days - day, 0);
        var daysSince = day - Store.GetInt(PassDay, 0);
        if (Daily.IsFromWrongClock(daysSince)) Store.SetInt(PassDay, day);
        // Setting the clock back must not renew the daily offers.
        if (daysSince > 0)
        {
            Store.SetInt(PassDay, day);
            SetClickedRedDotToday(false);
            for (var location = 1; location <= DailyOffers; location++) SetLocationBought(location, false);
        }

        ChooseOffers(isNewDay: daysSince > 0);
        isInited = true;
    }

    // Returns the start of the event: the date in the settings, otherwise the stored date, otherwise today. Ignores a stored date too far in the future.
    private static DateTime FindStart(DateTime now)
    {
        var stored = Store.GetDateTime(FirstDay);
        var start = DateTime.TryParse(GameConfigController.Instance?.basicTime, CultureInfo.InvariantCulture, out var configured) ? configured
            : stored is { } first && !Daily.IsFromWrongClock((now.Date - first.Date).Days) ? first
            : now.Date;
        if (start == stored) return start;
        // A new start date restarts the count of days.
        Store.SetDateTime(FirstDay, start);
        Store.SetInt(PassDay, 0);
        return start;
    }

    public void PlayCurrentLevel()
    {
        var index = GetRunningLevelIndex();
        Log.Info($"Musicial have current index={index}");
        if (index >= activityLevels.Length)
        {
            Log.Info($"Musicial have finish index={index}");
            return;
        }

        isPlayingActivityLevel = true;
        TowerController.Instance.EnterLevel(activityLevels[index], towerRun: false);
    }

    /// <summary>Returns how many songs the player has completed in the event, each with a perfect run.</summary>
    public int GetRunningLevelIndex() => Math.Max(Store.GetInt(RunningLevelIndex, 0), 0);

    /// <summary>Returns for how many songs of the event the player has received notes.</summary>
    public int GetLevelRewardIndex() => Store.GetInt(LevelRewardIndex, 0);

    public void SetLevelRewardIndex(int index) => Store.SetInt(LevelRewardIndex, index);

    /// <summary>
    /// Gives the player the notes for the next completed song: one note for the first song, two for the second, and so on. Returns their number; 0 if no
    /// song waits for its reward.
    /// </summary>
    internal int PayLevel()
    {
        if (!IsRewardWaiting) return 0;
        var notes = GetLevelRewardIndex() + 1;
        SetLevelRewardIndex(notes);
        AddNotes(notes);
        return notes;
    }

    public bool IsClickedRedDotToday() => Store.GetBool(ClickRedDotToday, false);

    public void SetClickedRedDotToday(bool value) => Store.SetBool(ClickRedDotToday, value);

    private void OnPluginManagerReady()
    {
        LevelBase.RunCounted += OnRunCounted;
        GameController.Instance.StateChanged += OnGameStateChanged;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state != GameState.MENU) return;
        if (!TowerController.Instance.IsLoading) isPlayingActivityLevel = false;
        RefreshDay();
    }

    private void OnRunCounted(LevelBase level)
    {
        var index = GetRunningLevelIndex();
        if (isPlayingActivityLevel && index < activityLevels.Length && level.LevelInAppName == activityLevels[index] && level.IsPerfectOnCurrentRun)
            Store.SetInt(RunningLevelIndex, index + 1);
    }
}
