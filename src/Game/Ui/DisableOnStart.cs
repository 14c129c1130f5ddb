namespace Segno.Game;

/// <summary>Leaves its object on or off, whichever way it was built.</summary>
[ForLevels]
public sealed class DisableOnStart : Component
{
    [Authored] public bool enabledOnStart;

    protected override void Awake() => SceneObject.IsActive = enabledOnStart;
}
