namespace Segno.Engine;

/// <summary>Some of the three axes: those that a tween changes, or on which a body is held.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = 7 }
