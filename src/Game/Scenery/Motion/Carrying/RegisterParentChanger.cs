namespace Segno.Game;

/// <summary>Announces its object as a carrier, once all who may ride on it listen.</summary>
[ForLevels]
public sealed class RegisterParentChanger : Component
{
    [Authored] public int ID;

    protected override void Start() => ParentChanger.OnRegisterParentChanger.Raise(ID, Transform);
}
