namespace Segno.Game;

/// <summary>A song event, with its tasks and rewards.</summary>
public sealed class ActivityChannels_Activity : ActivityBean;

public sealed class ActivityChannels_ActivityModel : KeyedModel<ActivityChannels_Activity>;
