namespace Segno.Game;

/// <summary>A task of the third list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskThree : LevelTaskBean;

/// <summary>The table of <see cref="ScoreTask_TaskThree"/>.</summary>
public sealed class ScoreTask_TaskThreeModel : KeyedModel<ScoreTask_TaskThree>;
