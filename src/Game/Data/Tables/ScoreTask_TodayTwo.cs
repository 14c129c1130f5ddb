namespace Segno.Game;

/// <summary>A task of the second daily list.</summary>
public sealed class ScoreTask_TodayTwo : CountedTaskBean;

/// <summary>All tasks of the second daily list, found by their numbers.</summary>
public sealed class ScoreTask_TodayTwoModel : KeyedModel<ScoreTask_TodayTwo>;
