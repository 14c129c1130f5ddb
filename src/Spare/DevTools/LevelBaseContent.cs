namespace Segno.Game;

/// <summary>Marks the content of a level for level authors. It has no effect in the game.</summary>
[ForLevels]
public sealed class LevelBaseContent : Component;
