namespace Segno.Game;

/// <summary>`LAUNCH` after the menu was opened, `Loading` after a level was chosen there. `NONE` is not used.</summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
