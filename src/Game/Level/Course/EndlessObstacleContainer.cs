namespace Segno.Game;

/// <summary>A piece of an endless course. The course is assembled from pieces by their difficulty.</summary>
public sealed class EndlessObstacleContainer : ObstacleContainer
{
    [Authored] public int DifficultyLevel;
}
