namespace Segno.Game;

/// <summary>Starts and restarts the obstacles and triggers below it; its name is its number on the course.</summary>
public class ObstacleContainer : Component, IComparable<ObstacleContainer>
{
    [Authored] public bool DebugStartOnAwake;
    [Authored] public Diamont? endCheckpoint;

    public Vector3 EndPosition => throw new NotImplementedException();
    public bool ObstaclesStarted => throw new NotImplementedException();

    public void Init() => throw new NotImplementedException();
    public void StartObstacles() => throw new NotImplementedException();
    public void RestartObstacles() => throw new NotImplementedException();
    public int CompareTo(ObstacleContainer? other) => throw new NotImplementedException();
}
