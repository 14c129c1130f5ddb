namespace Segno.Game;

/// <summary>A piece of a course without end, which is put together by how hard the pieces are.</summary>
public sealed class EndlessObstacleContainer : ObstacleContainer
{
    [Authored] public int DifficultyLevel;
}
