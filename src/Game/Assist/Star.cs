namespace Segno.Game;

/// <summary>A crown on the course.</summary>
public sealed class Star : Component;
