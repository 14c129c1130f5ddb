using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// Two weeks of music notes: four songs pay them for a perfect run, one after the other, and a shop sells things for them, three of which change from
/// day to day. The shop stays open behind the two weeks.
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

    /// <summary>The balance of notes has changed.</summary>
    public static Signal NotesChanged = new();

    /// <summary>In the order in which they are played.</summary>
    public LevelInAppName[] activityLevels { get; private set; } = [];
    public bool isInited { get; private set; }
    public int leftDays { get; private set; }
    public int videoRewardNotes => 5;

    /// <summary>The run belongs to the activity, and leads back to it.</summary>
    public bool isPlayingActivityLevel { get; set; }

    /// <summary>There is time, and a song left to play in it.</summary>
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
        Store.SetInt(NoteAmount, GetNotes() + count);
        NotesChanged.Raise();
    }

    /// <summary>False, and nothing taken, where there are too few.</summary>
    public bool SpendNotes(int count)
    {
        if (GetNotes() < count) return false;
        AddNotes(-count);
        return true;
    }

    /// <summary>Looks at the calendar; a new day brings new offers.</summary>
    public void RefreshDay()
    {
        if (!Array.TrueForAll(activityLevels, static name => LevelsController.INSTANCE.Level(name) != null)) return;
        var now = GameUtils.GetServerTime();
        var day = Math.Max((now - FindStart(now)).Days, 0);
        leftDays = Math.Max(Days - day, 0);
        var daysSince = day - Store.GetInt(PassDay, 0);
        if (Daily.IsFromWrongClock(daysSince)) Store.SetInt(PassDay, day);
        // A clock that was set back brings no second set.
        if (Store.GetString(TodayHappen, "").Length == 0 || daysSince > 0)
        {
            Store.SetInt(PassDay, day);
            SetClickedRedDotToday(false);
            ChangeOffers();
        }

        isInited = true;
    }

    // The moment that the settings name, or else the day on which this player first saw the menu with all levels of the activity.
    private static DateTime FindStart(DateTime now)
    {
        var stored = Store.GetDateTime(FirstDay);
        var start = DateTime.TryParse(GameConfigController.Instance?.basicTime, CultureInfo.InvariantCulture, out var configured) ? configured
            : stored is { } first && !Daily.IsFromWrongClock((now.Date - first.Date).Days) ? first
            : now.Date;
        if (start == stored) return start;
        // Days are counted anew from another start.
        Store.SetDateTime(FirstDay, start);
        Store.SetInt(PassDay, 0);
        return start;
    }

    public void PlayCurrentLevel()
    {
        if (GetRunningLevelIndex() >= activityLevels.Length) return;
        isPlayingActivityLevel = true;
        TowerController.Instance.EnterLevel(activityLevels[GetRunningLevelIndex()], towerRun: false);
    }

    /// <summary>Songs of the activity that have been played perfectly.</summary>
    public int GetRunningLevelIndex() => Math.Max(Store.GetInt(RunningLevelIndex, 0), 0);

    /// <summary>Songs of the activity that have been paid.</summary>
    public int GetLevelRewardIndex() => Store.GetInt(LevelRewardIndex, 0);

    public void SetLevelRewardIndex(int index) => Store.SetInt(LevelRewardIndex, index);

    /// <summary>Pays the next song that was played perfectly, each one more note than the last; answers how many, 0 when all are paid.</summary>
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
        LevelBase.LevelExit += OnLevelExit;
        GameController.Instance.StateChanged += OnGameStateChanged;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state != GameState.MENU) return;
        if (!TowerController.Instance.IsLoading) isPlayingActivityLevel = false;
        RefreshDay();
    }

    private void OnLevelExit(LevelBase level)
    {
        var index = GetRunningLevelIndex();
        if (isPlayingActivityLevel && index < activityLevels.Length && level.LevelInAppName == activityLevels[index] && level.IsPerfectOnCurrentRun)
            Store.SetInt(RunningLevelIndex, index + 1);
    }
}
