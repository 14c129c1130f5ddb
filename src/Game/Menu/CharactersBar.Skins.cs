namespace Segno.Game;

// Controls the skin bar, which contains all available skins and details of the selected one.
public sealed partial class CharactersBar
{
    private LineSettingsButton?[] skinButtons = [];
    private LineCustomizationNames pendingVideoSkin;
    private LineCustomizationNames skinToReopen;
    private int selectedIndex = -1;

    /// <summary>Shows and hides the skin bar with an animation.</summary>
    [Authored] public UiAnimation scrollRectAnim = null!;
    [Authored] public SceneObject buttonContainer = null!;
    [Authored] public ScrollRectHelper scrollRectHelper = null!;

    /// <summary>Describes the selected skin and shows a preview of the line.</summary>
    [Authored] public LineSettingsButton infoContent = null!;

    /// <summary>The button that buys the selected skin. It is visible whenever `playButton` is hidden.</summary>
    [Authored] public SceneObject buttonBuy = null!;
    [Authored] public SceneObject playButton = null!;
    [Authored] public WatchVideoBtn videoButton = null!;

    /// <summary>Whether the player can choose a skin in this view. Set when the view opens.</summary>
    public bool canShowScroller { get; private set; }

    private static SkinShopController Shop => SkinShopController.Instance;

    private static GameController Game => GameController.Instance;

    private UiAnimation Info => infoContent.SceneObject.Get<UiAnimation>()!;

    private LineCustomizationSettings? SelectedSkin => LineCustomizationController.Instance?.Settings.ElementAtOrDefault(selectedIndex);

    public void SetScrollerStatus(bool open)
    {
        if (open == scrollRectAnim.IsShowed || open && !canShowScroller) return;
        if (open)
        {
            AddMissingTiles();
            scrollRectAnim.Show();
            Choose(selectedIndex, true);
            ShowInfo(true);
            return;
        }

        scrollRectAnim.Hide();
        ShowInfo(false);
        if (SelectedSkin.OrNull() is { } skin && !IsUnlocked(skin)) Choose(WearUsable(), true);
    }

    /// <summary>Selects a skin, and puts it on the line if the player has it. If the skin is already selected, shows or hides its details.</summary>
    public void Selected(LineCustomizationNames type, bool now)
    {
        if (LineCustomizationController.Instance?.GetLineParamsIndex(type) is not (>= 0 and var index)) return;
        if (index == selectedIndex)
        {
            ShowInfo(!Info.IsShowed);
            return;
        }

        Shop.SelectHead(type);
        Choose(index, now);
        ShowInfo(true);
    }

    /// <summary>Closes the skin bar and presses the start button. Does nothing if the selected skin is not available.</summary>
    public void TryStartGame()
    {
        if (SelectedSkin.OrNull() is not { } skin || !IsUnlocked(skin)) return;
        BeforePlayButtonsController.Instance?.HideSkinBar();
        SceneObject.Find<PlayButton>()?.OnClicked();
    }

    /// <summary>Buys the selected skin. If it belongs to an event, opens the event instead. If the purchase fails, opens the coin store.</summary>
    public void BuyCurrentHead()
    {
        if (SelectedSkin.OrNull() is not { } skin) return;
        if (skin.IsSpecial)
        {
            GoToEvent(skin.Type);
        }
        else if (Shop.BuyHead(skin.Type))
        {
            Choose(selectedIndex, false);
        }
        else
        {
            Game.ChangeState(GameState.COINS_STORE);
        }
    }

    public void UnlockCurrentLineViaVideo()
    {
        if (pendingVideoSkin != LineCustomizationNames.Line || SelectedSkin.OrNull() is not { } skin) return;
        pendingVideoSkin = skin.Type;
        videoButton.WatchVideo();
    }

    private static bool IsUnlocked(LineCustomizationSettings skin) => LineCustomizationController.Instance?.IsUnlocked(skin.Type) == true;

    private static void GoToEvent(LineCustomizationNames type)
    {
        if (type != LineCustomizationNames.Domino)
        {
            Game.ChangeState(type == LineCustomizationNames.Football ? GameState.WORLDCUP : GameState.SPECIAL_GIFT);
            return;
        }

        ActivityController.Instance.BackToMenu();
        ActivityController.Instance.setForceBounceDialog(BoundleDialogType.FORCE_BOUNDLE_DIALOG, GameState.NEW_DESPACITO);
    }

    // Returns the index of the current skin. If the skin is no longer available, changes to the plain line first.
    private static int WearUsable()
    {
        if (LineCustomizationController.Instance is not { } skins) return -1;
        if (skins.CurrentSettings.OrNull() is not { } worn || !IsUnlocked(worn)) Shop.SelectHead(LineCustomizationNames.Line);
        return skins.CurrentSettingsID;
    }

