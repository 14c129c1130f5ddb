namespace Segno.Engine;

/// <summary>A set of axes, for example those that a tween changes.</summary>
[Flags]
public enum Axes { X = 1, Y = 2, Z = 4, All = 7 }
