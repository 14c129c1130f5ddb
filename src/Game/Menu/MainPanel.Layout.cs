/*
 * Builds the menu's object tree in code and fills the fields that the rest of the panel relies on.
 * `Make` creates the animated root and its backdrop, then the sideways level list with its entry
 * template, and finally the icon columns at both edges. The list holds only the template at this
 * point; `Init` later clones it for each level and destroys it.
 */
namespace Segno.Game;

public sealed partial class MainPanel
{
    /// <summary>Height of the models above the middle of the window, in interface units.</summary>
    internal const float ModelHeight = 190;

    internal static MainPanel Make(SceneObject parent)
    {
        var root = parent.AddNode("MainPanel");
        root.RectTransform.Stretch();
        var animation = root.Add<UiAnimation>();
        // The game state opens and closes the menu, so `ChangeState` is enough for callers.
        // `Awake` listens to this animation's show and hide events to start and stop the list.
        animation.UseGameStateToShowHide = true;
        // The dialog that asks whether to leave the game opens over the menu, so the menu stays visible.
        animation.ShowGameStates.AddRange([GameState.MENU, GameState.EXIT_GAME]);
        // The menu stays visible behind the panels of these states if they are opened from the menu.
        animation.StayGameStates.AddRange(
        [
            GameState.GET_CUBES, GameState.ENERGYRESTORE_PANEL, GameState.GET_HEARTS, GameState.COINS_STORE, GameState.LEVEL_UNLOCK,
            GameState.GET_INSTANT_REVIVE, GameState.DROP_WETER, GameState.TOWER_PANEL1, GameState.TOWER_PANEL2, GameState.MusicialActPanel,
            GameState.ABOUT_INFO,
        ]);
        animation.fadeInOut = true;
        animation.ShowHideDuration = Style.Slow;
        var backdrop = MenuBackdrop.Make(root);

        // `Awake` reads `levelButtonOrigin` and `levelScrollHelper`, so both must be assigned
        // below before it runs.
        var panel = root.Add<MainPanel>();
        var list = root.AddBox("Levels", Color.Clear);
        // The negative inset makes the list 2 * 190 = 380 units taller at the top, which raises
        // its middle by 190, the height of the models.
        list.SceneObject.RectTransform.Stretch(top: -2 * ModelHeight);
        var viewport = list.SceneObject.AddBox("Viewport", Color.Clear).Sized(CarouselRoom.Least, Canvas.Reference.Y);
        var content = viewport.SceneObject.AddRow(0).At(UiKit.Left);
        // The first level is at the left in every language.
        content.FollowsReading = false;
        var scroll = list.SceneObject.Add<ScrollView>();
        scroll.Content = content.SceneObject.RectTransform;
        scroll.Viewport = viewport.SceneObject.RectTransform;
        (scroll.IsHorizontal, scroll.IsVertical) = (true, false);
        panel.levelScrollHelper = list.SceneObject.Add<ScrollRectHelper>();
        panel.levelScrollHelper.snappToItemPos = true;
        panel.levelScrollHelper.snappSpeed = 9;
        panel.levelScrollHelper.minVelocityToSnap = 900;
        // With the default limit of 700, an entry passed at 500 units a second is selected at
        // once, but one passed at 800 is not; `OnEndDrag` then selects the entry where the list
        // stops.
        panel.changeLevelOnEveryIndex = true;
        panel.levelButtonContainer = content.SceneObject;
        backdrop.Follow(panel.levelScrollHelper, content.SceneObject);
        panel.levelButtonOrigin = LevelPreviewButton.MakeTemplate(content.SceneObject);
        var entry = panel.levelButtonOrigin.Get<LevelPreviewButton>()!;
        SettingsButton.Make(root);
        LevelThumbsCreator.Make(list.SceneObject);
        panel.InfiniteResurreObj = EdgeIcon.Make("Revives", Icon.Infinity, panel.OpenInfiniteResurrePanel, static icon =>
        {
            icon.IsDue = static () => InfiniteResurreController.Instance.IsRunning;
            icon.HasNews = static () => InfiniteResurreController.Instance.ShowRedDot;
        });
        // Keep the icon's own dot, so that `RefreshInfiniteRevive` switches the same object that
        // the icon uses.
        panel.InfiniteResurreRedObj = panel.InfiniteResurreObj.Get<EdgeIcon>()!.dot;
        EdgeColumn.Make(root, isLeft: true,
            panel.InfiniteResurreObj,
            WorldCupButton.MakeIcon(),
            NewFadedPanel.MakeIcon(),
            ActivityController.MakeIcon(),
            DropWeaterPanel.MakeIcon(),
            TowerPanel.MakeIcon());
        EdgeColumn.Make(root, isLeft: false,
            ChestCollectPanel.MakeIcon(),
            MusicialActPanel.MakeIcon(),
            FreeLevelPanel.MakeIcon(),
            ParkSevenRoadPanel.MakeEntrance());
        // These points belong to the list and not to the scrolling content, so they stay in place
        // while the entries move past. They are set on the template, which has to happen before
        // `Init` clones it.
        var (start, end) = (list.SceneObject.AddNode("TurnStart").RectTransform, list.SceneObject.AddNode("TurnEnd").RectTransform);
        (entry.TurnStart, entry.TurnEnd) = (start, end);
        CarouselRoom.Add(panel.levelScrollHelper, start, end);
        return panel;
    }
}
