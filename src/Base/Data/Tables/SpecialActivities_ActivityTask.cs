namespace Segno.Game;

/// <summary>A task of a special activity.</summary>
public sealed class SpecialActivities_ActivityTask : ActivityTaskBean;

public sealed class SpecialActivities_ActivityTaskModel : KeyedModel<SpecialActivities_ActivityTask>;
