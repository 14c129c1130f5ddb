using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// Manages the towers. A tower has four songs, and a fifth song at its top. Starting a song costs a ticket, which is returned if the song is completed.
/// A player who has completed all four songs can claim the fifth. A tower opens only between two dates, and never for players who own the fifth song.
/// </summary>
public sealed partial class TowerController : Singleton<TowerController>
{
    /// <summary>The number of songs in a tower below the song at its top.</summary>
    internal const int Steps = 4;

    internal const int MaxTickets = 3;
    private const int TicketPrice = 300;
    private const int StepWithFreeTime = 1;
    private const string Section = "CLOUD_SESSION_ACTIVITY";
    private const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    private static readonly Dictionary<TowerName, LevelInAppName[]> ladders = new()
    {
        [TowerName.Samurai] = [Autumn, TheWar, Chaos, China, Samurai],
        [TowerName.VGame] = [Mountains, Pirates, Chaos, China, VideoGame],
    };

    private TowerName currentTower;

    /// <summary>The tower that the player has chosen. Opening the page of a tower chooses it.</summary>
    public static TowerName CurrentTower { get => Instance.currentTower; set => Instance.currentTower = value; }

    /// <summary>Whether runs currently count for a tower.</summary>
    public bool InTowerRun { get; private set; }

    /// <summary>Whether the player has already spent a ticket on the current song. Restarts of the song are then free.</summary>
    public bool TicketSpent { get; private set; }

    /// <summary>Whether the latest run counted for a tower and completed its song.</summary>
    internal bool HasClimbedInRun { get; private set; }

    /// <summary>The game state that shows the page of the open tower; null if no tower is open.</summary>
    internal GameState? OpenPanel => GetOpenTower() switch
    {
        TowerName.Samurai => GameState.TOWER_PANEL1,
        TowerName.VGame => GameState.TOWER_PANEL2,
        _ => null
    };

    /// <summary>A number that stands for the current tower in reports for the statistics.</summary>
    internal static int ReportCode => CurrentTower switch { TowerName.VGame => 4, TowerName.Samurai => 3, _ => 0 };

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Initialize()
    {
        VZ_AssetBundleController.DownloadCompleteEvent -= OnDownloadComplete;
        VZ_AssetBundleController.DownloadCompleteEvent += OnDownloadComplete;
        VZ_AssetBundleController.DownloadFailEvent -= OnDownloadFail;
        VZ_AssetBundleController.DownloadFailEvent += OnDownloadFail;
        VZ_AssetBundleController.DownloadNetworkNotReachable -= OnDownloadFail;
        VZ_AssetBundleController.DownloadNetworkNotReachable += OnDownloadFail;
        LevelBase.LevelUnloadedEvent -= OnLevelUnloaded;
        LevelBase.LevelUnloadedEvent += OnLevelUnloaded;
        LevelBase.RunCounted -= OnRunCounted;
        LevelBase.RunCounted += OnRunCounted;
        LevelBase.LevelStarted -= OnLevelStarted;
        LevelBase.LevelStarted += OnLevelStarted;
    }

    public bool IsTowerOpen(TowerName tower)
    {
        if (ActivityController.IsBeginner || !ladders.ContainsKey(tower)) return false;
        if (LevelsController.INSTANCE.Level(GetTowerFinalLevel(tower)) == null
            || LevelUnlockController.Instance.IsUnlockedPermanently(GetTowerFinalLevel(tower)))
            return false;
        return GetTowerDates(tower, out var begin, out var end) && ReadDate(begin) < Clock.Now && ReadDate(end) > Clock.Now;
    }

    public TowerName GetOpenTower() => IsTowerOpen(TowerName.Samurai) ? TowerName.Samurai : IsTowerOpen(TowerName.VGame) ? TowerName.VGame : TowerName.None;

    /// <summary>Returns the tower that has `level` at its top. Returns <see cref="TowerName.None"/> if there is no such tower or the tower is closed.</summary>
    public TowerName GetTowerOfLevel(LevelInAppName level) =>
        ladders.Keys.FirstOrDefault(tower => GetTowerFinalLevel(tower) == level && IsTowerOpen(tower));

    /// <summary>Reads the times at which a tower opens and closes. Returns false if the tower has no such times.</summary>
    public bool GetTowerDates(TowerName tower, out string begin, out string end)
    {
        var month = new DateTime(Clock.Now.Year, Clock.Now.Month, 1);
        var fields = QVXSDKBindings.getCloudStringValue(Section, "TOWER_TIME_BEGIN_END", "Samurai|2020-03-26 00:00:00|2020-05-07 23:59:59")
            .Replace("{begin}", Write(month)).Replace("{end}", Write(month.AddMonths(1).AddSeconds(-1))).Split('|');
        var place = fields.Length % 3 == 0 ? Array.IndexOf(fields, tower.ToString()) : -1;
        (begin, end) = place >= 0 && place + 2 < fields.Length ? (fields[place + 1], fields[place + 2]) : ("", "");
        return begin.Length > 0;

        static string Write(DateTime time) => time.ToString(DateFormat, CultureInfo.InvariantCulture);
    }

    /// <summary>Returns the time at which a tower closes, or null if this time is unknown.</summary>
    internal DateTime? GetEnd(TowerName tower) => GetTowerDates(tower, out _, out var end) ? ReadDate(end) : null;

    public LevelInAppName GetTowerFinalLevel(TowerName tower) => ladders.TryGetValue(tower, out var levels) ? levels[Steps] : LENGTH;

    public LevelInAppName GetTowerLevel(TowerName tower, int index) =>
        index is >= 0 and < Steps && ladders.TryGetValue(tower, out var levels) ? levels[index] : LENGTH;

