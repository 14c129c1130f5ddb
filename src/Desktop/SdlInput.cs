/*
 * Turns SDL's events into one list of `InputEvent` per frame. `Poll` empties the list, adds what
 * `Feed` collected, then passes SDL's queue to `Take`, which handles simple events itself and
 * leaves keys, fingers and the stick to helpers; `Read` then hands out the result until the next
 * `Poll`. Focus, finger numbers, the stick's key and the gamepad in hand last from frame to frame,
 * because later events are judged by them. Positions are reported in pixels from the bottom left
 * corner. Changes to the window itself, such as full screen, go straight to `SdlWindow`.
 */
using System.Numerics;
using System.Text;
using SDL;
using Segno.Engine;
using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Reads the keyboard, mouse, touchscreen and gamepads, and the events of the window.</summary>
internal sealed unsafe class SdlInput(SdlWindow window) : IInputSource
{
    /// <summary>
    /// `Read` returns this very list, and the next `Poll` empties it, so a caller that needs events
    /// for longer must copy them.
    /// </summary>
    private readonly List<InputEvent> events = [];
    /// <summary>
    /// Kept apart from `events`, because `Poll` clears that list before it adds new events.
    /// </summary>
    private readonly List<InputEvent> fed = [];
    /// <summary>
    /// A finger's pointer number is its index here plus 1. A default value marks a free place;
    /// places are reused but not removed, since that would renumber the other fingers.
    /// </summary>
    private readonly List<SDL_FingerID> fingers = [];
    private readonly RestingPointer pointer = new();

    // The position of the gamepad's left stick, and the arrow key that the stick presses in this position.
    private Vector2 stick;
    private Key stickKey;

    private bool isFocused = true;
    private bool hasLostPad;

    // The gamepad whose button last acted as a key; 0 after a left click or a key event of the keyboard.
    private SDL_JoystickID padInHand;

    public bool WantsToClose { get; private set; }

    /// <summary>Whether the window has the focus. Also false for one frame if the gamepad in use is disconnected.</summary>
    public bool HasFocus => isFocused && !hasLostPad;

    /// <summary>
    /// The window is told only about changes, so the game can set this in every frame.
    /// </summary>
    public bool WantsText
    {
        get;
        set
        {
            if (field != value) window.TakesText = value;
            field = value;
        }
    }

    /// <summary>Adds an input event to the next frame.</summary>
    public void Feed(InputEvent e) => fed.Add(e);

    public IReadOnlyList<InputEvent> Read() => events;

    /// <summary>Reads all new events. Called once at the start of each frame. If `waits` is true, the system's events are read in a later frame.</summary>
    public void Poll(bool waits)
    {
        // Fed events come before the system's events of the same frame.
        events.Clear();
        events.AddRange(fed);
        fed.Clear();
        // Must be reset before the events are taken, so that a disconnection counts for exactly
        // the frame in which it is read.
        hasLostPad = false;
        SDL_Event e;
        while (!waits && SDL_PollEvent(&e)) Take(e);
        // Runs after the events, so that this frame's movements and focus changes already count.
        // It also runs if `waits` is true.
        pointer.Refresh(isFocused);
    }

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                WantsToClose = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                isFocused = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                isFocused = true;
                break;
            // Lets the window record its new position or size.
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                window.NotePlace();
                break;

