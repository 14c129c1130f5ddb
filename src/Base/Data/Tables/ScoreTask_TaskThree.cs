namespace Segno.Game;

/// <summary>A task in the third list of tasks. It requires progress in a level.</summary>
public sealed class ScoreTask_TaskThree : LevelTaskBean;

public sealed class ScoreTask_TaskThreeModel : KeyedModel<ScoreTask_TaskThree>;
