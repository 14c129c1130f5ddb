namespace Segno.Game;

/// <summary>Lets the wind turn the leaves of a tree one after the other, from left to right.</summary>
[ForLevels]
public sealed class WindyTreeV2 : Component
{
    /// <summary>Seconds that the wind needs for a unit of way.</summary>
    [Authored] public float LeafDelayPerX = 1;

    /// <summary>Where in the world the gust begins.</summary>
    [Authored] public float WindStartX;

    protected override void Start()
    {
        foreach (var leaf in SceneObject.FindAll<LocalRotAnimator>()) leaf.delay = (leaf.Transform.Position.X - WindStartX) * LeafDelayPerX;
    }
}
