namespace Segno.Game;

/// <summary>An obstacle whose animations start one after another.</summary>
public sealed class AnimatedPath : Obstacle
{
    /// <summary>The delay in seconds between the starts of two successive animations.</summary>
    [Authored] public float gapCounter = 0.2f;

    public override void StartObstacle()
    {
        foreach (var (index, part) in SceneObject.FindAll<AnimatorBase>().Index()) part.delay = index * gapCounter;
        base.StartObstacle();
    }
}
