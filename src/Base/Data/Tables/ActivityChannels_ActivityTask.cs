namespace Segno.Game;

/// <summary>A task of a song event. This table is not used; the game reads `Activity_ActivityTask` instead.</summary>
public sealed class ActivityChannels_ActivityTask : ActivityTaskBean;

public sealed class ActivityChannels_ActivityTaskModel : KeyedModel<ActivityChannels_ActivityTask>;
