namespace Segno.Engine;

/// <summary>
/// What a tween does after a loop: start again, reverse its direction, or continue from the end value. The names are stored in level data.
/// </summary>
public enum LoopKind { Restart, Yoyo, Incremental }
