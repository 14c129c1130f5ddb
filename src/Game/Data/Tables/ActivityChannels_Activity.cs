namespace Segno.Game;

/// <summary>An activity as it is shown in one distribution channel.</summary>
public sealed class ActivityChannels_Activity : ActivityBean;

public sealed class ActivityChannels_ActivityModel : KeyedModel<ActivityChannels_Activity>;
