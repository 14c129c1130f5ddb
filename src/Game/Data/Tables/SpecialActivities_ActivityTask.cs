namespace Segno.Game;

/// <summary>A task of a special activity.</summary>
public sealed class SpecialActivities_ActivityTask : ActivityTaskBean;

/// <summary>The tasks of all special activities, found by their numbers.</summary>
public sealed class SpecialActivities_ActivityTaskModel : KeyedModel<SpecialActivities_ActivityTask>;
