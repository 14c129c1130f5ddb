namespace Segno.Game;

/// <summary>Access to <see cref="QVXSave"/>, the second copy of the player's data.</summary>
public static class CloudSave
{
    /// <summary>Raised when all data may have changed. Components that keep values in fields must read them again.</summary>
    public static Signal LoadCompleteHandler = new();

    /// <summary>Raised when all data may have changed because the player has logged out.</summary>
    public static Signal LoadCompleteHandlerLogOut = new();

    /// <summary>Raised after <see cref="LoadCompleteHandler"/>.</summary>
    public static Signal InitCompleteHandler = new();

    /// <summary>Raised when the player has logged out. The argument tells whether the data on this machine was to be deleted, too.</summary>
    public static Signal<bool> LogoutHandler = new();

    public static bool isAvailable => QVXSave.Instance.isAvalible;

    public static void SetInt(string key, int value) => QVXSave.Instance.SetInt(key, value);
    public static void SetFloat(string key, float value) => QVXSave.Instance.SetFloat(key, value);
    public static void SetString(string key, string value) => QVXSave.Instance.SetString(key, value);

    /// <summary>Returns the stored value, or `defaultValue` if it is missing or cannot be converted.</summary>
    public static int GetInt(string key, int defaultValue = 0) => QVXSave.Instance.GetInt(key, defaultValue);

    /// <inheritdoc cref="GetInt"/>
    public static float GetFloat(string key, float defaultValue = 0) => QVXSave.Instance.GetFloat(key, defaultValue);

    /// <inheritdoc cref="GetInt"/>
    public static string GetString(string key, string defaultValue = "") => QVXSave.Instance.GetString(key, defaultValue);

    public static void Synchronize() => QVXSave.Instance.Synchronize();

    public static void ResetValues() => QVXSave.Instance.ResetAllValues();
}
