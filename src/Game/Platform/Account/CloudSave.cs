namespace Segno.Game;

/// <summary>The game's door to the second copy of the player's data, and to the news about it.</summary>
public static class CloudSave
{
    /// <summary>The data may have changed as a whole: whoever remembers something of them reads it again.</summary>
    public static Signal LoadCompleteHandler = new();

    /// <summary>The same after the player has logged out.</summary>
    public static Signal LoadCompleteHandlerLogOut = new();

    /// <summary>Follows <see cref="LoadCompleteHandler"/>.</summary>
    public static Signal InitCompleteHandler = new();

    /// <summary>The player has logged out; true when the data on this machine went, too.</summary>
    public static Signal<bool> LogoutHandler = new();

    public static bool isAvailable => QVXSave.Instance.isAvalible;

    public static void SetInt(string key, int value) => QVXSave.Instance.SetInt(key, value);
    public static void SetFloat(string key, float value) => QVXSave.Instance.SetFloat(key, value);
    public static void SetString(string key, string value) => QVXSave.Instance.SetString(key, value);

    /// <summary>A value that is missing, or none of the wanted kind, gives the default.</summary>
    public static int GetInt(string key, int defaultValue = 0) => QVXSave.Instance.GetInt(key, defaultValue);

    /// <inheritdoc cref="GetInt"/>
    public static float GetFloat(string key, float defaultValue = 0) => QVXSave.Instance.GetFloat(key, defaultValue);

    /// <inheritdoc cref="GetInt"/>
    public static string GetString(string key, string defaultValue = "") => QVXSave.Instance.GetString(key, defaultValue);

    public static void Synchronize() => QVXSave.Instance.Synchronize();

    public static void ResetValues() => QVXSave.Instance.ResetAllValues();
}
