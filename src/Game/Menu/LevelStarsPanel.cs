namespace Segno.Game;

/// <summary>Shows the crowns of a level.</summary>
public sealed class LevelStarsPanel : Component;
