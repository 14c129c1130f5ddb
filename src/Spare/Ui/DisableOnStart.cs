namespace Segno.Game;

/// <summary>Disables its object at the start, unless `enabledOnStart` is set.</summary>
[ForLevels]
public sealed class DisableOnStart : Component
{
    [Authored] public bool enabledOnStart;

    protected override void Awake() => SceneObject.IsActive = enabledOnStart;
}
