namespace Segno.Game;

/// <summary>A task of an activity.</summary>
public sealed class Activity_ActivityTask : ActivityTaskBean;

/// <summary>The table of <see cref="Activity_ActivityTask"/>.</summary>
public sealed class Activity_ActivityTaskModel : KeyedModel<Activity_ActivityTask>;
