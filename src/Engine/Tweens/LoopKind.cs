namespace Segno.Engine;

/// <summary>How a tween continues after each loop. The numbers are stored in level data.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }
