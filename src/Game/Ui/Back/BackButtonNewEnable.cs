namespace Segno.Game;

/// <summary>Hears the back key while its object is on.</summary>
public sealed class BackButtonNewEnable : BackKeyEvent
{
    protected override void OnEnable() => Register();

    protected override void OnDisable() => Unregister();
}
