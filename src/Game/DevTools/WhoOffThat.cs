namespace Segno.Game;

/// <summary>Tells in the log who switches its object on and off.</summary>
public sealed class WhoOffThat : Component
{
    protected override void OnEnable() => Log.Error("On" + Environment.StackTrace);

    protected override void OnDisable() => Log.Error("Off" + Environment.StackTrace);
}
