using System.Globalization;

namespace Segno.Game;

/// <summary>General functions for the whole game.</summary>
public static partial class GameUtils
{
    /// <summary>The number of seconds by which the notification about recharged energy arrives early.</summary>
    public static int NotificationLeadSeconds => 0;

    /// <summary>Always true, because each web request reports its own failure.</summary>
    public static bool IsInternetReachable => true;

    public static bool HasFastInternet => IsInternetReachable;

    /// <summary>The address of the privacy page; empty if there is none.</summary>
    public static string PrivacyAddress => GameSettings.Instance.GetLocal("privacy_url");

    /// <summary>Whether a switch for testing unlocks all levels.</summary>
    public static bool IsTestUnlockAllLevels => (Answers.Instance.UnlockAllLevels ??= ReadSwitch(TestKeys.UnlockAllLevels)) == true;

    public static bool IsTestUnlockAllSkins => (Answers.Instance.UnlockAllSkins ??= ReadSwitch(TestKeys.UnlockAllSkins)) == true;

    /// <summary>Whether a weekend with free energy takes place now.</summary>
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

    /// <summary>Returns the value of a remote setting. If it is missing, returns the value that ships with the game, or `defaultValue`.</summary>
    public static string GetRemoteParameter(string name, string defaultValue)
    {
        if (!GameSettings.Instance.IsReady)
            Log.Error($"Plugin manager is not ready, reading config value at this moment might create data loss. Name: {name}, default value: {defaultValue}");
        var value = GameSettings.Instance.Get(name);
        return value.Length > 0 ? value : defaultValue;
    }

    /// <summary>Returns a remote setting. A value that is neither true nor false counts as false.</summary>
    public static bool GetRemoteParameter(string name, bool defaultValue) =>
        bool.TryParse(GetRemoteParameter(name, defaultValue.ToString()), out var value) && value;

    public static int GetRemoteParameter(string name, int defaultValue) =>
        int.TryParse(GetRemoteParameter(name, ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static float GetRemoteParameter(string name, float defaultValue) =>
        float.TryParse(GetRemoteParameter(name, ""), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value)
            ? value
            : defaultValue;

    /// <summary>
    /// Returns an entry of the remote setting `name`, a list of amounts. `index` starts at 0. If the entry is missing or invalid, returns
    /// `defaultValue`.
    /// </summary>
    public static int GetInAppRewardAmount(string name, int index, int defaultValue) =>
        TextList.Numbers<int>(GetRemoteParameter(name, ""), ",;").ElementAtOrDefault(index) ?? defaultValue;

    /// <summary>Returns the code of the country in capital letters; empty until the platform is ready.</summary>
    public static string GetDeviceCountryCode() => GameSettings.Instance.IsReady ? GameSettings.Instance.Country.ToUpperInvariant() : "";

    public static Camera? GetMainCamera()
    {
        var answers = Answers.Instance;
        if (answers.MainCamera == null) answers.MainCamera = Camera.Main;
        return answers.MainCamera;
    }

    public static string ColorText(Color color, string text) => $"<color=#{color.ToHex()}>{text}</color>";

    public static void ShowScreenshotFailedMessage(Action? onOk, Action? onClose) =>
        MessageBox.Instance.Show("There was a problem while taking a screenshot.\nPlease try again later.", onOk, onClose);

    /// <summary>Returns the amount of coins or energy in a package. Remote settings can change this amount; an invalid number counts as 0.</summary>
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

    // Returns a switch for testing. Returns null until the platform is ready, so that the setting is read again later.
    private static bool? ReadSwitch(string name) => GameSettings.Instance.IsReady ? GetRemoteParameter(name, false) : null;

    private sealed class Answers : Singleton<Answers>
    {
        public bool? UnlockAllLevels;
        public bool? UnlockAllSkins;
        public Camera? MainCamera;
    }
}

/// <summary>Packages of coins and energy.</summary>
public enum InAppReward { FirstCoins, SecondCoins, ThirdCoins, FirstCubes, SecondCubes }
