namespace Segno.Game;

/// <summary>The main menu.</summary>
public sealed class MainPanel : Component;
