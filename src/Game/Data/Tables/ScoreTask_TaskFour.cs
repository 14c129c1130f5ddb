namespace Segno.Game;

/// <summary>A task of the fourth list: what to achieve, and how many times.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

/// <summary>All tasks of the fourth list, found by their numbers.</summary>
public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
