namespace Segno.Game;

/// <summary>A task in the first list of tasks. It requires progress in a level.</summary>
public sealed class ScoreTask_TaskOne : LevelTaskBean;

public sealed class ScoreTask_TaskOneModel : KeyedModel<ScoreTask_TaskOne>;
