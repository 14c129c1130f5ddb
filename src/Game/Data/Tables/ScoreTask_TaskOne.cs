namespace Segno.Game;

/// <summary>A task of the first list: a required progress in a level.</summary>
public sealed class ScoreTask_TaskOne : LevelTaskBean;

public sealed class ScoreTask_TaskOneModel : KeyedModel<ScoreTask_TaskOne>;
