namespace Segno.Game;

/// <summary>Marks the content of a level for its author.</summary>
public sealed class LevelBaseContent : Component;
