namespace Segno.Game;

/// <summary>Shows the title of the focused level.</summary>
public sealed class LevelNameHolder : Component;
