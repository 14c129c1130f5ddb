using System.Numerics;

namespace Segno.Engine;

/// <summary>Runs the game without window and sound device, as fast as it goes and with the same result each time.</summary>
public sealed class HeadlessHost : EngineHost
{
    /// <summary>When the clock begins, unless the options say otherwise.</summary>
    public static readonly DateTime FirstDay = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    private readonly List<string> faults = [];
    private readonly List<string> lines = [];
    private readonly HeadlessDevices.Graphics window;
    private readonly HeadlessDevices.Input input;
    private readonly Dictionary<int, Vector2> fingers = [];

    /// <summary>Sound takes its time in silence, unless a device is given.</summary>
    public HeadlessHost(HostOptions options, int width = 720, int height = 1280, ISoundDevice? sound = null)
        : this(options, HeadlessDevices.Make(width, height) is var devices && sound is not null ? devices with { Sound = sound } : devices) { }

    private HeadlessHost(HostOptions options, Devices devices)
        : base(devices, options with { StartTime = options.StartTime ?? FirstDay })
    {
        window = (HeadlessDevices.Graphics)devices.Graphics;
        input = (HeadlessDevices.Input)devices.Input;
        Log.Listener = (line, isFault) =>
        {
            lines.Add(line);
            if (isFault) faults.Add(line);
        };
    }

    /// <summary>Exceptions that guards caught; a test checks that there are none.</summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>Lines that were logged.</summary>
    public IReadOnlyList<string> LogLines => lines;

    /// <summary>Off, answers of the web take their real time as in a window, so that a test can hold one back.</summary>
    public bool AwaitsAnswers { get => Background.IsAwaited; set => Background.IsAwaited = value; }

    /// <summary>Seconds from frame to frame, as on a computer that makes no more.</summary>
    public double FrameTime { get; set; } = 1.0 / 60;

    /// <summary>One of so many frames is drawn. Drawing takes most of the time, but things hear only from it that they have come into sight.</summary>
    public int FramesPerPicture { get; set; } = 1;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            Painter.IsSeen = Clock.FrameCount % FramesPerPicture == 0;
            Frame(FrameTime);
        }
    }

    public void RunFor(double seconds) => Step((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Steps until the condition holds; false when the limit in real seconds comes first.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 60)
    {
        for (var end = Clock.RealTime + limit; Clock.RealTime < end; Step())
            if (condition()) return true;
        return condition();
    }

    // Input for the next frame: what is done before one step happens within one frame, in this order.

    /// <summary>Finger 0 is the mouse.</summary>
    public void Press(Vector2 point, int finger = 0) => Point(InputKind.PointerDown, point, finger);

    public void MoveTo(Vector2 point, int finger = 0) => Point(InputKind.PointerMove, point, finger);

    /// <summary>Lifts the finger where it is.</summary>
    public void Release(int finger = 0) => Point(InputKind.PointerUp, fingers.GetValueOrDefault(finger), finger);

    /// <summary>Turns the wheel by steps, up and right positive.</summary>
    public void TurnWheel(Vector2 steps) => input.Add(new(InputKind.Wheel) { Wheel = steps });

    public void PressKey(Key key)
    {
        HoldKey(key);
        ReleaseKey(key);
    }

    public void HoldKey(Key key) => input.Add(new(InputKind.KeyDown) { Key = key });

    public void ReleaseKey(Key key) => input.Add(new(InputKind.KeyUp) { Key = key });

    public void Type(string text) => input.Add(new(InputKind.Text) { Text = text });

    /// <summary>Presses and releases in the middle of an interface object; whatever lies above it there gets the click instead.</summary>
    public void Click(SceneObject target)
    {
        Press(target.RectTransform.ScreenCenter);
        Release();
    }

    public void Resize(int width, int height) => (window.Width, window.Height) = (width, height);

    /// <summary>Adds an event to the next frame.</summary>
    internal void Feed(InputEvent e) => input.Add(e);

    /// <summary>Lets a device draw what otherwise nobody would see.</summary>
    internal void DrawWith(IGraphicsDevice? painter) => window.Painter = painter;

    private void Point(InputKind kind, Vector2 point, int finger)
    {
        fingers[finger] = point;
        input.Add(new(kind) { Pointer = finger, Position = point });
    }
}
