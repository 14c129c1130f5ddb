namespace Segno.Game;

/// <summary>A task of the first daily list.</summary>
public sealed class ScoreTask_TodayOne : CountedTaskBean;

public sealed class ScoreTask_TodayOneModel : KeyedModel<ScoreTask_TodayOne>;
