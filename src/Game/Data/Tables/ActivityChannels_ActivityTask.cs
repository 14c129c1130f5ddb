namespace Segno.Game;

/// <summary>A task of a channel activity.</summary>
public sealed class ActivityChannels_ActivityTask : ActivityTaskBean;

public sealed class ActivityChannels_ActivityTaskModel : KeyedModel<ActivityChannels_ActivityTask>;
