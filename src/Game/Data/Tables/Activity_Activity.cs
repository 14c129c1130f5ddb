namespace Segno.Game;

/// <summary>An activity around songs.</summary>
public sealed class Activity_Activity : ActivityBean;

/// <summary>All activities around songs, found by their numbers.</summary>
public sealed class Activity_ActivityModel : KeyedModel<Activity_Activity>;
