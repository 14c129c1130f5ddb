namespace Segno.Game;

/// <summary>The rectangle of an icon in one state of the game.</summary>
public sealed record IconPositionInfo(GameState gameState, int x, int y, int width, int height);
