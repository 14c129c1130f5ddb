namespace Segno.Game;

/// <summary>Makes its control the one that keys and gamepad act on while every <see cref="FirstChoice"/> of its screen rests.</summary>
public sealed class LastChoice : Component
{
    protected override void OnEnable() => InterfaceInput.SuggestLast(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
