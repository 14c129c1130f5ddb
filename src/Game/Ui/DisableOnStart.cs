namespace Segno.Game;

/// <summary>Sets whether its object is active at the start, regardless of the state that the scene stores.</summary>
[ForLevels]
public sealed class DisableOnStart : Component
{
    [Authored] public bool enabledOnStart;

    protected override void Awake() => SceneObject.IsActive = enabledOnStart;
}
