namespace Segno.Game;

/// <summary>A task of a song event.</summary>
public sealed class Activity_ActivityTask : ActivityTaskBean;

public sealed class Activity_ActivityTaskModel : KeyedModel<Activity_ActivityTask>;
