namespace Segno.Game;

/// <summary>The order of the offers on the result screen.</summary>
public sealed class EndPanelPackageShow_Sort : OfferOrderBean;

/// <summary>The order of offers on the result screen, found by number.</summary>
public sealed class EndPanelPackageShow_SortModel : KeyedModel<EndPanelPackageShow_Sort>;
