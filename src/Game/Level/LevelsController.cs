namespace Segno.Game;

/// <summary>Owns the list of levels and the one that is shown.</summary>
public sealed class LevelsController : Component;
