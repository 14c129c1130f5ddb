using System.Globalization;
using static Segno.Game.LevelInAppName;

namespace Segno.Game;

/// <summary>
/// A tower of four songs with a fifth song at its top. Starting a song costs a ticket, which is returned if the song is completed. A player who has
/// completed all four songs can claim the fifth. A tower is open between two dates, and stays closed for players who already own the fifth song.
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

    /// <summary>The tower for which tickets and completed songs count. Opening the page of a tower selects it.</summary>
    public static TowerName CurrentTower { get => Instance.currentTower; set => Instance.currentTower = value; }

    /// <summary>Whether the current level was opened as part of the tower.</summary>
    public bool InTowerRun { get; private set; }

    /// <summary>Whether a ticket was already spent on this song. Restarts are then free.</summary>
    public bool TicketSpent { get; private set; }

    /// <summary>Whether the current run has completed a song of the tower.</summary>
    internal bool HasClimbedInRun { get; private set; }

    /// <summary>The state that opens the page of the open tower; null if no tower is open.</summary>
    internal GameState? OpenPanel => GetOpenTower() switch
    {
        TowerName.Samurai => GameState.TOWER_PANEL1,
        TowerName.VGame => GameState.TOWER_PANEL2,
        _ => null
    };

    /// <summary>The code of the current tower in the statistics.</summary>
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
        LevelBase.LevelExit -= OnLevelExit;
        LevelBase.LevelExit += OnLevelExit;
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

    /// <summary>Returns the open tower that has this level at its top, or <see cref="TowerName.None"/>.</summary>
    public TowerName GetTowerOfLevel(LevelInAppName level) =>
        ladders.Keys.FirstOrDefault(tower => GetTowerFinalLevel(tower) == level && IsTowerOpen(tower));

    /// <summary>
    /// Reads the dates of a tower from a list of "tower|begin|end". "{begin}" and "{end}" stand for the first and last second of the current month.
    /// Returns false if the tower is not in the list.
    /// </summary>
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

    /// <summary>Returns the end of a tower, or null if its dates are unknown.</summary>
    internal DateTime? GetEnd(TowerName tower) => GetTowerDates(tower, out _, out var end) ? ReadDate(end) : null;

    public LevelInAppName GetTowerFinalLevel(TowerName tower) => ladders.TryGetValue(tower, out var levels) ? levels[Steps] : LENGTH;

    public LevelInAppName GetTowerLevel(TowerName tower, int index) =>
        index is >= 0 and < Steps && ladders.TryGetValue(tower, out var levels) ? levels[index] : LENGTH;

    public int GetTicketCount(TowerName tower) => Store.GetInt(TicketKey(tower), MaxTickets);

    public void SetTicketCount(TowerName tower, int n) => Store.SetInt(TicketKey(tower), Math.Clamp(n, 0, MaxTickets));

    /// <summary>Refills the tickets. Returns false if none is missing.</summary>
    internal bool FillTickets(TowerName tower)
    {
        if (GetTicketCount(tower) == MaxTickets) return false;
        SetTicketCount(tower, MaxTickets);
        return true;
    }

    /// <summary>Sells all missing tickets for coins.</summary>
    internal bool BuyTickets(TowerName tower) =>
        CoinsController.Instance.TryBuy(TicketPrice, EventsDataNames.CurrencyFields.ConsumeSources.BuyTowerTicket, () => FillTickets(tower));

    /// <summary>Unlocks the song at the top. Returns false if the player has not completed all other songs.</summary>
    internal bool TakeFinalLevel(TowerName tower)
    {
        if (GetRunningLevelIndex(tower) < Steps || LevelsController.INSTANCE.Level(GetTowerFinalLevel(tower)).OrNull() is not { } level) return false;
        LevelUnlockController.Instance.UnlockLevel(level);
        // The level starts immediately, so the menu must not announce it as new.
        LevelUnlockController.Instance.ClearNewlyUnlocked();
        return true;
    }

    /// <summary>Returns the index of the next song, from 0; 4 if all songs are completed.</summary>
    public int GetRunningLevelIndex(TowerName tower) => Store.GetInt(IndexKey(tower), 0);

    public void SetRunningLevelIndex(TowerName tower, int index) => Store.SetInt(IndexKey(tower), index);

    /// <summary>Returns the index of the next song, from 0; -1 if all songs are completed.</summary>
    public int GetValidRunningLevelIndex(TowerName tower) => GetRunningLevelIndex(tower) is < Steps and var index ? index : -1;

    public LevelInAppName GetRunningLevel(TowerName tower) => GetTowerLevel(tower, GetRunningLevelIndex(tower));

    /// <summary>Returns how many more videos can unlock the song at the top for a trial.</summary>
    public int GetTrialCount(TowerName tower) => Store.GetInt("Tower_Have_Watch_ADNum_" + tower, 5);

    public void SetTrialCount(TowerName tower, int n) => Store.SetInt("Tower_Have_Watch_ADNum_" + tower, n);

    public bool IsSkinDescSeen(TowerName tower) => Store.GetBool(SkinDescKey(tower), false);

    public void SetSkinDescSeen(TowerName tower, bool seen) => Store.SetBool(SkinDescKey(tower), seen);

    /// <summary>Returns the minutes of free revives or free runs that the player gets for the second song of a tower.</summary>
    public int GetHeartTimeReward() => QVXSDKBindings.getCloudIntValue(Section, "TOWER_GIVE_HEART_TIME", 10);

    /// <summary>Returns 2 since 7 April 2020, when the sale of the song at the top ended; before that, 1.</summary>
    public int GetSamuraiPhase() => Clock.Now <= new DateTime(2020, 4, 6, 23, 59, 59) ? 1 : 2;

    private static string TicketKey(TowerName tower) => "Tower_Ticket_Num_" + tower;

    private static string SkinDescKey(TowerName tower) => "Tower_Show_Skin_Desc_Red_Dot" + tower;

    private static string IndexKey(TowerName tower) => "Tower_Running_Level_Index_" + tower;

    // Returns null for an invalid date. Comparisons with null are false, so the tower is then closed.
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

    private void OnLevelExit(LevelBase level)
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

    /// <summary>Calls `call` as if a tower run had just ended. For <see cref="TowerName.None"/>, calls it as after any other run.</summary>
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
