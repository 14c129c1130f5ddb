namespace Segno.Game;

/// <summary>The order of the offers under a result.</summary>
public sealed class EndPanelPackageShow_Sort : OfferOrderBean;

/// <summary>The table of <see cref="EndPanelPackageShow_Sort"/>.</summary>
public sealed class EndPanelPackageShow_SortModel : KeyedModel<EndPanelPackageShow_Sort>;
