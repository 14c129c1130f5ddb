namespace Segno.Game;

/// <summary>Marks a possible start point in a scene. The line can pass through it.</summary>
[ForLevels]
public sealed class CreateStartPointTrigger : Component
{
    /// <summary>Used only by the scene's author.</summary>
    [Authored] public SceneObject? Origin;
}
