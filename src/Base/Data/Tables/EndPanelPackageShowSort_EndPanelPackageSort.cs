namespace Segno.Game;

/// <summary>The position of an offer on the result screen. The game does not read this table.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSort : OfferOrderBean;

public sealed class EndPanelPackageShowSort_EndPanelPackageSortModel : KeyedModel<EndPanelPackageShowSort_EndPanelPackageSort>;
