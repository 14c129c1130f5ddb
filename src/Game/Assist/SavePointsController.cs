namespace Segno.Game;

/// <summary>Knows the marks of a level and lets a run go on from them.</summary>
public sealed class SavePointsController : Component;
