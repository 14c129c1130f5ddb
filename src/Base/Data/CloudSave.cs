namespace Segno.Game;

/// <summary>Access to the second copy of the player's data. Without a copy, nothing is written, and all values are missing.</summary>
public static class CloudSave
{
    /// <summary>Returns the second copy. The game sets this function at its start; null before.</summary>
    internal static Func<ICloudCopy>? FindCopy { get; set; }

    private static ICloudCopy? Copy => FindCopy?.Invoke();

    /// <summary>Raised when all data may have changed. Components that keep values in fields must read them again.</summary>
    public static Signal LoadCompleteHandler = new();

    /// <summary>Raised when all data may have changed because the player has logged out.</summary>
    public static Signal LoadCompleteHandlerLogOut = new();

    /// <summary>Raised after <see cref="LoadCompleteHandler"/>.</summary>
    public static Signal InitCompleteHandler = new();

    /// <summary>Raised when the player has logged out. The argument tells whether the data on this machine was to be deleted, too.</summary>
    public static Signal<bool> LogoutHandler = new();

    public static bool isAvailable => Copy is { isAvalible: true };

    public static void SetInt(string key, int value) => Copy?.SetInt(key, value);
    public static void SetFloat(string key, float value) => Copy?.SetFloat(key, value);
    public static void SetString(string key, string value) => Copy?.SetString(key, value);

    /// <summary>Returns the stored value, or `defaultValue` if it is missing or cannot be converted.</summary>
    public static int GetInt(string key, int defaultValue = 0) => Copy?.GetInt(key, defaultValue) ?? defaultValue;

    /// <inheritdoc cref="GetInt"/>
    public static float GetFloat(string key, float defaultValue = 0) => Copy?.GetFloat(key, defaultValue) ?? defaultValue;

    /// <inheritdoc cref="GetInt"/>
    public static string GetString(string key, string defaultValue = "") => Copy?.GetString(key, defaultValue) ?? defaultValue;

    public static void Synchronize() => Copy?.Synchronize();

    public static void ResetValues() => Copy?.ResetAllValues();
}
