namespace Segno.Game;

/// <summary>A task of a channel activity.</summary>
public sealed class ActivityChannels_ActivityTask : ActivityTaskBean;

/// <summary>The tasks of all channel activities, found by their numbers.</summary>
public sealed class ActivityChannels_ActivityTaskModel : KeyedModel<ActivityChannels_ActivityTask>;
