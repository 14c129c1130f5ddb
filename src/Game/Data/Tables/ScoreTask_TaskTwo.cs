namespace Segno.Game;

/// <summary>A task of the second list: a required progress in a level.</summary>
public sealed class ScoreTask_TaskTwo : LevelTaskBean;

public sealed class ScoreTask_TaskTwoModel : KeyedModel<ScoreTask_TaskTwo>;
