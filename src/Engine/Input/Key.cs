namespace Segno.Engine;

/// <summary>The keys that the engine reports. `Joystick0` is the first gamepad button, `JoystickBack` any gamepad button that goes back.</summary>
public enum Key
{
    None,
    Space,
    Enter,
    Escape,
    Left,
    Right,
    Up,
    Down,
    Tab,
    Backspace,
    Delete,
    Home,
    End,
    F11,
    F12,
    A,
    M,
    R,
    U,
    MouseRight,
    Joystick0,
    JoystickBack
}

/// <summary>A set of keys.</summary>
internal readonly record struct KeySet(ulong Bits)
{
    public static KeySet Of(params ReadOnlySpan<Key> keys)
    {
        var set = default(KeySet);
        foreach (var key in keys) set = set.With(key);
        return set;
    }

    public bool Has(Key key) => (Bits >> (int)key & 1) != 0;
    public bool HasAny(KeySet others) => (Bits & others.Bits) != 0;
    public KeySet With(Key key) => new(Bits | 1UL << (int)key);
    public KeySet Without(Key key) => new(Bits & ~(1UL << (int)key));
}
