namespace Segno.Game;

/// <summary>The small model of a level on its entry.</summary>
public sealed class LevelPreviewObject : Component;
