namespace Segno.Game;

/// <summary>Marks the content of a level for its author.</summary>
[ForLevels]
public sealed class LevelBaseContent : Component;
