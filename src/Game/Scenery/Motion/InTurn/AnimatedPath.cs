namespace Segno.Game;

/// <summary>An obstacle whose parts move one after another.</summary>
public sealed class AnimatedPath : Obstacle
{
    /// <summary>The delay in seconds between the starts of two neighbouring parts.</summary>
    [Authored] public float gapCounter = 0.2f;

    public override void StartObstacle()
    {
        foreach (var (index, part) in SceneObject.FindAll<AnimatorBase>().Index()) part.delay = index * gapCounter;
        base.StartObstacle();
    }
}
