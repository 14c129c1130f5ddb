namespace Segno.Game;

/// <summary>A diamond on the course.</summary>
public sealed class Diamont : Component;
