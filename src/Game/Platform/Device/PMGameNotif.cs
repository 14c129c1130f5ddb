namespace Segno.Game;

/// <summary>A notification that is to come.</summary>
public readonly record struct PMGameNotif(string message, DateTime fireDate, IDictionary? parameters);
