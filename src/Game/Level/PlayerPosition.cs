namespace Segno.Game;

/// <summary>A place where the line can start.</summary>
public class PlayerPosition : Component;
