using System.Numerics;

namespace Segno.Engine;

/// <summary>Runs the game without a window, as fast as possible and with the same result each time.</summary>
public sealed class HeadlessHost : EngineHost
{
    /// <summary>The date at which the clock begins by default.</summary>
    public static readonly DateTime FirstDay = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    private readonly List<string> faults = [];
    private readonly List<string> lines = [];
    private readonly HeadlessDevices.Graphics window;
    private readonly HeadlessDevices.Input input;
    private readonly Dictionary<int, Vector2> fingers = [];

    /// <summary>Creates the host. Without a sound device, sound takes its time in silence.</summary>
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

    /// <summary>
    /// The faults in the log: exceptions that guards have caught, and mistakes that the program has reported. A test checks that there are none.
    /// </summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>The lines of the log.</summary>
    public IReadOnlyList<string> LogLines => lines;

    /// <summary>
    /// Whether frames wait for background jobs, such as answers from the web. If false, they take their real time, so that a test can delay an
    /// answer.
    /// </summary>
    public bool AwaitsAnswers { get => Background.IsAwaited; set => Background.IsAwaited = value; }

    /// <summary>The length of a frame in seconds, to imitate slow machines.</summary>
    public double FrameTime { get; set; } = 1.0 / 60;

    /// <summary>
    /// Only every n-th frame is drawn. Drawing takes most of the time, but objects learn only from it that they have become visible.
    /// </summary>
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

    /// <summary>
    /// Runs frames until the condition is true. Returns false if it is still not true after `limit` seconds of the game's unscaled time.
    /// </summary>
    public bool RunUntil(Func<bool> condition, double limit = 60)
    {
        for (var end = Clock.RealTime + limit; Clock.RealTime < end; Step())
            if (condition()) return true;
        return condition();
    }

    // The following methods add input for the next frame. All calls before a step take effect within that frame, in this order.

    /// <summary>Presses a finger at a point in pixels; finger 0 is the mouse.</summary>
    public void Press(Vector2 point, int finger = 0) => Point(InputKind.PointerDown, point, finger);

    public void MoveTo(Vector2 point, int finger = 0) => Point(InputKind.PointerMove, point, finger);

    /// <summary>Lifts the finger at its present position.</summary>
    public void Release(int finger = 0) => Point(InputKind.PointerUp, fingers.GetValueOrDefault(finger), finger);

    /// <summary>Turns the mouse wheel; up and right are positive.</summary>
    public void TurnWheel(Vector2 steps) => input.Add(new(InputKind.Wheel) { Wheel = steps });

    public void PressKey(Key key)
    {
        HoldKey(key);
        ReleaseKey(key);
    }

    public void HoldKey(Key key) => input.Add(new(InputKind.KeyDown) { Key = key });

    public void ReleaseKey(Key key) => input.Add(new(InputKind.KeyUp) { Key = key });

    public void Type(string text) => input.Add(new(InputKind.Text) { Text = text });

    /// <summary>Clicks the middle of an interface object. If another object lies above it there, that one gets the click.</summary>
    public void Click(SceneObject target)
    {
        Press(target.RectTransform.ScreenCenter);
        Release();
    }

    public void Resize(int width, int height) => (window.Width, window.Height) = (width, height);

    /// <summary>Adds an event to the next frame.</summary>
    internal void Feed(InputEvent e) => input.Add(e);

    /// <summary>Lets a graphics device draw the pictures, which are invisible otherwise.</summary>
    internal void DrawWith(IGraphicsDevice? painter) => window.Painter = painter;

    private void Point(InputKind kind, Vector2 point, int finger)
    {
        fingers[finger] = point;
        input.Add(new(kind) { Pointer = finger, Position = point });
    }
}
