namespace Segno.Game;

/// <summary>An entry of the carousel.</summary>
public sealed class LevelPreviewButton : Component;
