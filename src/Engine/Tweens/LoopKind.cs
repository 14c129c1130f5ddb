namespace Segno.Engine;

/// <summary>How a tween continues after each loop. The names are stored in level data.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }
