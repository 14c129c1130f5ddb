namespace Segno.Game;

/// <summary>A task of the fourth list: the goal, and how often the player must reach it.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

/// <summary>All tasks of the fourth list, found by their numbers.</summary>
public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
