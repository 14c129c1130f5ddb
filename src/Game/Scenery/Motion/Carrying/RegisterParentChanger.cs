namespace Segno.Game;

/// <summary>Announces its object as a carrier in `Start`, because passengers begin to listen in `OnEnable`.</summary>
[ForLevels]
public sealed class RegisterParentChanger : Component
{
    [Authored] public int ID;

    protected override void Start() => ParentChanger.OnRegisterParentChanger.Raise(ID, Transform);
}
