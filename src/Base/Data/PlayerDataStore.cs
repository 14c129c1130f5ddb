using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Stores the player's progress on this device and usually in the cloud save. Changes are usually written a few frames later. Changes during
/// a run are usually written when the run is paused or ends.
/// </summary>
public sealed class PlayerDataStore : Singleton<PlayerDataStore>
{
    // Seconds between two attempts to save after a failure, such as a full disk.
    private const float RetryInterval = 5;

    private bool writesBlocked;
    private bool dirty;
    private bool saveEnabled;

    public void SetInt(string key, int value, bool localOnly = false)
    {
        if (writesBlocked) return;
        if (!localOnly) CloudSave.SetInt(key, value);
        Preferences.SetInt(key, value);
    }

    public void SetBool(string key, bool value, bool localOnly = false) => SetInt(key, value ? 1 : 0, localOnly);

    public void SetFloat(string key, float value)
    {
        if (writesBlocked) return;
        CloudSave.SetFloat(key, value);
        Preferences.SetFloat(key, value);
    }

    public void SetString(string key, string value)
    {
        if (writesBlocked) return;
        CloudSave.SetString(key, value);
        Preferences.SetString(key, value);
    }

    /// <summary>Stores a date and time to the second, without a time zone.</summary>
    public void SetDateTime(string key, DateTime value) => SetString(key, FormatDateTime(value));

    public void SetEnum<T>(string key, T value) where T : struct, Enum => SetString(key, value.ToString());

    /// <summary>
    /// Returns a stored number. If this device and the cloud save have different values, returns the larger one. With `localOnly`, ignores the cloud
    /// save.
    /// </summary>
    public int GetInt(string key, int defaultValue, bool localOnly = false)
    {
        var value = Preferences.GetInt(key, defaultValue);
        if (localOnly || !CloudSave.isAvailable) return value;
        var cloudValue = CloudSave.GetInt(key, value);
        return Preferences.Has(key) ? Math.Max(value, cloudValue) : cloudValue;
    }

    /// <summary>Returns a set of bits. Contains the bits that are set on this device and those that are set in the cloud save.</summary>
    public int GetBits(string key) => Preferences.GetInt(key) | CloudSave.GetInt(key);

    public bool GetBool(string key, bool defaultValue, bool localOnly = false) => GetInt(key, defaultValue ? 1 : 0, localOnly) > 0;

    public float GetFloat(string key, float defaultValue)
    {
        var value = Preferences.GetFloat(key, defaultValue);
        if (!CloudSave.isAvailable) return value;
        var cloudValue = CloudSave.GetFloat(key, value);
        return Preferences.Has(key) ? Math.Max(value, cloudValue) : cloudValue;
    }

    public string GetString(string key, string defaultValue)
    {
        var value = Preferences.GetString(key, defaultValue);
        return CloudSave.isAvailable ? CloudSave.GetString(key, value) : value;
    }

    /// <summary>Returns the stored date, or null if it is missing or unreadable.</summary>
    public DateTime? GetDateTime(string key) => ParseDateTime(GetString(key, ""));

    public T GetEnum<T>(string key, T defaultValue = default) where T : struct, Enum
    {
        var name = GetString(key, "");
        return Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : defaultValue;
    }

    public void MarkDirty()
    {
        if (writesBlocked || dirty) return;
        dirty = true;
        if (GameController.Instance.CurrentState is not (GameState.GAMEPLAY or GameState.TAP_TO_PLAY)) ScheduleSave();
    }

    public void ScheduleSave()
    {
        if (writesBlocked || !saveEnabled || !dirty) return;
        MethodInvoker.Instance.RemoveInvokedMethod(Save);
        MethodInvoker.Instance.CallAfterFrames(Save, 1);
    }

    public void Save(params object[] args) => Save(Preferences.SaveAside);

    /// <summary>Saves now instead of in a later frame. Use this for values that must survive if the program is killed.</summary>
    internal void SaveAtOnce() => Save(Preferences.SaveAtOnce);

    /// <summary>Allows scheduled saves. Called when the game has started.</summary>
    public void EnableSaving()
    {
        saveEnabled = true;
        ScheduleSave();
    }

    internal static string FormatDateTime(DateTime value) =>
        string.Create(CultureInfo.InvariantCulture, $"{value.Year},{value.Month},{value.Day},{value.Hour},{value.Minute},{value.Second}");

    internal static DateTime? ParseDateTime(string text)
    {
        var parts = text.Split(',');
        var numbers = new int[6];
        if (parts.Length != numbers.Length) return null;
        for (var i = 0; i < numbers.Length; i++)
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out numbers[i])) return null;
        try { return new DateTime(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5]); }
        catch (ArgumentOutOfRangeException) { return null; }
    }

    protected override void Created()
    {
        saveEnabled = true;
        MarkDirty();
        saveEnabled = false;
        // Also save values that are written to the preferences directly.
        Preferences.Changed += MarkDirty;
        GameController.Instance.Destroyed += OnGameDestroyed;
        GameController.Instance.StateChanged += OnGameStateChanged;
        DelayedCall.Start(RetryInterval, TryAgain);
    }

    private void Save(Action write)
    {
        // Set the flag first, so that values stored during this method do not schedule another save.
        dirty = true;
        CloudSave.Synchronize();
        write();
        dirty = false;
    }

    private static void TryAgain()
    {
        if (Preferences.IsUnsaved) Preferences.SaveAside();
        DelayedCall.Start(RetryInterval, TryAgain);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state != GameState.GAMEPLAY) ScheduleSave();
    }

    private void OnGameDestroyed()
    {
        writesBlocked = true;
        Save();
    }
}
