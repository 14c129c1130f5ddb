namespace Segno.Game;

/// <summary>Opens the game's page in a store, where there is one.</summary>
public sealed class LikeUsButton : ButtonBase
{
    private string storeLink = "";

    internal static string StoreGameLink => PluginManager.GetLocalParameter(GameUtils.RemoteKeys.StoreGameLink);

    // A store that is known only by its address finds the game by its id.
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
