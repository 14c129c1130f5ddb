namespace Segno.Game;

/// <summary>The song event among the skins, one of which it gives. Its level can be tried from here.</summary>
internal static class SongEventBanner
{
    private static ActivityController Activities => ActivityController.Instance;

    public static void Add(SceneObject row)
    {
        if (!Activities.getIsShowActivity()) return;
        var song = Activities.needUnLockNeme;
        var banner = row.AddBanner("", static () => GameController.Instance.ChangeState(GameState.NEW_DESPACITO));
        Activities.ActivityRefreshUI([banner.Picture().AddEventView(null, EventBanner.Width, 0)], UIState.SHOP);
        Activities.ActivityRefreshSpecialObject([banner.Find<Text>()!.SceneObject], UIState.SHOP);
        TryButton.Add(banner, song, WatchVideoRewardType.UNLOCK_LEVEL_SHOP_TRY);
    }
}
