using System.Numerics;

namespace Segno.Engine;

/// <summary>What the player does in this frame. Pixels count from the bottom left.</summary>
public static class Input
{
    public static bool PointerDown => throw new NotImplementedException();
    public static bool PointerHeld => throw new NotImplementedException();
    public static bool PointerUp => throw new NotImplementedException();
    public static Vector2 PointerPosition => throw new NotImplementedException();
    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();
    public static bool IsMultiTouch { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>"Submit" (Space, Enter) or "Joystick0" (first gamepad button), pressed in this frame.</summary>
    public static bool ButtonDown(string name) => throw new NotImplementedException();
    public static bool ButtonHeld(string name) => throw new NotImplementedException();

    /// <summary>Escape or the gamepad's back button, pressed in this frame.</summary>
    public static bool BackDown => throw new NotImplementedException();
    public static bool KeyDown(Key key) => throw new NotImplementedException();
    public static bool KeyHeld(Key key) => throw new NotImplementedException();

    /// <summary>Any press that may turn the line: pointer or button, unless the interface or <see cref="TakePress"/> took it.</summary>
    public static bool TapDown => throw new NotImplementedException();

    /// <summary>Seconds between the press of <see cref="TapDown"/> and the clock of this frame.</summary>
    public static float TapAge => throw new NotImplementedException();

    /// <summary>Whoever used this frame's presses says so: they are no taps on the course any more.</summary>
    public static void TakePress() => throw new NotImplementedException();
}

/// <summary>A finger, or the mouse as one.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);

/// <summary>What a finger does in this frame.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>The keys that the game knows; the last two are the gamepad's first and its back button.</summary>
public enum Key { None, Space, Enter, Escape, Left, Right, Up, Down, Tab, Backspace, Delete, Home, End, F11, F12, A, M, R, Joystick0, JoystickBack }

/// <summary>The window's picture.</summary>
public static class Screen
{
    public static int Width => throw new NotImplementedException();
    public static int Height => throw new NotImplementedException();

    /// <summary>Never 0.</summary>
    public static float Dpi => throw new NotImplementedException();
    public static bool IsFullScreen { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static Signal SizeChanged = new();
}
