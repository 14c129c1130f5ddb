namespace Segno.Game;

/// <summary>`Loading` after a level was started from the menu, `LAUNCH` after a page of the menu was opened. `NONE` is not used.</summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
