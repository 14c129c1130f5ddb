namespace Segno.Game;

/// <summary>A second copy of the player's data. `CloudSave` writes each value to this copy, too.</summary>
public interface ICloudCopy
{
    bool isAvalible { get; }

    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetString(string key, string value);
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    string GetString(string key, string defaultValue);

    /// <summary>Stores the current state, and sends it to the player's account if possible.</summary>
    void Synchronize();

    void ResetAllValues();
}
