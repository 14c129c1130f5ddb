namespace Segno.Game;

/// <summary>A task of the second daily list.</summary>
public sealed class ScoreTask_TodayTwo : CountedTaskBean;

public sealed class ScoreTask_TodayTwoModel : KeyedModel<ScoreTask_TodayTwo>;
