using System.Numerics;

namespace Segno.Engine;

/// <summary>The source of all input events: mouse, fingers, keys and gamepad.</summary>
public interface IInputSource
{
    /// <summary>Returns the events of this frame, the oldest first. The list is valid until the next frame.</summary>
    IReadOnlyList<InputEvent> Read();

    /// <summary>Set to true to receive typed characters too, as events of the kind <see cref="InputKind.Text"/>.</summary>
    bool WantsText { get; set; }
}

/// <summary>One event of an input device.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>The number of the pointer: 0 is the mouse, fingers count from 1.</summary>
    public int Pointer { get; init; }

    /// <summary>The position in pixels from the bottom left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>The steps of the mouse wheel. Up and right are positive.</summary>
    public Vector2 Wheel { get; init; }

    public Key Key { get; init; }
    public string? Text { get; init; }
}

/// <summary>The kinds of input events. The right mouse button and gamepad buttons count as keys, a gamepad's left stick as arrow keys.</summary>
public enum InputKind { PointerDown, PointerMove, PointerUp, PointerCancel, Wheel, KeyDown, KeyRepeat, KeyUp, Text }
