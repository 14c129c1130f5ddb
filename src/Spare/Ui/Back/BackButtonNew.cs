namespace Segno.Game;

/// <summary>Raises a signal when it receives the back key. It can receive the key even while its object is inactive.</summary>
public class BackButtonNew : BackKeyEvent
{
    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();
}
