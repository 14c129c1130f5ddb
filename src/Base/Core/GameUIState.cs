namespace Segno.Game;

/// <summary>
/// Which part of the interface was used last. `Loading`: a level was started from the menu. `LAUNCH`: a page of the menu was opened. `NONE` is not
/// used.
/// </summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
