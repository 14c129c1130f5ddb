using System.Numerics;

namespace Segno.Engine;

/// <summary>Runs the game without window and sound device, as fast as it goes and with the same result each time.</summary>
public sealed class HeadlessHost : EngineHost
{
    private readonly List<string> faults = [];
    private readonly List<string> lines = [];

    private readonly Devices devices;
    private Vector2 pointer;

    public HeadlessHost(HostOptions options, int width = 720, int height = 1280) : this(options, HeadlessDevices.Make(width, height)) { }

    private HeadlessHost(HostOptions options, Devices devices)
        : base(devices, options with { StartTime = options.StartTime ?? new(2026, 1, 5, 12, 0, 0, DateTimeKind.Utc) })
    {
        this.devices = devices;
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

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) Frame(1.0 / 60);
    }

    public void RunFor(double seconds) => Step((int)Math.Ceiling(seconds * 60));

    /// <summary>Steps until the condition holds; false when the limit in real seconds comes first.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 60)
    {
        for (var end = Clock.RealTime + limit; Clock.RealTime < end; Step())
            if (condition()) return true;
        return condition();
    }

    // Input for the next frame
    public void Press(Vector2 point) => Feed(new(InputKind.PointerDown) { Position = point });
    public void MoveTo(Vector2 point) => Feed(new(InputKind.PointerMove) { Position = point });
    public void Release() => Feed(new(InputKind.PointerUp) { Position = pointer });

    /// <summary>Presses and releases the key.</summary>
    public void PressKey(Key key)
    {
        Feed(new(InputKind.KeyDown) { Key = key });
        Feed(new(InputKind.KeyUp) { Key = key });
    }

    /// <summary>Presses and releases in the middle of an interface object.</summary>
    public void Click(SceneObject target) => throw new NotImplementedException();

    public void Resize(int width, int height)
    {
        var graphics = (HeadlessDevices.Graphics)devices.Graphics;
        (graphics.Width, graphics.Height) = (width, height);
    }

    private void Feed(InputEvent e)
    {
        if (e.Kind is InputKind.PointerDown or InputKind.PointerMove) pointer = e.Position;
        ((HeadlessDevices.Input)devices.Input).Add(e);
    }
}
