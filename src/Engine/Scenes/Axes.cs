namespace Segno.Engine;

/// <summary>A set of axes: those that a tween changes, or those that are frozen on a body.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = 7 }
