namespace Segno.Game;

/// <summary>The head of the line: meets walls, triggers and the ground.</summary>
public sealed class Hero : Component;
