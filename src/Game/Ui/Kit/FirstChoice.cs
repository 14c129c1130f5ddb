namespace Segno.Game;

/// <summary>Makes its control the one that keys and gamepad act on, each time it shows.</summary>
public sealed class FirstChoice : Component
{
    protected override void OnEnable() => InterfaceInput.Suggest(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
