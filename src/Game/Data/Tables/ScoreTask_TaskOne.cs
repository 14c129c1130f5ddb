namespace Segno.Game;

/// <summary>A task of the first list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskOne : LevelTaskBean;

/// <summary>The table of <see cref="ScoreTask_TaskOne"/>.</summary>
public sealed class ScoreTask_TaskOneModel : KeyedModel<ScoreTask_TaskOne>;
