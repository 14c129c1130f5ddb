namespace Segno.Game;

/// <summary>Selects its control for keys and gamepad while every <see cref="FirstChoice"/> of the screen is disabled.</summary>
public sealed class LastChoice : Component
{
    protected override void OnEnable() => InterfaceInput.SuggestLast(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
