namespace Segno.Game;

/// <summary>A push that has come.</summary>
public sealed class PMPush;
