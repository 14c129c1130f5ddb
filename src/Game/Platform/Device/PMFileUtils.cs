using System.Globalization;

namespace Segno.Game;

/// <summary>Places of files, dates among the preferences, and waits for routines.</summary>
public static class PMFileUtils
{
    /// <summary>Where the game keeps what is to stay.</summary>
    public static string GetPersistentDataPath() => App.DataFolder;

    /// <summary>For files that any program may delete.</summary>
    public static string GetTemporaryCachePath() => AndroidUtilitiesManager.Instance.TemporaryCachePath();

    public static string GetDirectorySeparator() => Path.DirectorySeparatorChar.ToString();

    public static void SetDateTime(string key, DateTime dateTime) => Preferences.SetString(key, dateTime.ToString(CultureInfo.InvariantCulture));

    /// <summary>Also reads dates as earlier versions and the player's own language wrote them.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue)
    {
        var text = Preferences.GetString(key);
        if (PlayerDataStore.ParseDateTime(text) is { } older) return older;
        return DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) || DateTime.TryParse(text, CultureInfo.CurrentCulture, out date)
            ? date
            : defaultValue;
    }

    /// <summary>Ends with the frame when there are none to wait for.</summary>
    public static IEnumerator WaitFrames(int waitFrames)
    {
        while (waitFrames-- > 0) yield return Wait.EndOfFrame;
    }

    /// <summary>Whatever the scaled clock does.</summary>
    public static IEnumerator WaitRealSeconds(float waitSeconds)
    {
        for (var start = Clock.RealTime; Clock.RealTime - start < waitSeconds;) yield return Wait.NextFrame;
    }
}
