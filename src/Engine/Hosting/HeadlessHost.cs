using System.Numerics;

namespace Segno.Engine;

/// <summary>Runs the game without window and sound device, as fast as it goes and with the same result each time.</summary>
public sealed class HeadlessHost : EngineHost
{
    public HeadlessHost(HostOptions options, int width = 720, int height = 1280) : base(null!, options) => throw new NotImplementedException();

    /// <summary>Exceptions that guards caught; a test checks that there are none.</summary>
    public IReadOnlyList<string> Faults => throw new NotImplementedException();

    /// <summary>Lines that were logged.</summary>
    public IReadOnlyList<string> LogLines => throw new NotImplementedException();

    public void Step(int frames = 1) => throw new NotImplementedException();
    public void RunFor(double seconds) => throw new NotImplementedException();

    /// <summary>Steps until the condition holds; false when the limit in game seconds comes first.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 60) => throw new NotImplementedException();

    // Input for the next frame
    public void Press(Vector2 point) => throw new NotImplementedException();
    public void MoveTo(Vector2 point) => throw new NotImplementedException();
    public void Release() => throw new NotImplementedException();
    public void PressKey(Key key) => throw new NotImplementedException();

    /// <summary>Presses and releases in the middle of an interface object.</summary>
    public void Click(SceneObject target) => throw new NotImplementedException();

    public void Resize(int width, int height) => throw new NotImplementedException();
}
