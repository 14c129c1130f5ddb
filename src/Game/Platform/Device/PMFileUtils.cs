using System.Globalization;

namespace Segno.Game;

/// <summary>Helpers for file paths, for dates in the preferences, and for routines that wait.</summary>
public static class PMFileUtils
{
    public static string GetPersistentDataPath() => App.DataFolder;

    public static string GetTemporaryCachePath() => AndroidUtilitiesManager.Instance.TemporaryCachePath();

    public static string GetDirectorySeparator() => Path.DirectorySeparatorChar.ToString();

    public static void SetDateTime(string key, DateTime dateTime) => Preferences.SetString(key, dateTime.ToString(CultureInfo.InvariantCulture));

    /// <summary>Reads a date. Also accepts the formats of earlier versions and of the player's language.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        var text = Preferences.GetString(key);
        if (PlayerDataStore.ParseDateTime(text) is { } older) return older;
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)
            ? date
            : defaultValue;
    }

    /// <summary>Waits for the end of `waitFrames` frames. Does not wait if `waitFrames` is 0 or less.</summary>
    public static IEnumerator WaitFrames(int waitFrames)
    {
        while (waitFrames-- > 0) yield return Wait.EndOfFrame;
    }

    /// <summary>Waits in real time, independent of the time scale.</summary>
    public static IEnumerator WaitRealSeconds(float waitSeconds)
    {
        for (var start = Clock.RealTime; Clock.RealTime - start < waitSeconds;) yield return Wait.NextFrame;
    }
}
