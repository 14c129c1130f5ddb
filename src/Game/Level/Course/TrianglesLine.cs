namespace Segno.Game;

/// <summary>A row of things that move one after the other.</summary>
public sealed class TrianglesLine : Obstacle
{
    /// <summary>Seconds from one to the next.</summary>
    [Authored] public float delayGap;

    /// <summary>It moves nothing back: that is up to its animators.</summary>
    public override void RestartObstacle()
    {
        foreach (var (index, animator) in SceneObject.FindAll<AnimatorBase>(includeInactive: true).Index()) animator.UpdateDelay(index * delayGap);
    }
}
