/*
 * Opens store pages by address and reports through events, which `AndroidPluginManager` listens
 * to.
 */
namespace Segno.Game;

/// <summary>Requests pages of a phone's app store, by addresses that only phones understand.</summary>
public sealed class AndroidStorePage : Component
{
    public Signal FalseBackFromBackgroundEvent = new();
    public Signal<string> StoreIsOpenEvent = new();
    public Signal<string> StoreWasClosedEvent = new();
    public Signal<string> StoreFailToOpenEvent = new();

    public static string AddressOf(string appId) => "market://details?id=" + appId;

    public void DisplayAppInStore(string appId)
    {
        Log.Info("[PM] DisplayAppInStore");
        // Raise this before the store opens: the game then goes to the background, and the
        // listener must already have blocked the handling of the return.
        FalseBackFromBackgroundEvent.Raise();
        App.OpenAddress(AddressOf(appId));
    }

    public void DisplayAppInStore(string appId, string banner) => Log.Warning("The store has no pages with a banner");
}
