namespace Segno.Game;

/// <summary>A task of an activity.</summary>
public sealed class Activity_ActivityTask : ActivityTaskBean;

/// <summary>The tasks of all activities around songs, found by their numbers.</summary>
public sealed class Activity_ActivityTaskModel : KeyedModel<Activity_ActivityTask>;
