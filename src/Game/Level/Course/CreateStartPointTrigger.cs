namespace Segno.Game;

/// <summary>Marks a possible start in a scene; the line runs through it unharmed.</summary>
[ForLevels]
public sealed class CreateStartPointTrigger : Component
{
    /// <summary>For whoever arranges the scene.</summary>
    [Authored] public SceneObject? Origin;
}
