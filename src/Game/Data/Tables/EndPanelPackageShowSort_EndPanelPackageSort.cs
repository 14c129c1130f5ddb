namespace Segno.Game;

/// <summary>The position of an offer on the result screen, in an earlier version of the table.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSort : OfferOrderBean;

public sealed class EndPanelPackageShowSort_EndPanelPackageSortModel : KeyedModel<EndPanelPackageShowSort_EndPanelPackageSort>;
