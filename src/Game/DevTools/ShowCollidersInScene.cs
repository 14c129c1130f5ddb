namespace Segno.Game;

/// <summary>Asks the tools to draw the colliders of a level that is being built; runs do without.</summary>
[ForLevels]
public sealed class ShowCollidersInScene : Component
{
    [Authored] public bool showColliders;
    [Authored] public Color color = new(0, 1, 0, 0.5f);
    [Authored] public List<BoxCollider> colliders = [];
}
