namespace Segno.Game;

/// <summary>A task in the second list of daily tasks.</summary>
public sealed class ScoreTask_TodayTwo : CountedTaskBean;

public sealed class ScoreTask_TodayTwoModel : KeyedModel<ScoreTask_TodayTwo>;
