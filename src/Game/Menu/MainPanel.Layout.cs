namespace Segno.Game;

// Parts of the menu.
public sealed partial class MainPanel
{
    /// <summary>How far the models stand above the middle of the window.</summary>
    internal const float ModelHeight = 190;

    internal static MainPanel Make(SceneObject parent)
    {
        var root = parent.AddNode("MainPanel");
        root.RectTransform.Stretch();
        var animation = root.Add<UiAnimation>();
        animation.UseGameStateToShowHide = true;
        // The question whether to leave lies over the menu.
        animation.ShowGameStates.AddRange([GameState.MENU, GameState.EXIT_GAME]);
        // So do these cards, when they are opened from the menu.
        animation.StayGameStates.AddRange(
        [
            GameState.GET_CUBES, GameState.ENERGYRESTORE_PANEL, GameState.GET_HEARTS, GameState.COINS_STORE, GameState.LEVEL_UNLOCK,
            GameState.GET_INSTANT_REVIVE, GameState.DROP_WETER, GameState.TOWER_PANEL1, GameState.TOWER_PANEL2, GameState.MusicialActPanel,
            GameState.ABOUT_INFO,
        ]);
        animation.fadeInOut = true;
        animation.ShowHideDuration = Style.Slow;
        var backdrop = MenuBackdrop.Make(root);

        var panel = root.Add<MainPanel>();
        var list = root.AddBox("Levels", Color.Clear);
        // Wider than the window, as it moves aside.
        list.SceneObject.RectTransform.Stretch(left: -Canvas.Reference.X, right: -Canvas.Reference.X, top: -2 * ModelHeight);
        var viewport = list.SceneObject.AddBox("Viewport", Color.Clear).Sized(CarouselRoom.Least, Canvas.Reference.Y);
        var content = viewport.SceneObject.AddRow(0).At(UiKit.Left);
        // The first level stands at the left in every language.
        content.FollowsReading = false;
        var scroll = list.SceneObject.Add<ScrollView>();
        scroll.Content = content.SceneObject.RectTransform;
        scroll.Viewport = viewport.SceneObject.RectTransform;
        (scroll.IsHorizontal, scroll.IsVertical) = (true, false);
        panel.levelScrollHelper = list.SceneObject.Add<ScrollRectHelper>();
        panel.levelScrollHelper.snappToItemPos = true;
        panel.levelScrollHelper.snappSpeed = 9;
        panel.levelScrollHelper.minVelocityToSnap = 900;
        panel.changeLevelOnEveryIndex = true;
        panel.minVelocityToLoadPreview = 2500;
        panel.levelButtonContainer = content.SceneObject;
        backdrop.Follow(panel.levelScrollHelper, content.SceneObject);
        panel.levelButtonOrigin = LevelPreviewButton.MakeTemplate(content.SceneObject);
        var entry = panel.levelButtonOrigin.Get<LevelPreviewButton>()!;
        SettingsButton.Make(root);
        LevelThumbsCreator.Make(list.SceneObject);
        panel.InfiniteResurreObj = EdgeIcon.Make("Revives", Icon.Infinity, panel.OpenInfiniteResurrePanel, static icon =>
        {
            icon.IsDue = static () => InfiniteResurreController.Instance.IsRunning;
            icon.IsRewardWaiting = static () => InfiniteResurreController.Instance.ShowRedDot;
        });
        panel.InfiniteResurreRedObj = panel.InfiniteResurreObj.Get<EdgeIcon>()!.dot;
        EdgeColumn.Make(root, isLeft: true,
            panel.InfiniteResurreObj,
            WorldCupButton.MakeIcon(),
            NewFadedPanel.MakeIcon(),
            ActivityController.MakeIcon(),
            DropWeaterPanel.MakeIcon(),
            TowerPanel.MakeIcon());
        // The notes end after two weeks; the song of the day has the menu's focus at each start anyway.
        EdgeColumn.Make(root, isLeft: false,
            ChestCollectPanel.MakeIcon(),
            MusicialActPanel.MakeIcon(),
            FreeLevelPanel.MakeIcon(),
            ParkSevenRoadPanel.MakeEntrance());
        var (start, end) = (list.SceneObject.AddNode("TurnStart").RectTransform, list.SceneObject.AddNode("TurnEnd").RectTransform);
        (entry.TurnStart, entry.TurnEnd) = (start, end);
        CarouselRoom.Add(panel.levelScrollHelper, start, end);
        return panel;
    }
}
