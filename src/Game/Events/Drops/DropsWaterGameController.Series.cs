using System.Globalization;

namespace Segno.Game;

// Manages the order of the stages and the time limit of each.
public sealed partial class DropsWaterGameController
{
    private const int Stages = 3;

    // The version of the series, which is part of most storage keys. With a new version, all players start the series again.
    private const string VersionAcitivityLog = "6";
    private const string Over = "-1";
    private const string ItemSpecialCollect = "VZ_ITEMSPECIALCOLLECT_KEY_";
    private const string SpecialActivityOrder = "VZ_SPECIALACTIVITYORDER_KEY_";
    private const string GetActivityId = "VZ_GETACTIVITYID_KEY_";
    private const string IsCanReceive = "VZ_ISCANRECEIVE_KEY_";
    private const string OpenGiftCount = "VZ_OPENGIFTCOUNT_KEY_";
    private const string DropWaterEndTime = "VZ_DROPWATERENDTIME_";
    private const string WatchVedioCount = "VZ_WATHCVEDIOCOUNT_KEY_";
    private const string GiftAnimaSwitch = "VZ_GIFTANIMASWITCH_";

    private static readonly string[] stageKeys =
        [ItemSpecialCollect, OpenGiftCount, DropWaterEndTime, GetActivityId, WatchVedioCount, SpecialVideoPanel.DaySavedKey,
            SpecialVideoPanel.DayKey, SpecialVideoPanel.InfiniteKey, IsCanReceive, GiftAnimaSwitch];

    private DropsWaterActivityConfig? stage;
    private DateTime? endTime;
    private float tempDataTime;

    /// <summary>Raised with the remaining minutes while the time of a stage runs.</summary>
    public static Signal<double> OnDropWaterDateTimeChanage = new();

    /// <summary>The current stage and the ones after it, as "id|position;id|position". If the series is over, this is "-1".</summary>
    public string Order { get => GetString(SpecialActivityOrder, ""); private set => SaveString(SpecialActivityOrder, value); }

    /// <summary>Whether all stages are over.</summary>
    internal bool IsOver => Order == Over;

    /// <summary>The remaining minutes of the stage; -1 if no time is running.</summary>
    public double TotalMinutes => endTime is { } end && end > GameUtils.GetServerTime() ? (end - GameUtils.GetServerTime()).TotalMinutes : -1;

    /// <summary>The end of the current stage; null while no time limit runs.</summary>
    internal DateTime? EndTime => endTime;

    /// <summary>The indices, from 0, of the stages whose reward was taken.</summary>
    public List<int> ActivityRotationTraining => [.. Enumerable.Range(0, Stages).Where(static index => Instance.IsRewarded(index + 1))];

    public int GetInt(string key, int defaultValue) => Preferences.GetInt(key + VersionAcitivityLog, defaultValue);
    public void SaveInt(string key, int value) => Preferences.SetInt(key + VersionAcitivityLog, value);
    public string GetString(string key, string defaultValue) => Preferences.GetString(key + VersionAcitivityLog, defaultValue);
    public void SaveString(string key, string value) => Preferences.SetString(key + VersionAcitivityLog, value);
    public void DeleteKeyData(string key) => Preferences.Delete(key + VersionAcitivityLog);

    public void Initialize()
    {
        endTime = ReadTime(GetString(DropWaterEndTime, ""));
        InitOrderActivity();
        LoadStage();
        RefreshData();
        StartTime();
    }

    /// <summary>Starts the time limit of the stage, unless it is already running or the event is closed.</summary>
    public void StartTime()
    {
        if (endTime is not null || stage is null || !IsOpenSpecialActivity()) return;
        var end = GameUtils.GetServerTime().AddMinutes(stage.activityTime);
        endTime = end;
        SaveString(DropWaterEndTime, string.Create(CultureInfo.InvariantCulture, $"{end.Year},{end.Month},{end.Day},{end.Hour},{end.Minute},{end.Second}"));
        OnDropWaterDateTimeChanage.Raise(TotalMinutes);
    }

    /// <summary>Removes the time limit of the stage.</summary>
    internal void StopTime()
    {
        DeleteKeyData(DropWaterEndTime);
        endTime = null;
    }

    public void OnUpdateCall()
    {
        if (endTime is not { } end) return;
        tempDataTime += Clock.RealFrameTime;
        if (tempDataTime < 1) return;
        tempDataTime = 0;
        if (end < GameUtils.GetServerTime()) TimeEndCallBack();
        else OnDropWaterDateTimeChanage.Raise(TotalMinutes);
    }

