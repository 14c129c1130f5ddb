namespace Segno.Game;

/// <summary>Suggests its control to players with keys or gamepad. A <see cref="FirstChoice"/> that is available has priority.</summary>
public sealed class LastChoice : Component
{
    protected override void OnEnable() => InterfaceInput.SuggestLast(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
