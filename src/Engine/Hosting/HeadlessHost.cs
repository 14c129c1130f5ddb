using System.Numerics;

namespace Segno.Engine;

/// <summary>Runs the game without a window, as fast as possible and with the same results each time.</summary>
public sealed class HeadlessHost : EngineHost
{
    /// <summary>The date and time at which the game's clock starts by default.</summary>
    public static readonly DateTime FirstDay = new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc);

    private readonly List<string> faults = [];
    private readonly List<string> lines = [];
    private readonly HeadlessDevices.Graphics window;
    private readonly HeadlessDevices.Input input;
    private readonly Dictionary<int, Vector2> fingers = [];

    /// <summary>Creates the host. If `sound` is null, sounds play silently.</summary>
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

    /// <summary>The faults in the log, such as caught exceptions.</summary>
    public IReadOnlyList<string> Faults => faults;

    public IReadOnlyList<string> LogLines => lines;

    /// <summary>Whether frames wait for background jobs, such as web requests. False lets a test imitate a slow server.</summary>
    public bool AwaitsAnswers { get => Background.IsAwaited; set => Background.IsAwaited = value; }

    /// <summary>The length of a frame in seconds. Larger values imitate a slow machine.</summary>
    public double FrameTime { get; set; } = 1.0 / 60;

    /// <summary>Makes the work of levels count as if the computer needed so many times longer for it. 1 by default.</summary>
    public void ImitateSlowness(double factor) => LevelBudget.ImitateSlowness(factor);

    /// <summary>Draws only every n-th frame, which saves time. 1 draws all frames.</summary>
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

    /// <summary>Runs frames until the condition is true. Returns false if this takes longer than `limit` seconds of <see cref="Clock.RealTime"/>.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 60)
    {
        for (var end = Clock.RealTime + limit; Clock.RealTime < end; Step())
            if (condition()) return true;
        return condition();
    }

    /// <summary>Touches a point in pixels with a finger in the next frame. Finger 0 is the mouse.</summary>
    public void Press(Vector2 point, int finger = 0) => Point(InputKind.PointerDown, point, finger);

    public void MoveTo(Vector2 point, int finger = 0) => Point(InputKind.PointerMove, point, finger);

    /// <summary>Lifts a finger from the screen at its last position.</summary>
    public void Release(int finger = 0) => Point(InputKind.PointerUp, fingers.GetValueOrDefault(finger), finger);

    /// <summary>Turns the mouse wheel. Up and right are positive.</summary>
    public void TurnWheel(Vector2 steps) => input.Add(new(InputKind.Wheel) { Wheel = steps });

    public void PressKey(Key key)
    {
        HoldKey(key);
        ReleaseKey(key);
    }

    public void HoldKey(Key key) => input.Add(new(InputKind.KeyDown) { Key = key });

    public void ReleaseKey(Key key) => input.Add(new(InputKind.KeyUp) { Key = key });

    public void Type(string text) => input.Add(new(InputKind.Text) { Text = text });

    /// <summary>Clicks the middle of an interface object. An object in front of it can receive the click instead.</summary>
    public void Click(SceneObject target)
    {
        Press(target.RectTransform.ScreenCenter);
        Release();
    }

    public void Resize(int width, int height) => (window.Width, window.Height) = (width, height);

    /// <summary>Adds an input event to the next frame.</summary>
    internal void Feed(InputEvent e) => input.Add(e);

    /// <summary>Sets the device that draws the game. Nothing is drawn if it is null.</summary>
    internal void DrawWith(IGraphicsDevice? painter) => window.Painter = painter;

    private void Point(InputKind kind, Vector2 point, int finger)
    {
        fingers[finger] = point;
        input.Add(new(kind) { Pointer = finger, Position = point });
    }
}
