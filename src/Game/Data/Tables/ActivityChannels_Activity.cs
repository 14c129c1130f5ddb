namespace Segno.Game;

/// <summary>An activity as a channel shows it.</summary>
public sealed class ActivityChannels_Activity : ActivityBean;

/// <summary>The table of <see cref="ActivityChannels_Activity"/>.</summary>
public sealed class ActivityChannels_ActivityModel : KeyedModel<ActivityChannels_Activity>;
