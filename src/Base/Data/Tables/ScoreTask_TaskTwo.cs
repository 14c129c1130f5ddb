namespace Segno.Game;

/// <summary>A task in the second list of tasks. It requires progress in a level.</summary>
public sealed class ScoreTask_TaskTwo : LevelTaskBean;

public sealed class ScoreTask_TaskTwoModel : KeyedModel<ScoreTask_TaskTwo>;
