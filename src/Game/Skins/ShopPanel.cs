namespace Segno.Game;

/// <summary>The shop of skins. The selected skin stands beside or below the tiles, with a button that buys it or opens the focused level.</summary>
public sealed partial class ShopPanel : UiAnimation
{
    private readonly List<LineSettingsButton> tiles = [];
    private LineCustomizationSettings? currentLineParams;
    private LineCustomizationNames lineForVideo;
    private bool buttonsCreated;

    [Authored] public WatchVideoBtn videoButton = null!;
    [Authored] public SceneObject? moreGames;

    public event Action<LineCustomizationNames>? HeadSelectedEvent;
    public event Action<LineCustomizationNames>? HeadBoughtEvent;

    private static GameController Game => GameController.Instance;

    /// <summary>Selects a skin and puts it on the line if the player has it.</summary>
    public bool SelectHead(LineCustomizationNames type)
    {
        SetCurrentLineParams(type);
        if (!SkinShopController.Wear(type)) return false;
        HeadSelectedEvent?.Invoke(type);
        RefreshAllButtons(type);
        SkinShopController.ReportWorn();
        return true;
    }

    public bool BuyHead(LineCustomizationNames type)
    {
        if (!SkinShopController.Pay(type)) return false;
        SelectHead(type);
        HeadBoughtEvent?.Invoke(type);
        return true;
    }

    public void SetCurrentLineParams(LineCustomizationNames type)
    {
        currentLineParams = LineCustomizationController.Instance?.GetLineParams(type);
        ShowMarked();
    }

    /// <summary>Buys the selected skin. If this fails, opens the coin store.</summary>
    public void Buy()
    {
        if (currentLineParams.OrNull() is not { } skin || BuyHead(skin.Type)) return;
        SkinShopController.Instance.Wanted = skin.Type;
        Game.ChangeState(GameState.COINS_STORE);
    }

    /// <summary>
    /// Puts the selected skin on the line and opens the focused level if possible. If the player does not have the skin, tries to buy it.
    /// </summary>
    public void SelectOrBuy()
    {
        if (currentLineParams.OrNull() is not { } skin) return;
        if (!SelectHead(skin.Type))
        {
            Buy();
        }
        else if (buttonsCreated)
        {
            WillCloseShopPanel();
            if (LevelsButtonsController.Instance is { } menu && menu.CanStartCurrentLevel()) menu.StartLevelAfterCameraAnim();
            else Game.Back();
        }
    }

    /// <summary>Takes off the selected skin if the line wears it and the player no longer has it.</summary>
    public void WillCloseShopPanel()
    {
        if (currentLineParams.OrNull() is { IsUnlocked: false, IsUnlockedTemporairly: false } skin
            && LineCustomizationController.Instance?.CurrentSettings == skin)
            SelectHead(LineCustomizationNames.Line);
    }

    /// <summary>Starts a video that lends the skin to the player. Does nothing while such a video is in progress.</summary>
    public void UnlockLineViaVideo(LineCustomizationNames type)
    {
        if (lineForVideo != LineCustomizationNames.Line) return;
        lineForVideo = type;
        videoButton.WatchVideo();
    }

    public void OnButtonOpenOrnamentPanel() => Game.ChangeState(GameState.Ornament_Panel);

    protected override void OnCreated()
    {
        Listen(OnHide, OnPanelHidden);
        Listen(scrollRectHelper.BeginDragValueEvent, _ => isDragging = true);
        Listen(scrollRectHelper.EndDragValueEvent, _ => (dragEnded, isDragging) = (true, false));
        if ((SkinShopController.Instance.Wanted ?? LineCustomizationController.Instance?.CurrentSettings.OrNull()?.Type) is { } marked)
            SetCurrentLineParams(marked);
        EventsSender.Report(ReportedMoment.BoxSeenInShop);
        base.OnCreated();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        SkinShopController.Instance.OpenShop();
        if (moreGames != null) moreGames.IsActive = GameConfigController.Instance is { isMoreGames: true };
    }

    protected override void OnStarted()
    {
        Listen(SkinShopController.Instance.RefreshLineEvent, RefreshAllButtons);
        Listen(videoButton.OnVideoWatchSucces, OnVideoWatched);
        Listen(videoButton.OnVideoWatchFailed, OnVideoFailed);
        EventsSender.Report(ReportedMoment.ShopShown);
        Run(CreateButtonsRoutine());
        base.OnStarted();
    }

    // Stops the preview, because the next page may start its own.
    protected override void OnDisable()
    {
        base.OnDisable();
        StopItemPreview();
    }

    protected override void OnDestroyed()
    {
        ShowLoadingPage(false);
        base.OnDestroyed();
    }

    // Handles the button of the selected skin. If only an event gives the skin, the button leads to that event.
    private void UseMarked()
    {
        if (currentLineParams.OrNull() is { IsSpecial: true } skin && LineCustomizationController.Instance?.IsUnlocked(skin.Type) == false)
            tiles.Find(tile => tile.type == skin.Type).OrNull()?.ClickedBuy();
        else SelectOrBuy();
    }

    private void RefreshAllButtons(LineCustomizationNames type)
    {
        foreach (var button in tiles)
            if (button != null) button.RefreshView();
        ShowMarked();
    }

    private void OnVideoWatched()
    {
        if (lineForVideo == LineCustomizationNames.Line) return;
        LineCustomizationController.Instance?.UnlockTemporairly(lineForVideo, UnlockLineSource.Coins);
        SelectHead(lineForVideo);
        lineForVideo = LineCustomizationNames.Line;
    }

    private void OnVideoFailed() => lineForVideo = LineCustomizationNames.Line;
}