    public int GetTicketCount(TowerName tower) => Store.GetInt(TicketKey(tower), MaxTickets);

    public void SetTicketCount(TowerName tower, int n) => Store.SetInt(TicketKey(tower), Math.Clamp(n, 0, MaxTickets));

    /// <summary>Gives the player all missing tickets of a tower. Returns false if no ticket is missing.</summary>
    internal bool FillTickets(TowerName tower)
    {
        if (GetTicketCount(tower) == MaxTickets) return false;
        SetTicketCount(tower, MaxTickets);
        return true;
    }

    /// <summary>Sells all missing tickets of a tower to the player for coins.</summary>
    internal bool BuyTickets(TowerName tower) =>
        CoinsController.Instance.TryBuy(TicketPrice, EventsDataNames.CurrencyFields.ConsumeSources.BuyTowerTicket, () => FillTickets(tower));

    /// <summary>Unlocks the song at the top of a tower. Returns false if the player has not completed all other songs of the tower.</summary>
    internal bool TakeFinalLevel(TowerName tower)
    {
        if (GetRunningLevelIndex(tower) < Steps || LevelsController.INSTANCE.Level(GetTowerFinalLevel(tower)).OrNull() is not { } level) return false;
        LevelUnlockController.Instance.UnlockLevel(level);
        // The game opens the level next, so the menu must not announce it as new.
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        return true;
    }

    /// <summary>Returns the index of the next song of a tower, counted from 0. Returns 4 if all songs below the top are completed.</summary>
    public int GetRunningLevelIndex(TowerName tower) => Store.GetInt(IndexKey(tower), 0);

    public void SetRunningLevelIndex(TowerName tower, int index) => Store.SetInt(IndexKey(tower), index);

    /// <summary>Returns the index of the next song of a tower, counted from 0. Returns -1 if all songs below the top are completed.</summary>
    public int GetValidRunningLevelIndex(TowerName tower) => GetRunningLevelIndex(tower) is < Steps and var index ? index : -1;

    public LevelInAppName GetRunningLevel(TowerName tower) => GetTowerLevel(tower, GetRunningLevelIndex(tower));

    /// <summary>Returns how often the player can still watch a video to try the song at the top of a tower.</summary>
    public int GetTrialCount(TowerName tower) => Store.GetInt("Tower_Have_Watch_ADNum_" + tower, 5);

    public void SetTrialCount(TowerName tower, int n) => Store.SetInt("Tower_Have_Watch_ADNum_" + tower, n);

    public bool IsSkinDescSeen(TowerName tower) => Store.GetBool(SkinDescKey(tower), false);

    public void SetSkinDescSeen(TowerName tower, bool seen) => Store.SetBool(SkinDescKey(tower), seen);

    /// <summary>Returns for how many minutes revives or runs are free after the player has completed the second song of a tower.</summary>
    public int GetHeartTimeReward() => QVXSDKBindings.getCloudIntValue(Section, "TOWER_GIVE_HEART_TIME", 10);

    /// <summary>Returns the phase of the samurai tower: 1 until the end of 6 April 2020, 2 after that.</summary>
    public int GetSamuraiPhase()
    {
        var distance = Clock.Now - new DateTime(2020, 4, 6, 23, 59, 59);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Samurai ................ distance time={distance.TotalSeconds}"));
        return distance <= TimeSpan.Zero ? 1 : 2;
    }

    private static string TicketKey(TowerName tower) => "Tower_Ticket_Num_" + tower;

    private static string SkinDescKey(TowerName tower) => "Tower_Show_Skin_Desc_Red_Dot" + tower;

    private static string IndexKey(TowerName tower) => "Tower_Running_Level_Index_" + tower;

    // Returns null if the date is invalid. The tower is then closed.
    private static DateTime? ReadDate(string text) =>
        DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : null;

    private static void Report(int action) =>
        EventsSender.EventTowerActivityReport(action, Instance.GetRunningLevelIndex(CurrentTower) is < Steps and var index ? 7 + index : 6, ReportCode);

    private void OnLevelStarted(LevelBase level)
    {
        HasClimbedInRun = false;
        if (!InTowerRun || !IsTowerOpen(CurrentTower))
        {
            TicketSpent = false;
            return;
        }

        if (TicketSpent) return;
        SetTicketCount(CurrentTower, GetTicketCount(CurrentTower) - 1);
        TicketSpent = true;
        LevelStack.Clear();
    }

    private void OnRunCounted(LevelBase level)
    {
        var enough = World.Find<DebugController>() is { } debug ? debug.PassLevelPercent : 100;
        if (!InTowerRun || level.PercentInfo.ActualPercent < enough) return;
        HasClimbedInRun = true;
        Report(4);
        SetTicketCount(CurrentTower, GetTicketCount(CurrentTower) + 1);
        var index = GetRunningLevelIndex(CurrentTower);
        if (index == StepWithFreeTime) GrantHeartTime();
        SetRunningLevelIndex(CurrentTower, Math.Min(index + 1, Steps));
    }

    /// <summary>Calls `call` as if a run in `tower` had just ended. <see cref="TowerName.None"/> stands for a run outside the towers.</summary>
    internal void RepeatRun(TowerName tower, Action call)
    {
        if (tower != TowerName.None) (currentTower, InTowerRun) = (tower, true);
        call();
        InTowerRun = false;
    }

    private void GrantHeartTime()
    {
        if (HeartsController.Instance.IsHeartsMode) HeartsController.Instance.AddInfiniteMinutes(GetHeartTimeReward());
        else EnergyController.Instance?.AddInfiniteMinutes(GetHeartTimeReward());
    }
}
