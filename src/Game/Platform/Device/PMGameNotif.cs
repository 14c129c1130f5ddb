namespace Segno.Game;

/// <summary>A scheduled notification.</summary>
public readonly record struct PMGameNotif(string message, DateTime fireDate, IDictionary? parameters);
