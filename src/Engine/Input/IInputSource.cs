using System.Numerics;

namespace Segno.Engine;

/// <summary>Tells what the player's devices did since the last frame.</summary>
public interface IInputSource
{
    /// <summary>Everything since the last call, oldest first; good until the next call.</summary>
    IReadOnlyList<InputEvent> Read();

    /// <summary>Only while this is set, typed characters come as <see cref="InputKind.Text"/>.</summary>
    bool WantsText { get; set; }
}

/// <summary>One thing that a device did.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>0 is the mouse; fingers count from 1.</summary>
    public int Pointer { get; init; }

    /// <summary>Pixels from the bottom left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Notches that the wheel turned; up and right are positive.</summary>
    public Vector2 Wheel { get; init; }

    public Key Key { get; init; }
    public string? Text { get; init; }
}

/// <summary>Kinds of input events. A gamepad's buttons come as keys, its cross as the arrow keys.</summary>
public enum InputKind { PointerDown, PointerMove, PointerUp, PointerCancel, Wheel, KeyDown, KeyRepeat, KeyUp, Text }
