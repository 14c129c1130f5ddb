namespace Segno.Game;

/// <summary>An activity around songs.</summary>
public sealed class Activity_Activity : ActivityBean;

/// <summary>The table of <see cref="Activity_Activity"/>.</summary>
public sealed class Activity_ActivityModel : KeyedModel<Activity_Activity>;
