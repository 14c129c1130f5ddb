namespace Segno.Game;

/// <summary>The carousel of levels.</summary>
public sealed class LevelsButtonsController : Component;
