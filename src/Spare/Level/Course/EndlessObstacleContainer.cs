namespace Segno.Game;

/// <summary>A piece of an endless course.</summary>
[IgnoredMembers("DifficultyLevel")]
public sealed class EndlessObstacleContainer : ObstacleContainer;
