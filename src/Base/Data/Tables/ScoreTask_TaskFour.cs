namespace Segno.Game;

/// <summary>A task in the fourth list of tasks.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
