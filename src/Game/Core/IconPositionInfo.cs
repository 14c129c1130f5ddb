namespace Segno.Game;

/// <summary>Where an icon lies on the screen in one state of the game, in pixels.</summary>
public sealed record IconPositionInfo(GameState gameState, int x, int y, int width, int height);
