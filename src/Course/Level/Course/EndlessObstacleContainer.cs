namespace Segno.Game;

/// <summary>A piece of an endless course.</summary>
public sealed class EndlessObstacleContainer : ObstacleContainer
{
    [Authored] public int DifficultyLevel;
}
