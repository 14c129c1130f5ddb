namespace Segno.Game;

/// <summary>A task in the first list of daily tasks.</summary>
public sealed class ScoreTask_TodayOne : CountedTaskBean;

public sealed class ScoreTask_TodayOneModel : KeyedModel<ScoreTask_TodayOne>;
