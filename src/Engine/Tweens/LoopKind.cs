namespace Segno.Engine;

/// <summary>What happens at the end of a loop; the numbers stand in level data.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }
