namespace Segno.Game;

/// <summary>A level: loads its content, starts, pauses and ends its runs and tells what happens in them.</summary>
public class LevelBase : Component;
