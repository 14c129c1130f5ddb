namespace Segno.Game;

/// <summary>Selects its control for keys and gamepad while no <see cref="FirstChoice"/> of the screen is available.</summary>
public sealed class LastChoice : Component
{
    protected override void OnEnable() => InterfaceInput.SuggestLast(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
