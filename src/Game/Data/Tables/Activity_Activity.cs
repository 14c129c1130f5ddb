namespace Segno.Game;

/// <summary>A song event. The game only counts the rows of this table; it reads the events from `ActivityChannels_Activity`.</summary>
public sealed class Activity_Activity : ActivityBean;

public sealed class Activity_ActivityModel : KeyedModel<Activity_Activity>;
