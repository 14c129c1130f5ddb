namespace Segno.Game;

/// <summary>An activity with songs.</summary>
public sealed class Activity_Activity : ActivityBean;

public sealed class Activity_ActivityModel : KeyedModel<Activity_Activity>;