    /// <summary>Deletes the progress of the current stage. The list of rewarded stages is kept.</summary>
    public void ClearAllData(bool isAll = true)
    {
        endTime = null;
        foreach (var key in stageKeys) DeleteKeyData(key);
    }

    private static DateTime? ReadTime(string text) =>
        TextList.Numbers<int>(text) is [{ } year, { } month, { } day, { } hour, { } minute, { } second]
        && DateTime.TryParse($"{year:D4}-{month:D2}-{day:D2}T{hour:D2}:{minute:D2}:{second:D2}", CultureInfo.InvariantCulture, out var time) ? time : null;

    private static (int Id, int Place) ReadEntry(string text) => TextList.Numbers<int>(text, "|") is [{ } id, { } place] ? (id, place) : default;

    private static string RewardKey(int id) => $"VZ_STAGE{id}_REWARD_KEY_";

    private bool IsRewarded(int id) => GetInt(RewardKey(id), 0) == 1;

    // Creates the order of the stages. After the last stage, the stages whose reward was not taken start again.
    private void InitOrderActivity()
    {
        if (IsOver && ActivityRotationTraining.Count < Stages) Order = "";
        if (Order.Length > 0) return;
        var stages = Enumerable.Range(1, Stages)
            .Select(SpecialActivityConverter.FromId).OfType<DropsWaterActivityConfig>().Where(row => row.order != -1 && !IsRewarded(row.id)).ToList();
        // If there is no stage and the player has taken no reward yet, the order stays empty, so that the series can start later.
        if (stages.Count > 0 || ActivityRotationTraining.Count > 0) SetOrder(stages.Select(static row => (row.id, row.order)));
    }

    private void SetOrder(IEnumerable<(int Id, int Place)> entries)
    {
        (int Id, int Place)[] ordered = [.. entries.OrderBy(static entry => entry.Place)];
        Order = ordered.Length == 0 ? Over : string.Join(';', ordered.Select(static entry => $"{entry.Id}|{entry.Place}"));
        if (ordered.Length > 0) SaveInt(GetActivityId, ordered[0].Id);
    }

    // Loads the current stage. A stage with a full bar stays current until its reward is taken.
    private void LoadStage()
    {
        if (IsOver) return;
        var waiting = GetInt(IsCanReceive, -1);
        stage = SpecialActivityConverter.FromId(waiting > 0 ? waiting : GetInt(GetActivityId, 0));
        IsOpenActivity = stage is { isOpen: 1 };
        if (!IsOpenActivity) stage = null;
        if (stage is null) return;
        ActivityId = stage.id;
        MaxSpecialGemsCount = Math.Max(stage.maxCount, 1);
        IsOpenSpecific = stage.specific != 0;
        gifts.Clear();
        foreach (var entry in TextList.Words(stage.reward, ","))
            if (entry.Split('|') is [var kind, var value] && Enum.TryParse<GiftType>(kind, out var type) && type != GiftType.NONE
                && int.TryParse(value, CultureInfo.InvariantCulture, out var number))
                gifts.Add((type, number));
        SpecialGiftsPosPercent = [.. TextList.Numbers<int>(stage.giftPosition).OfType<int>()];
        ResourcesUrl = ReadPictures(stage.resourcesUrl);
        var (last, name) = ReadEntry(stage.needUnLock);
        needUnLockNeme = last == 1 ? (LevelInAppName)name : LevelInAppName.LENGTH;
        needLineUnLockNeme = last == 2 ? (LineCustomizationNames)name : LineCustomizationNames.Line;
    }

    private void TimeEndCallBack()
    {
        StopTime();
        RotaryRefresh();
    }

    private void RotaryRefresh()
    {
        if (GetInt(IsCanReceive, -1) == ActivityId) return;
        SetOrder(Order.Split(';').Select(ReadEntry).Where(entry => entry.Id != 0 && entry.Id != ActivityId));
        ClearStage();
        if (IsOver)
        {
            stage = null;
            ClearAllData();
            // If the player has taken no reward yet, the series starts again only at the next start of the game.
            if (ActivityRotationTraining.Count > 0) InitOrderActivity();
        }

        LoadStage();
        RefreshData();
        OnEndingBannerChanage.Raise(0.1f);
    }

    private void ClearStage()
    {
        endTime = null;
        foreach (var key in new[] { DropWaterEndTime, WatchVedioCount, ItemSpecialCollect }) DeleteKeyData(key);
        Preferences.Delete("LastVideoWatchedDay_DROP_WEATER");
        Preferences.Delete("WideoWatchedCount_DROP_WEATER");
        CurrentSpecialGemsPercentage = 0;
        GiftSwitch = true;
    }
}
