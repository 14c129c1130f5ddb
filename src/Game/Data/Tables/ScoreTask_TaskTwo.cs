namespace Segno.Game;

/// <summary>A task of the second list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskTwo : LevelTaskBean;

/// <summary>The table of <see cref="ScoreTask_TaskTwo"/>.</summary>
public sealed class ScoreTask_TaskTwoModel : KeyedModel<ScoreTask_TaskTwo>;
