namespace Segno.Game;

/// <summary>A task of a channel activity.</summary>
public sealed class ActivityChannels_ActivityTask : ActivityTaskBean;

/// <summary>The table of <see cref="ActivityChannels_ActivityTask"/>.</summary>
public sealed class ActivityChannels_ActivityTaskModel : KeyedModel<ActivityChannels_ActivityTask>;
