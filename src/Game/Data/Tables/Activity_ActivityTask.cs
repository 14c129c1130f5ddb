namespace Segno.Game;

/// <summary>A task of an activity with songs.</summary>
public sealed class Activity_ActivityTask : ActivityTaskBean;

public sealed class Activity_ActivityTaskModel : KeyedModel<Activity_ActivityTask>;
