namespace Segno.Game;

/// <summary>Hears the back key as long as it exists.</summary>
public class BackButtonNew : BackKeyEvent
{
    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();
}
