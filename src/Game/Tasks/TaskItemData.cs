namespace Segno.Game;

/// <summary>A score task as its table has it.</summary>
/// <param name="key">The level whose percent counts.</param>
/// <param name="value">How much of it is to be reached, or the level that is to be played perfectly.</param>
/// <param name="score">The points that it earns.</param>
public sealed record TaskItemData(int id, TaskSystem.Task task, int key, int value, int score);
