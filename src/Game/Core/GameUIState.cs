namespace Segno.Game;

/// <summary>The progress of the interface after a start or while a level loads.</summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
