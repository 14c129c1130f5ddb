namespace Segno.Game;

/// <summary>
/// The settings from the server and those that are delivered with the game. The game replaces `Instance` at its start; until then, all settings are
/// empty.
/// </summary>
public class GameSettings
{
    public static GameSettings Instance { get; set; } = new();

    /// <summary>Whether the settings are complete. They are also complete if the server cannot be reached.</summary>
    public virtual bool IsReady => false;

    /// <summary>Raised when the settings are complete.</summary>
    public virtual Signal Ready { get; } = new();

    /// <summary>The two-letter code of the device's country; empty if there is no platform.</summary>
    public virtual string Country => "";

    /// <summary>Returns a setting from the server; if it is missing there, the one that is delivered with the game, or an empty text.</summary>
    public virtual string Get(string name) => "";

    /// <summary>Returns a setting that is delivered with the game; empty if it is missing.</summary>
    public virtual string GetLocal(string name) => "";

    /// <summary>Calls `call` when the settings are complete. If they are complete already, the call happens at once.</summary>
    public virtual void WhenReady(Action call) { }
}
