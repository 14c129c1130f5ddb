namespace Segno.Game;

/// <summary>`LAUNCH` while the player uses the menu, `Loading` after the start of a run. `NONE` is not used.</summary>
public enum GameUIState { LAUNCH = 0, Loading = 1, NONE = 2 }
