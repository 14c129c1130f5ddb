using System.Globalization;

namespace Segno.Game;

/// <summary>Questions that the whole game asks: remote settings, the clock, the network, the main camera.</summary>
public static partial class GameUtils
{
    /// <summary>Seconds by which a notification comes before its moment.</summary>
    public static int NotificationLeadSeconds => 0;

    /// <summary>What refuses without a network asks for things on this machine; a question that does need one fails by itself.</summary>
    public static bool IsInternetReachable => true;

    public static bool HasFastInternet => IsInternetReachable;

    /// <summary>Whether the player may share with friends there.</summary>
    public static bool IsFacebookShareEnabled => PluginManager.IsPluginManagerReady && AndroidSharingProvider.ShareWithFacebook;

    /// <summary>The page that explains what is done with personal data; empty where there is none.</summary>
    public static string PrivacyAddress => PluginManager.GetLocalParameter("privacy_url");

    /// <summary>Whether Europe's rules on personal data hold for the player.</summary>
    public static bool IsGdprEnforcedCountry => QVXGDPRUtils.Instance.checkIsGDPREnforcedCountry();

    /// <summary>Answers true for every level in builds that are tried out.</summary>
    public static bool IsTestUnlockAllLevels => (Answers.Instance.UnlockAllLevels ??= ReadSwitch(TestKeys.UnlockAllLevels)) == true;

    public static bool IsTestUnlockAllSkins => (Answers.Instance.UnlockAllSkins ??= ReadSwitch(TestKeys.UnlockAllSkins)) == true;

    /// <summary>Energy is free on some days, if the game is set so.</summary>
    public static bool IsInfinityWeekend => GetRemoteParameter(RemoteKeys.InfinityWeekendMode, false) && IsInfinityWeekendDay;

    public static bool IsInfinityWeekendDay
    {
        get
        {
            var today = GetServerLocalTime().DayOfWeek;
            var days = GetRemoteParameter(RemoteKeys.InfinityWeekendDays, "");
            return days.Length == 0
                ? today is DayOfWeek.Saturday or DayOfWeek.Sunday
                : TextList.Words(days).Contains(today.ToString(), StringComparer.OrdinalIgnoreCase);
        }
    }

    /// <summary>The remote value, else the one shipped with the game, else the caller's.</summary>
    public static string GetRemoteParameter(string name, string defaultValue)
    {
        if (!PluginManager.IsPluginManagerReady)
            Log.Error($"Plugin manager is not ready, reading config value at this moment might create data loss. Name: {name}, default value: {defaultValue}");
        var value = PluginManager.GetParameter(name);
        return value.Length > 0 ? value : defaultValue;
    }

    /// <summary>A value that is neither true nor false counts as false.</summary>
    public static bool GetRemoteParameter(string name, bool defaultValue) =>
        bool.TryParse(GetRemoteParameter(name, defaultValue.ToString()), out var value) && value;

    public static int GetRemoteParameter(string name, int defaultValue) =>
        int.TryParse(GetRemoteParameter(name, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float GetRemoteParameter(string name, float defaultValue) =>
        float.TryParse(GetRemoteParameter(name, ""), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : defaultValue;

    /// <summary>An entry of a list of amounts, counted from 0.</summary>
    public static int GetInAppRewardAmount(string name, int index, int defaultValue) =>
        TextList.Numbers<int>(GetRemoteParameter(name, ""), ",;").ElementAtOrDefault(index) ?? defaultValue;

    /// <summary>Two capital letters; empty until the platform is ready.</summary>
    public static string GetDeviceCountryCode() => PluginManager.IsPluginManagerReady ? PluginManager.GetDeviceLocalization().ToUpperInvariant() : "";

    public static Camera? GetMainCamera()
    {
        var answers = Answers.Instance;
        if (answers.MainCamera == null) answers.MainCamera = Camera.Main;
        return answers.MainCamera;
    }

    public static string ColorText(Color color, string text) => $"<color=#{color.ToHex()}>{text}</color>";

    public static void ShowScreenshotFailedMessage(Action? onOk, Action? onClose) =>
        MessageBox.Instance.Show("There was a problem while taking a screenshot.\nPlease try again later.", onOk, onClose);

    /// <summary>Contents of a purchase, by a remote list; an entry that is no number gives nothing.</summary>
    public static int GetInAppRewardAmount(InAppReward kind)
    {
        var (list, index, usual) = kind switch
        {
            InAppReward.FirstCoins => (RewardKeys.CoinsInAppAmount, 0, 750),
            InAppReward.SecondCoins => (RewardKeys.CoinsInAppAmount, 1, 1550),
            InAppReward.ThirdCoins => (RewardKeys.CoinsInAppAmount, 2, 3150),
            InAppReward.FirstCubes => (RewardKeys.BuyCubesAmount, 0, 50),
            _ => (RewardKeys.BuyCubesAmount, 1, 100),
        };
        var entries = GetRemoteParameter(list, "").Split(',', ';');
        if (index >= entries.Length || entries[index].Length == 0) return usual;
        return int.TryParse(entries[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount) ? Math.Max(amount, 0) : 0;
    }

    public static void Initialize() { }

    public static void OnGamePaused(bool paused) { }

    // Before the platform is ready the answer is no, and it is asked again.
    private static bool? ReadSwitch(string name) => PluginManager.IsPluginManagerReady ? GetRemoteParameter(name, false) : null;

    private sealed class Answers : Singleton<Answers>
    {
        public bool? UnlockAllLevels;
        public bool? UnlockAllSkins;
        public Camera? MainCamera;
    }
}

/// <summary>Stacks of coins and cubes that money could buy.</summary>
public enum InAppReward { FirstCoins, SecondCoins, ThirdCoins, FirstCubes, SecondCubes }
