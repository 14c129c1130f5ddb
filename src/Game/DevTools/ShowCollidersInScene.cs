namespace Segno.Game;

/// <summary>An authoring tool: asks the editor to draw the colliders of a level. It has no effect during a run.</summary>
[ForLevels]
public sealed class ShowCollidersInScene : Component
{
    [Authored] public bool showColliders;
    [Authored] public Color color = new(0, 1, 0, 0.5f);
    [Authored] public List<BoxCollider> colliders = [];
}
