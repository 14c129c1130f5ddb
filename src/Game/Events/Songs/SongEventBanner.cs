namespace Segno.Game;

/// <summary>The banner of a past event in the skin shop. The event gives one of the skins, and its level can be tried here.</summary>
internal static class SongEventBanner
{
    private static ActivityController Activities => ActivityController.Instance;

    public static void Add(SceneObject row)
    {
        if (Activities.getFootballActivity() is var cup && cup.IsActive())
            AddOld(row, "World Cup", cup.eventLevel, static () => WorldCupButton.Open(EventsDataNames.Scenes.WorldCupShopActivityIcon));
        else if (Activities.getNewFadedController() is { } faded && faded.IsActive())
            AddOld(row, "Collect pieces", faded.eventLevel, static () => NewFadedPanel.Open(EventsDataNames.Scenes.WorldCupShopActivityIcon));
    }

    private static void AddOld(SceneObject row, string title, LevelInAppName song, Action clicked)
    {
        var banner = row.AddBanner(title, clicked);
        banner.Picture().AddEventView(new ActivityImageManager(song).ActivityImage.ShopBanner, EventBanner.Width, 0);
        TryButton.Add(banner, song, WatchVideoRewardType.UNLOCK_LEVEL_SHOP_TRY);
    }
}
