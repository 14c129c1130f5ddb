namespace Segno.Game;

/// <summary>Opens the game's page in a store, where there is one.</summary>
public sealed class LikeUsButton : ButtonBase
{
    internal static string StoreGameLink => PluginManager.GetLocalParameter("VZ_StoreGameLink");

    [SceneCallable] public void ButtonClicked() => App.OpenAddress(StoreGameLink);
}
