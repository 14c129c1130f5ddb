namespace Segno.Game;

/// <summary>Logs a stack trace whenever its object is enabled or disabled.</summary>
public sealed class WhoOffThat : Component
{
    protected override void OnEnable() => Log.Error("On" + Environment.StackTrace);

    protected override void OnDisable() => Log.Error("Off" + Environment.StackTrace);
}
