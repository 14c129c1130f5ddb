using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>Data and reports for all screens on which the player chooses a start point: the last choice and the unlocked points.</summary>
public sealed class ResurrectionPointsModel : Singleton<ResurrectionPointsModel>
{
    private const string PointKey = "ResurrePointId";
    private const int None = -1;

    private readonly List<LevelInAppName> excludedLevels = [];
    private bool buttonsEnabled = true;

    /// <summary>Whether the start button, the start points and the back button before a run react to presses.</summary>
    public static bool ButtonsEnabled { get => Instance.buttonsEnabled; set => Instance.buttonsEnabled = value; }

    /// <summary>Levels without a choice of start points. The list is always empty.</summary>
    public static List<LevelInAppName> ExcludedLevels => Instance.excludedLevels;

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    /// <summary>Returns the key that stores whether a level offers start points.</summary>
    internal static string KeyOf(LevelBase level) => ResurrectionPointPlane.ReachedKey + level.Name;

    public void Initialize() { }

    /// <summary>Returns the index of the chosen crown, from 0; -1 before any choice.</summary>
    public int GetCurrentPointId() => Store.GetInt(PointKey, None, localOnly: true);

    public void SetCurrentPointId(int id) => Store.SetInt(PointKey, id, localOnly: true);

    /// <summary>Returns 1 if the player has come far enough in the level to choose start points, otherwise 0.</summary>
    public int IsSavePoint(string key) => IsNamed(key) ? Store.GetInt(key, 0, localOnly: true) : 0;

    public void SaveIsSavePoint(string key)
    {
        if (IsNamed(key)) Store.SetInt(key, 1, localOnly: true);
    }

    /// <summary>Returns 1 if this start point of the shown level is unlocked.</summary>
    public int GetUnlockState(int id)
    {
        if (UnlockKey(id) is not { } key) return 0;
        var state = Store.GetInt(key, 0);
        return state != 0 ? state : Store.GetInt(key, 0, localOnly: true);
    }

    public bool IsCurrentPointUnlocked() => GetUnlockState(GetCurrentPointId()) == 1;

    public void UnlockCurrentPoint()
    {
        if (UnlockKey(GetCurrentPointId()) is { } key) Store.SetInt(key, 1);
    }

    /// <summary>Returns a value other than 0 if <see cref="StartPointScreen.OnClickedResurrePoint"/> asks for a video.</summary>
    public int IsVideoUnlock() => QVXSDKBindings.getCloudIntValue(CloudStringKey.resurrepointSession, CloudStringKey.ResurrePointIsVedioBuyTag, 1);

    public int MaxUseTipShows() => 2;

    public void ReportPointButtonsShown()
    {
        ReportShown(ResurrePoint.ShowOneResurrePointButton);
        ReportShown(ResurrePoint.ShowTwoResurrePointButton);
    }

    public void ReportPointClick(int index)
    {
        string[] buttons = [ResurrePoint.ClickOneResurrePointButton, ResurrePoint.ClickTwoResurrePointButton, ResurrePoint.ClickThreeResurrePointButton];
        if (index >= 0 && index < buttons.Length) ReportClick(buttons[index]);
    }

    public void ReportNormalClick() => ReportClick(ResurrePoint.ClickNormalButton);

    public void ReportUnlockTipShown() => ReportShown(ResurrePoint.ShowEndPageUnLockTip);

    public void ReportUseTipShown() => ReportShown(ResurrePoint.ShowEndPageUserTip);

    public void ReportUnlockTipClick() => ReportClick(ResurrePoint.ClickEndPageUnLockTip);

    public void ReportUseTipClick() => ReportClick(ResurrePoint.ClickEndPageUserTip);

    private static void ReportShown(string what) => EventsSender.EventResurrecPointAllReport(Actions.UIShow, what);

    private static void ReportClick(string what) => EventsSender.EventResurrecPointAllReport(Actions.ButtonClicked, what);

    private static bool IsNamed(string key)
    {
        if (key.Length > 0) return true;
        Log.Error("[ResurrectionPointPlane][SaveIsSavePoint] Key Is Null");
        return false;
    }

    private static string? UnlockKey(int id) => id switch
    {
        0 => ResurrectionPointPlane.VZResurrePoint_1_Key,
        1 => ResurrectionPointPlane.VZResurrePoint_2_Key,
        2 => ResurrectionPointPlane.VZResurrePoint_3_Key,
        _ => null,
    };
}
