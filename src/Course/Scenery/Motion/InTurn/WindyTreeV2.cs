namespace Segno.Game;

/// <summary>Lets the wind rotate the leaves of a tree one after another, in the direction of the world's x axis.</summary>
[ForLevels]
public sealed class WindyTreeV2 : Component
{
    /// <summary>Seconds that the wind needs for each unit of distance.</summary>
    [Authored] public float LeafDelayPerX = 1;

    /// <summary>World x position at which the gust begins.</summary>
    [Authored] public float WindStartX;

    protected override void Start()
    {
        foreach (var leaf in SceneObject.FindAll<LocalRotAnimator>()) leaf.delay = (leaf.Transform.Position.X - WindStartX) * LeafDelayPerX;
    }
}
