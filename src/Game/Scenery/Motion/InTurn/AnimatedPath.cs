namespace Segno.Game;

/// <summary>An obstacle whose parts move one after the other.</summary>
public sealed class AnimatedPath : Obstacle
{
    /// <summary>Seconds from one part to the next.</summary>
    [Authored] public float gapCounter = 0.2f;

    public override void StartObstacle()
    {
        foreach (var (index, part) in SceneObject.FindAll<AnimatorBase>().Index()) part.delay = index * gapCounter;
        base.StartObstacle();
    }
}
