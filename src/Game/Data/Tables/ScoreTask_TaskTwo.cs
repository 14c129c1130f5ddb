namespace Segno.Game;

/// <summary>A task of the second list: a required progress in a level.</summary>
public sealed class ScoreTask_TaskTwo : LevelTaskBean;

/// <summary>All tasks of the second list, found by their numbers.</summary>
public sealed class ScoreTask_TaskTwoModel : KeyedModel<ScoreTask_TaskTwo>;
