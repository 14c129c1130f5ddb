namespace Segno.Engine;

/// <summary>How a loop goes on after its end; the numbers stand in level data.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }
