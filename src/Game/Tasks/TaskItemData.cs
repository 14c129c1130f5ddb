namespace Segno.Game;

/// <summary>A score task, as defined in its table.</summary>
/// <param name="key">The level of a `LevelPass` task, whose progress counts. Other tasks ignore this number.</param>
/// <param name="value">The amount to reach, or the level that has to be completed perfectly.</param>
/// <param name="score">The points that the task earns.</param>
public sealed record TaskItemData(int id, TaskSystem.Task task, int key, int value, int score);
