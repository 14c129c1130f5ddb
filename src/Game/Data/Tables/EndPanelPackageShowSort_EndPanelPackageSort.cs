namespace Segno.Game;

/// <summary>An older order of the offers under a result.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSort : OfferOrderBean;

/// <summary>The table of <see cref="EndPanelPackageShowSort_EndPanelPackageSort"/>.</summary>
public sealed class EndPanelPackageShowSort_EndPanelPackageSortModel : KeyedModel<EndPanelPackageShowSort_EndPanelPackageSort>;
