namespace Segno.Game;

/// <summary>Selects its control for players with keys or a gamepad, each time the control appears.</summary>
public sealed class FirstChoice : Component
{
    protected override void OnEnable() => InterfaceInput.Suggest(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