            // For touches, SDL creates additional mouse events, which must be ignored.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID
                && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                padInHand = default;
                events.Add(new(e.button.down ? InputKind.PointerDown : InputKind.PointerUp) { Position = Pixel(e.button.x, e.button.y) });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID
                && e.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                events.Add(new(e.button.down ? InputKind.KeyDown : InputKind.KeyUp) { Key = Key.MouseRight });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                // `RestingPointer` measures in units of the window, so it gets the raw position,
                // while the event gets pixels.
                pointer.Move(e.motion.x, e.motion.y);
                events.Add(new(InputKind.PointerMove) { Position = Pixel(e.motion.x, e.motion.y) });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // With a flipped direction, SDL reports the opposite values, so -1 turns them
                // back.
                var sign = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                events.Add(new(InputKind.Wheel) { Position = Pixel(e.wheel.mouse_x, e.wheel.mouse_y), Wheel = new Vector2(e.wheel.x, e.wheel.y) * sign });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP
                or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.tfinger);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                TakeKey(e.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The text is copied into a string, because SDL keeps its own memory only for a
                // short time.
                events.Add(new(InputKind.Text)
                {
                    Text = Encoding.UTF8.GetString(System.Runtime.InteropServices.MemoryMarshal.CreateReadOnlySpanFromNullTerminated(e.text.text))
                });
                break;

            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                // SDL sends buttons and axes only for opened gamepads. Those connected at the
                // start are reported as added too.
                SDL_OpenGamepad(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                // `|=` keeps the loss if a different gamepad is removed later in the same frame.
                hasLostPad |= e.gdevice.which == padInHand;
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                TakeStick(e.gaxis);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP
                when KeyOf(e.gbutton.Button) is var key and not Key.None:
                padInHand = e.gbutton.which;
                events.Add(new(e.gbutton.down ? InputKind.KeyDown : InputKind.KeyUp) { Key = key });
                break;
        }
    }

    /// <summary>
    /// Each event carries one axis, so the other keeps its last value. A key is pressed from 0.6 of
    /// 32767, about 19660, and released below 0.4, about 13107. At a distance of 15000, a resting
    /// stick therefore presses nothing, but a pressed key stays down. The larger axis decides the
    /// direction, and positive Y means down.
    /// </summary>
    private void TakeStick(in SDL_GamepadAxisEvent e)
    {
        if (e.Axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX) stick.X = e.value;
        else if (e.Axis == SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY) stick.Y = e.value;
        else return;
        // The stick is released at a smaller distance than it is pressed, so that a trembling thumb causes only one step.
        var key = stick.Length() < short.MaxValue * (stickKey == Key.None ? 0.6f : 0.4f) ? Key.None
            : MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? stick.X > 0 ? Key.Right : Key.Left
            : stick.Y > 0 ? Key.Down : Key.Up;
        if (key == stickKey) return;
        // The old key is released before the new one is pressed, so a stick that swings from right
        // to up never holds two keys.
        if (stickKey != Key.None) events.Add(new(InputKind.KeyUp) { Key = stickKey });
        if (key != Key.None) events.Add(new(InputKind.KeyDown) { Key = key });
        stickKey = key;
    }

    private void TakeFinger(in SDL_TouchFingerEvent e)
    {
        // The system's finger numbers are large and arbitrary, so each finger gets the lowest free number.
        var place = fingers.IndexOf(e.fingerID);
        if (place < 0)
        {
            // If fingers 1 and 2 are down and the first is lifted, the next new finger becomes 1
            // again, while the other remains 2.
            place = fingers.IndexOf(default);
            if (place < 0)
            {
                place = fingers.Count;
                fingers.Add(default);
            }

            fingers[place] = e.fingerID;
        }

        var (kind, isOver) = e.type switch
        {
            SDL_EventType.SDL_EVENT_FINGER_DOWN => (InputKind.PointerDown, false),
            SDL_EventType.SDL_EVENT_FINGER_MOTION => (InputKind.PointerMove, false),
            SDL_EventType.SDL_EVENT_FINGER_UP => (InputKind.PointerUp, true),
            _ => (InputKind.PointerCancel, true),
        };
        // The place is free for the next finger, but `place` still gives this last event its
        // number.
        if (isOver) fingers[place] = default;
        var (width, height) = window.PixelSize;
        // SDL gives touches as fractions of the window from the top left. In a window of 540x960
        // pixels, (0.5, 0.25) becomes (270, 720). Numbers start at 1, so that fingers differ from
        // the mouse, whose events leave `Pointer` unset.
        events.Add(new(kind) { Pointer = place + 1, Position = new(e.x * width, (1 - e.y) * height) });
    }

    private void TakeKey(in SDL_KeyboardEvent e)
    {
        // Keys that the game does not know also count as a change to the keyboard.
        padInHand = default;
        var key = KeyOf(e.key);
        var isForSystem = (e.mod & (SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        var switchesScreen = isForSystem ? key == Key.Enter && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0 : key == Key.F11;
        // Alt+Enter or a plain F11 switches the screen. Repeats are ignored, because a held key
        // would switch it back and forth.
        if (switchesScreen && e.down && !e.repeat) window.IsFullScreen = !window.IsFullScreen;
        // The game gets no key presses together with Ctrl, Alt or the Windows key. It gets the releases, because the key would stay pressed
        // otherwise.
        if (key == Key.None || isForSystem && e.down) return;
        events.Add(new(!e.down ? InputKind.KeyUp : e.repeat ? InputKind.KeyRepeat : InputKind.KeyDown) { Key = key });
    }

    /// <summary>
    /// Converts units of the window, counted from the top, into pixels counted from the bottom.
    /// With a density of 2 and a height of 960 pixels, (10, 20) becomes (20, 920).
    /// </summary>
    private Vector2 Pixel(float x, float y)
    {
        var density = window.PixelDensity;
        return new(x * density, window.PixelSize.Height - y * density);
    }

    /// <summary>
    /// Keycodes follow the keyboard layout, so letters are found by what they type and not by their
    /// place. `TakeKey` drops `Key.None`.
    /// </summary>
    private static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_F11 => Key.F11,
        SDL_Keycode.SDLK_F12 => Key.F12,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_M => Key.M,
        SDL_Keycode.SDLK_R => Key.R,
        SDL_Keycode.SDLK_U => Key.U,
        _ => Key.None,
    };

    /// <summary>
    /// The directional pad gives the same keys as the arrow keys and the stick. Buttons that map to
    /// `Key.None` create no event and do not change `padInHand`.
    /// </summary>
    private static Key KeyOf(SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => Key.Joystick0,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST or SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK or SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START =>
            Key.JoystickBack,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => Key.Up,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => Key.Down,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => Key.Left,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => Key.Right,
        _ => Key.None,
    };
}