    private void ListenToSkins()
    {
        Listen(scrollRectHelper.BeginDragValueEvent, _ => ShowInfo(false));
        Listen(scrollRectHelper.ChangeIndexEvent, index => Wear(VisibleToIndex(index)));
        Listen(scrollRectHelper.EndDragIndexEvent, OnScrollEndDrag);
        Listen(OnHide, OnPanelHide);
        Listen(Shop.RefreshLineEvent, OnRefreshLine);
        Listen(videoButton.OnVideoWatchSucces, OnVideoUnlockSucceeded);
        Listen(videoButton.OnVideoWatchFailed, () => pendingVideoSkin = LineCustomizationNames.Line);
        foreach (var timer in infoContent.SceneObject.FindAll<LineUnlockTimer>(includeInactive: true))
            Listen(timer.endOfTimeEvent, () => Choose(selectedIndex, false));
    }

    // Opens the skin bar again if the player left it to get coins or cubes for a locked skin. Otherwise closes the bar.
    private void OpenWithSkin()
    {
        canShowScroller = NewGameController.Instance.CanShowLinesListInLevel
            && LevelsButtonsController.FocusedLevel.OrNull() is not { StartingFromCheckpoint: true };
        var wanted = LineCustomizationController.Instance?.GetLineParams(skinToReopen);
        skinToReopen = LineCustomizationNames.Line;
        selectedIndex = WearUsable();
        if (wanted == null || IsUnlocked(wanted))
        {
            BeforePlayButtonsController.Instance?.HideSkinBar();
            return;
        }

        selectedIndex = LineCustomizationController.Instance!.GetLineParamsIndex(wanted.Type);
        BeforePlayButtonsController.Instance?.ShowSkinBar();
    }

    private void OnPanelHide()
    {
        if (Game.CurrentState is GameState.COINS_STORE or GameState.GET_CUBES && scrollRectAnim.IsShowed && SelectedSkin.OrNull() is { } skin)
            skinToReopen = skin.Type;
        scrollRectAnim.HideNow();
        ShowInfo(false);
    }

    // Adds missing tiles for available skins, and hides the tiles of skins that are no longer available.
    private void AddMissingTiles()
    {
        if (LineCustomizationController.Instance is not { } skins) return;
        if (skinButtons.Length == 0) skinButtons = new LineSettingsButton?[skins.Settings.Count];
        for (var i = 0; i < skinButtons.Length; i++)
        {
            var skin = skins.Settings[i];
            var isUnlocked = IsUnlocked(skin);
            if (skinButtons[i] == null && isUnlocked)
            {
                var tile = skinButtons[i] = LineSettingsButton.MakeSmall(buttonContainer);
                tile.Init(skin.Type, i, isMenuPreview: true, skin.ThumbnailPath);
                tile.SceneObject.SiblingIndex = IndexToVisible(i);
            }

            if (skinButtons[i].OrNull() is { } known) known.SceneObject.IsActive = isUnlocked;
        }
    }

    private static bool IsShown(LineSettingsButton? tile) => tile != null && tile.SceneObject.IsActive;

    private int IndexToVisible(int index) => skinButtons.Take(index).Count(IsShown);

    private int VisibleToIndex(int place)
    {
        for (var i = 0; i < skinButtons.Length; i++)
            if (IsShown(skinButtons[i]) && place-- == 0) return i;
        return selectedIndex;
    }

    private void Choose(int index, bool now)
    {
        selectedIndex = index;
        if (SelectedSkin.OrNull() is not { } skin) return;
        skin.IsNew = false;
        scrollRectHelper.SetPosition(IndexToVisible(index), now, false);
        infoContent.Show(skin.Type);
        foreach (var tile in skinButtons) tile.OrNull()?.RefreshView();
        ShowButtons(skin);
    }

    private void ShowButtons(LineCustomizationSettings skin)
    {
        playButton.IsActive = IsUnlocked(skin) && Shop.JustSold != skin.Type;
        buttonBuy.IsActive = !playButton.IsActive;
        LineSettingsButton.ShowLendButton(videoButton.SceneObject, skin);
    }

    private void Wear(int index)
    {
        if (LineCustomizationController.Instance?.Settings.ElementAtOrDefault(index).OrNull() is { } skin) Shop.SelectHead(skin.Type);
    }

    private void OnScrollEndDrag(int place)
    {
        var index = VisibleToIndex(place);
        Wear(index);
        Choose(index, false);
        ShowInfo(true);
    }

    private void ShowInfo(bool show)
    {
        if (!show)
        {
            HeadPreviewController.Instance?.StopPreview();
            Info.Hide();
        }
        else if (scrollRectAnim.IsShowed && SelectedSkin.OrNull() is { } skin)
        {
            Info.Show();
            infoContent.SetLiveTexture(HeadPreviewController.Instance?.StartPreview(skin, null, false, null));
        }
    }

    private void OnRefreshLine(LineCustomizationNames type)
    {
        foreach (var tile in skinButtons)
            if (tile != null && tile.type == type) tile.RefreshView();
        if (SelectedSkin.OrNull() is { } skin && skin.Type == type) ShowButtons(skin);
    }

    private void OnVideoUnlockSucceeded()
    {
        if (pendingVideoSkin == LineCustomizationNames.Line) return;
        LineCustomizationController.Instance?.UnlockTemporairly(pendingVideoSkin, UnlockLineSource.Coins);
        Shop.SelectHead(pendingVideoSkin);
        pendingVideoSkin = LineCustomizationNames.Line;
        AddMissingTiles();
        Choose(selectedIndex, false);
    }
}
