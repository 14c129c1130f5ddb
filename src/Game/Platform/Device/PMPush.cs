namespace Segno.Game;

/// <summary>A received push notification.</summary>
public sealed class PMPush;
