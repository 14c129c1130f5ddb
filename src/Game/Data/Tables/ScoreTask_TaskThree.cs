namespace Segno.Game;

/// <summary>A task of the third list: a required progress in a level.</summary>
public sealed class ScoreTask_TaskThree : LevelTaskBean;

public sealed class ScoreTask_TaskThreeModel : KeyedModel<ScoreTask_TaskThree>;
