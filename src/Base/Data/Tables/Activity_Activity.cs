namespace Segno.Game;

/// <summary>A song event. The game uses only the number of rows in this table. It reads the events from `ActivityChannels_Activity`.</summary>
public sealed class Activity_Activity : ActivityBean;

public sealed class Activity_ActivityModel : KeyedModel<Activity_Activity>;
