namespace Segno.Game;

/// <summary>Marks a possible start point in a scene. The line can pass through it.</summary>
[ForLevels]
public sealed class CreateStartPointTrigger : Component
{
    /// <summary>For the scene's author. The game does not use this object.</summary>
    [Authored] public SceneObject? Origin;
}
