namespace Segno.Game;

/// <summary>A volume on the course that acts when the line's head enters it.</summary>
public class Trigger : Component;
