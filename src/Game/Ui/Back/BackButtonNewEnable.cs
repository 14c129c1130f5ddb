namespace Segno.Game;

/// <summary>Is registered for the back key while its object is active.</summary>
public sealed class BackButtonNewEnable : BackKeyEvent
{
    protected override void OnEnable() => Register();

    protected override void OnDisable() => Unregister();
}
