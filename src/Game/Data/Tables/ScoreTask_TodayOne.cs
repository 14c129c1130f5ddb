namespace Segno.Game;

/// <summary>A task of the first daily list.</summary>
public sealed class ScoreTask_TodayOne : CountedTaskBean;

/// <summary>The table of <see cref="ScoreTask_TodayOne"/>.</summary>
public sealed class ScoreTask_TodayOneModel : KeyedModel<ScoreTask_TodayOne>;
