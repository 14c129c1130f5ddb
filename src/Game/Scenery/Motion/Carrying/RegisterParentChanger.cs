namespace Segno.Game;

/// <summary>Announces its object as a carrier, so that passengers can move with it.</summary>
[ForLevels]
public sealed class RegisterParentChanger : Component
{
    [Authored] public int ID;

    protected override void Start() => ParentChanger.OnRegisterParentChanger.Raise(ID, Transform);
}
