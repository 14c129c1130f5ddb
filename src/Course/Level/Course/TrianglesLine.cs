namespace Segno.Game;

/// <summary>A row of objects that move one after another.</summary>
public sealed class TrianglesLine : Obstacle
{
    /// <summary>The delay between two neighbouring objects in seconds.</summary>
    [Authored] public float delayGap;

    /// <summary>Sets the delay of each object's animator, so that the objects move one after another.</summary>
    public override void RestartObstacle()
    {
        foreach (var (index, animator) in SceneObject.FindAll<AnimatorBase>(includeInactive: true).Index()) animator.UpdateDelay(index * delayGap);
    }
}
