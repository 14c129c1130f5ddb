using System.Globalization;

namespace Segno.Game;

/// <summary>
/// The second copy of the player's data, stored within the preferences. The player's account can hold another copy.
/// </summary>
public sealed partial class QVXSave : Singleton<QVXSave>, ICloudCopy
{
    private const string RecordKey = "QVXSave";
    private const string VersionKey = "version";
    private const string CycleKey = "versionIsCycle";
    private const string LastSaveKey = "lastSave";

    private Dictionary<string, object> record = [];
    private bool isStored = true;

    public bool isAvalible => true;

    private static Nativeutil Hub => Nativeutil.Instance;

    public void SetInt(string key, int value) => Set(key, value);
    public void SetString(string key, string value) => Set(key, value);

    /// <summary>Stores a value. Values that are not finite are ignored.</summary>
    public void SetFloat(string key, float value)
    {
        if (float.IsFinite(value)) Set(key, value);
    }

    public int GetInt(string key, int defaultValue) => record.GetValueOrDefault(key) is int value ? value : Parse(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => record.GetValueOrDefault(key) switch
    {
        float value => value,
        double value => (float)value,
        _ => Parse(key, defaultValue),
    };

    public string GetString(string key, string defaultValue) => record.TryGetValue(key, out var value) ? SaveRecord.TextOf(value) : defaultValue;

    /// <summary>Stores the current state with a new version number, and sends it to the player's account if possible.</summary>
    public void Synchronize()
    {
        if (Hub.version < Nativeutil.maxVersion - 1) Hub.version++;
        else (Hub.version, Hub.versionIsCycle) = (Nativeutil.minVersion, true);
        Set(VersionKey, Hub.version.ToString(CultureInfo.InvariantCulture));
        Set(CycleKey, Hub.versionIsCycle.ToString());
        if (!offLineMode)
        {
            lastSave = Clock.Now;
            Set(LastSaveKey, lastSave.ToString(CultureInfo.InvariantCulture));
        }

        PrefsSave();
        if (!offLineMode) SendOrQueue();
    }

    public void ResetAllValues()
    {
        record.Clear();
        isStored = false;
    }

    protected override void Created()
    {
        PrefsLoad();
        // Store the second copy whenever the preferences are written.
        Preferences.Saving += PrefsSave;
        StartAccount();
        if (PMLogger.DEBUG) Log.Info("iCloud is available.");
    }

    private static void LoadComplite()
    {
        CloudSave.LoadCompleteHandler.Raise();
        CloudSave.InitCompleteHandler.Raise();
    }

    // Returns whether a key is skipped when values are copied between the preferences and the second copy, such as a setting of this computer.
    private static bool IsOfThisMachine(string key) => key is RecordKey or AccountKey or PopupShownKey or InitiativeKey or VersionKey or CycleKey or LastSaveKey
        or LoginPanel.phonePrefsKey or "Translator_UsedLanguage_DataName" or AudioCalibration.AutoAdjustmentKey or AudioCalibration.CustomOffsetKey
        or "AndroidVibLvl" or "BundleStringAndroid"
        or "UserConsent" or "CcpaConsent" or "GDPRStayInformed" or "launchCountLocalDataName" or "lanchTimes" or "NewcomeDeadlineTime"
        || key.StartsWith("PM_", StringComparison.Ordinal);

    private static ulong? ReadVersion(Dictionary<string, object> copy) =>
        copy.TryGetValue(VersionKey, out var value) && ulong.TryParse(SaveRecord.TextOf(value), CultureInfo.InvariantCulture, out var version)
            ? Math.Max(version, Nativeutil.minVersion)
            : null;

    private void PrefsLoad()
    {
        var text = Preferences.GetString(RecordKey, "null");
        if (SaveRecord.Parse(text) is { } stored)
        {
            record = stored;
            Hub.version = ReadVersion(stored) ?? Hub.version;
            Hub.versionIsCycle = bool.TryParse(GetString(CycleKey, ""), out var isCycle) && isCycle;
            // Restore values that the preferences have lost. Many values are read from the preferences only, and would otherwise count as never set.
            SetPreferences(stored.Where(static entry => !Preferences.Has(entry.Key)));
            // Raise the event only after all managers exist: a manager must not be told to reload during its creation.
            PluginManager.WhenReady(static () => MethodInvoker.Instance.CallAfterFrames(static _ => LoadComplite(), 0));
            if (!Preferences.IsDamaged) return;
        }
        else if (text != "null")
        {
            Log.Error("The second copy of the player's data is damaged; it is made anew from the first");
            AskAgain();
        }

        // Add the values of the preferences that the second copy lacks.
        TakePreferences();
    }

    private void TakePreferences()
    {
        foreach (var (key, value) in Preferences.All)
            if (!IsOfThisMachine(key)) record.TryAdd(key, value);
        isStored = false;
    }

    private static void SetPreferences(IEnumerable<KeyValuePair<string, object>> values)
    {
        foreach (var (key, value) in values)
        {
            if (IsOfThisMachine(key)) continue;
            switch (value)
            {
                case int number: Preferences.SetInt(key, number); break;
                case double number: Preferences.SetFloat(key, (float)number); break;
                case string text: Preferences.SetString(key, text); break;
            }
        }
    }

    private void PrefsSave()
    {
        if (isStored) return;
        isStored = true;
        Preferences.SetString(RecordKey, SaveRecord.Format(record));
    }

    private void Set(string key, object value)
    {
        record[key] = value;
        isStored = false;
    }

    private T Parse<T>(string key, T defaultValue) where T : struct, INumber<T>
    {
        if (!record.TryGetValue(key, out var value))
        {
            if (PMLogger.DEBUG) PMLogger.Log("Return defoult key because not found key " + key);
            return defaultValue;
        }

        if (T.TryParse(SaveRecord.TextOf(value), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)) return number;
        if (PMLogger.DEBUG) PMLogger.Log($"Cant return value for key {key} because it is no {typeof(T).Name}");
        return defaultValue;
    }
}
