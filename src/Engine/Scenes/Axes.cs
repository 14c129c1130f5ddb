namespace Segno.Engine;

/// <summary>A set of axes: those that a tween changes, or those along which a body is frozen.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = 7 }
