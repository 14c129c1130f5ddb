namespace Segno.Game;

/// <summary>Raises a signal when it receives the back key. It can receive the key only while its object is active.</summary>
public sealed class BackButtonNewEnable : BackKeyEvent
{
    protected override void OnEnable() => Register();

    protected override void OnDisable() => Unregister();
}
