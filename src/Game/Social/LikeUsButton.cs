namespace Segno.Game;

/// <summary>Opens the page of the game in a store; does nothing without a store.</summary>
public sealed class LikeUsButton : ButtonBase
{
    private string storeLink = "";

    internal static string StoreGameLink => PluginManager.GetLocalParameter(GameUtils.RemoteKeys.StoreGameLink);

    // The settings contain only the address of the store's page, so append the game's id.
    private static string DetailsPage =>
        PluginManager.GetLocalParameter("VZ_StoreDetailsPage") is { Length: > 0 } page
            ? $"{page}?id={Uri.EscapeDataString(PluginManager.GetLocalParameter("appId"))}"
            : "";

    [SceneCallable]
    public void ButtonClicked()
    {
        if (storeLink.Length == 0) storeLink = DetailsPage;
        App.OpenAddress(storeLink);
    }

    protected override void Start() => storeLink = StoreGameLink;
}
