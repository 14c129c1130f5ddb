namespace Segno.Engine;

/// <summary>
/// What a tween does after each loop: start again, play backwards, or continue from the end value. The names are stored in level data.
/// </summary>
public enum LoopKind { Restart, Yoyo, Incremental }
