namespace Segno.Game;

/// <summary>The position of an offer on the result screen. The game does not read this table.</summary>
public sealed class EndPanelPackageShow_Sort : OfferOrderBean;

public sealed class EndPanelPackageShow_SortModel : KeyedModel<EndPanelPackageShow_Sort>;
