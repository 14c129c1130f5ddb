namespace Segno.Game;

/// <summary>Base of everything on the course that returns to its first state when a run starts over.</summary>
public class Obstacle : Component
{
    [Authored] public bool AnimateCollision = true;
    [Authored] public bool AllowVerticalCollision;
    [Authored] public bool PlayOnStart;
    [Authored] public string BackgroundLayerName = "";

    public ObstacleContainer? ParentController;

    public virtual void StartObstacle() => throw new NotImplementedException();
    public virtual void RestartObstacle() => throw new NotImplementedException();
    public void KillAnimations() { }
}
