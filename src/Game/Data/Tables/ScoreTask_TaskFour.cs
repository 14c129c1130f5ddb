namespace Segno.Game;

/// <summary>A task of the fourth list.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
