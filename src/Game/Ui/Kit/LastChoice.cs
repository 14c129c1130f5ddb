namespace Segno.Game;

/// <summary>Makes Enter press its control if no other control is selected and no <see cref="FirstChoice"/> is available.</summary>
public sealed class LastChoice : Component
{
    protected override void OnEnable() => InterfaceInput.SuggestLast(SceneObject);

    protected override void OnDisable() => InterfaceInput.Withdraw(SceneObject);
}
