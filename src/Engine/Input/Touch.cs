using System.Numerics;

namespace Segno.Engine;

/// <summary>A touch of the screen with a finger, or a press of the mouse.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>The phase of a touch in this frame.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
