namespace Segno.Game;

/// <summary>An earlier version of the order of offers on the result screen.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSort : OfferOrderBean;

/// <summary>The earlier order of offers on the result screen, found by number.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSortModel : KeyedModel<EndPanelPackageShowSort_EndPanelPackageSort>;
