namespace Segno.Game;

/// <summary>A task of the fourth list: what to reach how often.</summary>
public sealed class ScoreTask_TaskFour : CountedTaskBean;

/// <summary>The table of <see cref="ScoreTask_TaskFour"/>.</summary>
public sealed class ScoreTask_TaskFourModel : KeyedModel<ScoreTask_TaskFour>;
