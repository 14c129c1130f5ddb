namespace Segno.Game;

/// <summary>The position of an offer on the result screen.</summary>
public sealed class EndPanelPackageShow_Sort : OfferOrderBean;

public sealed class EndPanelPackageShow_SortModel : KeyedModel<EndPanelPackageShow_Sort>;
