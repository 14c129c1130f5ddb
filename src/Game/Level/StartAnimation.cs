namespace Segno.Game;

/// <summary>Moves the pillars before the start away and back.</summary>
public sealed class StartAnimation : Component;
