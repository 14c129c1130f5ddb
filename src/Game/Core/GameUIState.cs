namespace Segno.Game;

/// <summary>How far the interface has come after a start or a level load.</summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
