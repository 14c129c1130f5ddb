using System.Globalization;

namespace Segno.Game;

/// <summary>
/// Remote settings. As there is no service, the values come from the parameters that are delivered with the game. `section` is ignored, and `defValue` is
/// used if a parameter is missing or invalid.
/// </summary>
public static partial class QVXSDKBindings
{
    public static int getCloudIntValue(string section, string key, int defValue) => Read(key, defValue);
    public static long getCloudLongValue(string section, string key, long defValue) => Read(key, defValue);
    public static bool getCloudBooleanValue(string section, string key, bool defValue) => ReadSwitch(key, defValue);
    public static double getCloudDoubleValue(string section, string key, double defValue) => ReadFinite(key, defValue);
    public static string getCloudStringValue(string section, string key, string defValue) => ReadText(key) ?? defValue;

    public static int getRemoteIntValue(string section, string key, int defValue) => Read(key, defValue);
    public static string getRemoteStringValue(string section, string key, string defValue) => ReadText(key) ?? defValue;
    public static float getRemoteFloatValue(string section, string key, float defValue) => ReadFinite(key, defValue);
    public static bool getRemoteBoolValue(string section, string key, bool defValue) => ReadSwitch(key, defValue);

    public static int getFireBaseIntValue(string key, int defValue) => Read(key, defValue);
    public static string getFireBaseStringValue(string key, string? defValue) => ReadText(key) ?? defValue ?? "";
    public static float getFirebaseFloatValue(string key, float defValue) => ReadFinite(key, defValue);
    public static bool getFireBaseBoolValue(string key, bool defValue) => ReadSwitch(key, defValue);

    /// <summary>Returns the test group of the player; always 0.</summary>
    public static int getABTestValue() => 0;

    private static string? ReadText(string key) => PluginManager.GetLocalParameter(key) is { Length: > 0 } text ? text : null;

    private static T Read<T>(string key, T usual) where T : struct, IParsable<T> =>
        T.TryParse(ReadText(key), CultureInfo.InvariantCulture, out var value) ? value : usual;

    private static T ReadFinite<T>(string key, T usual) where T : struct, System.Numerics.IFloatingPoint<T> =>
        Read(key, usual) is var value && T.IsFinite(value) ? value : usual;

    // Reads a parameter with the value 1, 0, true or false. For any other value, returns `usual`.
    private static bool ReadSwitch(string key, bool usual) => ReadText(key) switch
    {
        "1" => true,
        "0" => false,
        var text => bool.TryParse(text, out var value) ? value : usual,
    };
}
