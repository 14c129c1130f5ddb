namespace Segno.Game;

/// <summary>A task of a song event. The game does not read this table, but `Activity_ActivityTask`.</summary>
public sealed class ActivityChannels_ActivityTask : ActivityTaskBean;

public sealed class ActivityChannels_ActivityTaskModel : KeyedModel<ActivityChannels_ActivityTask>;
