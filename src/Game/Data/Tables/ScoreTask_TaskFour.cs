namespace Segno.Game;

/// <summary>A task of the fourth list: something that the player must do a number of times.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
