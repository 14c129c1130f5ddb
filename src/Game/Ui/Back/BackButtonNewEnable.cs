namespace Segno.Game;

/// <summary>Raises a signal when the player presses the back key while its object is active.</summary>
public sealed class BackButtonNewEnable : BackKeyEvent
{
    protected override void OnEnable() => Register();

    protected override void OnDisable() => Unregister();
}
