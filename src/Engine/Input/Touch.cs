using System.Numerics;

namespace Segno.Engine;

/// <summary>A finger, or the mouse as one.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>The phase of a touch in this frame.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
