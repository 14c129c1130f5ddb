using System.Numerics;

namespace Segno.Engine;

/// <summary>The player's input in this frame. Positions are in pixels from the bottom left.</summary>
public static class Input
{
    private static readonly KeySet SubmitKeys = KeySet.Of(Key.Space, Key.Enter);
    private static readonly KeySet FirstPadKey = KeySet.Of(Key.Joystick0);
    private static readonly KeySet TapKeys = KeySet.Of(Key.Space, Key.Enter, Key.Joystick0);
    private static readonly KeySet BackKeys = KeySet.Of(Key.Escape, Key.JoystickBack);

    private static readonly List<InputEvent> News = [];
    private static readonly List<Touch> TouchList = [];

    // Pointers that were pressed and released within one frame. `Touches` reports the release one frame later, so that no code misses the press.
    private static readonly List<int> EndingNext = [];
    private static readonly List<Press> Presses = [];
    private static IInputSource devices = null!;
    private static KeySet keysHeld;
    private static KeySet keysDown;

    public static bool PointerDown { get; private set; }

    /// <summary>Whether the pointer is pressed. Even a very short press counts for one frame.</summary>
    public static bool PointerHeld { get; private set; }
    public static bool PointerUp { get; private set; }
    public static Vector2 PointerPosition { get; private set; }
    public static IReadOnlyList<Touch> Touches => TouchList;

    /// <summary>Whether several fingers can touch the screen at the same time. If false, only the first finger counts.</summary>
    public static bool IsMultiTouch { get; set; } = true;

    /// <summary>
    /// Returns whether a button was pressed in this frame. "Submit" is Space or Enter, "Joystick0" the first gamepad button. Presses that the interface
    /// has used do not count.
    /// </summary>
    public static bool ButtonDown(string name) => keysDown.HasAny(KeysOf(name));
    public static bool ButtonHeld(string name) => keysHeld.HasAny(KeysOf(name)) || ButtonDown(name);

    /// <summary>Whether the player has pressed Escape or a back button of a gamepad in this frame. Presses that the interface has used do not count.</summary>
    public static bool BackDown => keysDown.HasAny(BackKeys);
    public static bool KeyDown(Key key) => keysDown.Has(key);
    public static bool KeyHeld(Key key) => keysHeld.Has(key) || keysDown.Has(key);

    /// <summary>
    /// Whether the player has tapped in this frame, with the pointer or a key. Taps that the interface or <see cref="TakePress"/> has used do not count.
    /// </summary>
    public static bool TapDown => Presses.Count > 0;

    /// <summary>Marks this frame's presses as used, so that they do not turn the line.</summary>
    public static void TakePress() => Presses.Clear();

    /// <summary>The input events of this frame in their order. Events of ignored fingers are left out.</summary>
    internal static List<InputEvent> Events => News;

    /// <summary>Whether typed characters are reported as events.</summary>
    internal static bool WantsText
    {
        get => devices.WantsText;
        set => devices.WantsText = value;
    }

    /// <summary>Marks this press as used: it does not turn the line, and `KeyDown` does not report its key.</summary>
    internal static void Take(InputEvent press)
    {
        keysDown = keysDown.Without(press.Key);
        for (var i = Presses.Count - 1; i >= 0; i--)
            if (Presses[i] == Press.Of(press)) Presses.RemoveAt(i);
    }

    internal static void Read()
    {
        BeginFrame();
        foreach (var news in devices.Read())
            if (Apply(news)) News.Add(news);
        PointerHeld = PointerDown;
        foreach (var touch in TouchList)
            if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled)) PointerHeld = true;
    }

    internal static void Reset(IInputSource source)
    {
        devices = source;
        News.Clear();
        TouchList.Clear();
        EndingNext.Clear();
        Presses.Clear();
        keysHeld = keysDown = default;
        PointerDown = PointerHeld = PointerUp = false;
        PointerPosition = default;
        IsMultiTouch = true;
    }

    private static void BeginFrame()
    {
        News.Clear();
        Presses.Clear();
        keysDown = default;
        PointerDown = PointerUp = false;
        for (var i = TouchList.Count - 1; i >= 0; i--)
        {
            var touch = TouchList[i];
            if (EndingNext.Remove(touch.Id)) TouchList[i] = touch with { Phase = TouchPhase.Ended };
            else if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) TouchList.RemoveAt(i);
            else TouchList[i] = touch with { Phase = TouchPhase.Stationary };
        }
    }

    // Updates the state of the input. Returns false if the event is ignored.
    private static bool Apply(InputEvent news)
    {
        switch (news.Kind)
        {
            case InputKind.PointerDown:
                if (!IsMultiTouch && TouchList.Exists(static touch => IsDown(touch))) return false;
                PointerDown = true;
                PointerPosition = news.Position;
                // If a finger touches twice within one frame, the second touch replaces the first one.
                if (EndingNext.Remove(news.Pointer)) TouchList.RemoveAt(Find(news.Pointer));
                TouchList.Add(new(news.Pointer, news.Position, TouchPhase.Began));
                Presses.Add(Press.Of(news));
                return true;

            case InputKind.PointerMove:
                var moving = Find(news.Pointer);
                // The mouse (pointer 0) also moves while it is not pressed. Movements of ignored fingers are dropped.
                if (moving < 0 && news.Pointer != 0) return false;
                PointerPosition = news.Position;
                if (moving >= 0)
                    TouchList[moving] = TouchList[moving] with
                    {
                        Position = news.Position,
                        Phase = TouchList[moving].Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved
                    };
                return true;

            case InputKind.PointerUp or InputKind.PointerCancel:
                var ending = Find(news.Pointer);
                if (ending < 0) return false;
                PointerUp = true;
                PointerPosition = news.Position;
                if (TouchList[ending].Phase == TouchPhase.Began)
                {
                    EndingNext.Add(news.Pointer);
                    TouchList[ending] = TouchList[ending] with { Position = news.Position };
                }
                else
                {
                    TouchList[ending] = new(news.Pointer, news.Position, news.Kind == InputKind.PointerUp ? TouchPhase.Ended : TouchPhase.Cancelled);
                }

                return true;

            case InputKind.KeyDown:
                if (keysHeld.Has(news.Key)) return true;
                keysHeld = keysHeld.With(news.Key);
                keysDown = keysDown.With(news.Key);
                if (TapKeys.Has(news.Key)) Presses.Add(Press.Of(news));
                return true;

            case InputKind.KeyUp:
                keysHeld = keysHeld.Without(news.Key);
                return true;

            default:
                return true;
        }
    }

    private static int Find(int pointer) => TouchList.FindLastIndex(touch => touch.Id == pointer && IsDown(touch));

    private static bool IsDown(Touch touch) => touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled) && !EndingNext.Contains(touch.Id);

    private static KeySet KeysOf(string button) => button switch
    {
        "Submit" => SubmitKeys,
        "Joystick0" => FirstPadKey,
        _ => default,
    };

    private readonly record struct Press(int Pointer, Key Key)
    {
        public static Press Of(InputEvent news) => new(news.Key == Key.None ? news.Pointer : -1, news.Key);
    }
}
