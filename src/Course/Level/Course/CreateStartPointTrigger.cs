namespace Segno.Game;

/// <summary>Marks a possible start point for the scene's author. The game does not use it.</summary>
[ForLevels]
public sealed class CreateStartPointTrigger : Component
{
    [Authored] public SceneObject? Origin;
}
