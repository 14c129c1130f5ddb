namespace Segno.Game;

/// <summary>Raises a signal when the player presses the back key, even while its object is inactive.</summary>
public class BackButtonNew : BackKeyEvent
{
    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();
}
