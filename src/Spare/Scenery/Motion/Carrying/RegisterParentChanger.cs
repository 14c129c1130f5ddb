namespace Segno.Game;

/// <summary>Announces its object as a carrier, to which each <see cref="ParentChanger"/> with the same number can attach its object.</summary>
[ForLevels]
public sealed class RegisterParentChanger : Component
{
    [Authored] public int ID;

    protected override void Start() => ParentChanger.OnRegisterParentChanger.Raise(ID, Transform);
}
