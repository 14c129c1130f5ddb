namespace Segno.Game;

// The list of tiles, and the previews that run in the tiles.
public sealed partial class ShopPanel
{
    private const string FirstNewSkinKey = "IsShowedFirstNewSkinAnimation";
    private const float SlideIn = 0.3f;
    private const float FadeIn = 0.2f;
    private const int TilesPerFrame = 4;

    // The space in units above and below a tile that the list scrolls into view.
    private const float Room = 24;

    private Routine? previewCycle;
    private bool isLoading;
    private bool isDragging;
    private bool dragEnded;
    private bool isTouched;

    [Authored] public SceneObject buttonContainer = null!;
    [Authored] public ScrollRectHelper scrollRectHelper = null!;

    /// <summary>The tile that opens the shop of hats.</summary>
    public SceneObject? ornamentItem { get; private set; }

    /// <summary>The usual duration of an automatic preview in seconds. If the value is 0, there are no automatic previews.</summary>
    [Authored] public float skinPreviewDuration = 2;

    /// <summary>Runs the preview of a tile, scrolls to the tile and ends the automatic previews.</summary>
    public void SelectSkin(int index)
    {
        isTouched = true;
        SetPreviewCycle(false);
        StartItemPreview(index);
        SetSliderPos(index, false);
    }

    /// <summary>Scrolls the list until the tile is completely visible. If `instant` is false, the list scrolls smoothly.</summary>
    public void SetSliderPos(int index, bool instant) => scrollRectHelper.scrollRect.Reveal(tiles[index].RectTrans, Room, instant);

    private IEnumerator CreateButtonsRoutine()
    {
        ShowLoadingPage(true);
        yield return Wait.RealSeconds(SlideIn);
        foreach (var skin in LineCustomizationController.Instance?.Settings ?? [])
        {
            if (DebugController.Instance is { OnShopLine: true })
                LineCustomizationController.Instance!.Unlock(skin.Type, UnlockLineSource.ActivityWorldCup);
            AddTile(skin);
            // Adds only a few tiles per frame, so that the frame rate stays smooth.
            if (tiles.Count % TilesPerFrame == 0) yield return Wait.NextFrame;
        }

        ornamentItem = OrnamentItem.MakeEntry(buttonContainer).SceneObject;
        ornamentItem.Get<OrnamentItem>()!.Init(DecorateLocation.Shop, 1234);
        ornamentItem.Add<CanvasGroup>();
        Arrange();
        foreach (var group in buttonContainer.Children.Select(static tile => tile.Get<CanvasGroup>()!))
            Tween.Alpha(this, group, 1, FadeIn).SetFrom(0).SetRealTime();
        buttonsCreated = true;
        ShowLoadingPage(false);
        var wanted = SkinShopController.Instance.Wanted;
        SkinShopController.Instance.Wanted = null;
        if (isTouched) yield break;
        if (tiles.FindIndex(tile => tile.type == wanted && tile.SceneObject.IsActive) is >= 0 and var index) SelectSkin(index);
        else SetPreviewCycle(true);
    }

    // Returns whether the list can show the tile of a skin.
    private static bool IsOffered(LineCustomizationSettings skin) => skin.Price >= 0 || skin.IsSpecial || skin.IsUnlocked || skin.IsUnlockedTemporairly;

    private void AddTile(LineCustomizationSettings skin)
    {
        var tile = LineSettingsButton.Make(buttonContainer);
        Listen(tile.UnlockLineViaVideoEvent, UnlockLineViaVideo);
        Listen(tile.SelectSkinEvent, SelectSkin);
        tile.BuyHeadEvent += BuyHead;
        tile.SelectHeadEvent += SelectHead;
        tile.Init(skin.Type, tiles.Count, isMenuPreview: false, skin.ThumbnailPath);
        tile.SceneObject.Add<CanvasGroup>(static group => group.Alpha = 0);
        if (!IsOffered(skin)) tile.SceneObject.IsActive = false;
        tiles.Add(tile);
    }

    private void ShowLoadingPage(bool isShown)
    {
        if (isShown == isLoading) return;
        isLoading = isShown;
        if (isShown) LoadingPage.Instance?.Show();
        else LoadingPage.Instance?.Hide();
    }

    private void SetPreviewCycle(bool on)
    {
        previewCycle?.Stop();
        if (on && skinPreviewDuration > 0) previewCycle = Run(PreviewCycleRoutine());
    }

    private IEnumerator PreviewCycleRoutine()
    {
        isDragging = dragEnded = false;
        yield return Wait.NextFrame;
        if (ShowFirstNewSkin()) yield break;
        var target = Math.Max(tiles.FindIndex(static tile => tile.SceneObject.IsActive), 0);
        if (target >= tiles.Count) yield break;
        while (true)
        {
            StartItemPreview(target);
            var end = Clock.RealTime + skinPreviewDuration;
            yield return Wait.Until(() => dragEnded || Clock.RealTime >= end && !isDragging);
            // If a drag ends after the time of the preview, `dragEnded` stays set and the next preview ends at once.
            if (Clock.RealTime < end) dragEnded = false;
            target = FindNext(target);
        }
    }

    // Shows the first new skin, once for each player. Returns whether a skin was shown.
    private bool ShowFirstNewSkin()
    {
        if (PlayerDataStore.Instance.GetBool(FirstNewSkinKey, false)) return false;
        var index = tiles.FindIndex(static tile => tile.SceneObject.IsActive && tile.newBadge!.IsActive);
        if (index < 0) return false;
        PlayerDataStore.Instance.SetBool(FirstNewSkinKey, true);
        StartItemPreview(index);
        SetSliderPos(index, true);
        tiles[index].NewBadgeAnim();
        return true;
    }

    private int FindNext(int index)
    {
        var next = index;
        for (var i = 0; i < tiles.Count; i++)
        {
            next = (next + 1) % tiles.Count;
            if (tiles[next].SceneObject.IsActive) break;
        }

        return !IsFullyVisible(tiles[next]) && tiles.FindIndex(IsFullyVisible) is >= 0 and var first ? first : next;
    }

    private bool IsFullyVisible(LineSettingsButton tile)
    {
        var (window, area) = (scrollRectHelper.rectTrans, tile.RectTrans.Rect);
        return tile.SceneObject.IsActive
            && window.ToLocal(tile.RectTrans.ToWorld(new(area.Position, 0))).Y >= window.Rect.Y
            && window.ToLocal(tile.RectTrans.ToWorld(new(area.Right, area.Top, 0))).Y <= window.Rect.Top;
    }

    private void StartItemPreview(int index)
    {
        StopItemPreview();
        var tile = tiles[index];
        if (LineCustomizationController.Instance?.GetLineParams(tile.type).OrNull() is not { } skin) return;
        skin.IsNew = false;
        tile.FadeAnim();
        tile.RefreshView();
        tile.SetLiveTexture(HeadPreviewController.Instance?.StartPreview(skin, null, false, null));
        HeadPreviewController.Instance?.ShowCourse();
    }

    private void StopItemPreview()
    {
        if (HeadPreviewController.Instance?.StopPreview() is not { } type || tiles.Find(tile => tile.type == type).OrNull() is not { } tile) return;
        tile.FadeAnim();
        tile.SetLiveTexture(null);
    }

    private void OnPanelHidden()
    {
        SetPreviewCycle(false);
        StopItemPreview();
    }
}
