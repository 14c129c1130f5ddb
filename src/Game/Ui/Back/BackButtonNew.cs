namespace Segno.Game;

/// <summary>Is registered for the back key as long as the component exists.</summary>
public class BackButtonNew : BackKeyEvent
{
    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();
}
