namespace Segno.Game;

/// <summary>Opens the page of the game in a store, if the settings contain the address of this page.</summary>
public sealed class LikeUsButton : ButtonBase
{
    private string storeLink = "";

    internal static string StoreGameLink => PluginManager.GetLocalParameter(GameUtils.RemoteKeys.StoreGameLink);

    // The address of the game's page in a store, with the game's id appended; empty if the settings contain no such page.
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
