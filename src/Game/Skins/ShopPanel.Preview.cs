namespace Segno.Game;

// The tiles come to life one after the other, until the player taps one.
public sealed partial class ShopPanel
{
    private const string FirstNewSkinKey = "IsShowedFirstNewSkinAnimation";
    private const float SlideIn = 0.3f;
    private const float FadeIn = 0.2f;

    // So many are made a frame that none of them falters.
    private const int TilesPerFrame = 3;

    // Above and below a tile that the list brings into view.
    private const float Room = 24;

    private Routine? previewCycle;
    private bool isDragging;
    private bool dragEnded;

    [Authored] public SceneObject buttonContainer = null!;
    [Authored] public ScrollRectHelper scrollRectHelper = null!;

    /// <summary>The way to the hats.</summary>
    [Authored] public SceneObject? ornamentItem;

    /// <summary>Seconds that each tile has its turn; at 0 none has one.</summary>
    [Authored] public float skinPreviewDuration = 2;

    /// <summary>A tile was tapped: from now on only this one runs.</summary>
    public void SelectSkin(int index)
    {
        SetPreviewCycle(false);
        StartItemPreview(index);
        scrollRectHelper.scrollRect.Reveal(tiles[index].RectTrans, Room);
    }

    public void SetSliderPos(int index, bool instant) => scrollRectHelper.SetPosition(index, instant, false);

    private IEnumerator CreateButtonsRoutine()
    {
        yield return Wait.RealSeconds(SlideIn);
        var made = new LineSettingsButton[lineSettings.Count];
        for (var i = 0; i < made.Length; i++)
        {
            made[i] = AddTile(lineSettings[i], i);
            if (i % TilesPerFrame == TilesPerFrame - 1) yield return Wait.NextFrame;
        }

        tiles = made;
        if (ornamentItem != null) ornamentItem.Get<OrnamentItem>()?.Init(DecorateLocation.Shop, 1234);
        buttonsCreated = true;
        if (DebugController.Instance is { OnShopLine: true })
            foreach (var skin in lineSettings) LineCustomizationController.Instance?.Unlock(skin.Type, UnlockLineSource.ActivityWorldCup);
        ShowMarked();
        if (SkinShopController.Instance.Wanted is { } wanted && LineCustomizationController.Instance?.GetLineParamsIndex(wanted) is >= 0 and var index)
        {
            SkinShopController.Instance.Wanted = null;
            SelectSkin(index);
        }
        else
        {
            SetPreviewCycle(true);
        }
    }

    private LineSettingsButton AddTile(LineCustomizationSettings skin, int index)
    {
        var tile = LineSettingsButton.Make(buttonContainer);
        Listen(tile.UnlockLineViaVideoEvent, UnlockLineViaVideo);
        Listen(tile.SelectSkinEvent, SelectSkin);
        tile.BuyHeadEvent += BuyHead;
        tile.SelectHeadEvent += SelectHead;
        tile.Init(skin.Type, index, isMenuPreview: false, skin.ThumbnailPath);
        // Coins can buy all that have a price; what comes from elsewhere is seen once it is there.
        if (skin.Price < 0 && LineCustomizationController.Instance?.IsUnlocked(skin.Type) != true) tile.SceneObject.IsActive = false;
        tile.SceneObject.Add<CanvasGroup>(group => Tween.Alpha(this, group, 1, FadeIn).SetFrom(0).SetRealTime());
        return tile;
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
        var target = Math.Max(Array.FindIndex(tiles, static tile => tile.SceneObject.IsActive), 0);
        if (target >= tiles.Length) yield break;
        while (true)
        {
            StartItemPreview(target);
            var end = Clock.RealTime + skinPreviewDuration;
            yield return Wait.Until(() => dragEnded || Clock.RealTime >= end && !isDragging);
            dragEnded = false;
            target = FindNext(target);
        }
    }

    // Once in the life of a player it is pointed at.
    private bool ShowFirstNewSkin()
    {
        if (PlayerDataStore.Instance.GetBool(FirstNewSkinKey, false)) return false;
        var index = lineSettings.ToList().FindIndex(static skin => skin.IsNew);
        if (index < 0) return false;
        PlayerDataStore.Instance.SetBool(FirstNewSkinKey, true);
        StartItemPreview(index);
        SetSliderPos(index, true);
        tiles[index].NewBadgeAnim();
        return true;
    }

    private int FindNext(int index)
    {
        for (var i = 1; i <= tiles.Length; i++)
        {
            var next = (index + i) % tiles.Length;
            if (!tiles[next].SceneObject.IsActive) continue;
            if (IsFullyVisible(tiles[next])) return next;
            break;
        }

        return Array.FindIndex(tiles, IsFullyVisible) is >= 0 and var first ? first : index;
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
        if (LineCustomizationController.Instance?.GetLineParams(tile.type).OrNone() is not { } skin) return;
        skin.IsNew = false;
        tile.FadeAnim();
        tile.RefreshView();
        tile.SetLiveTexture(HeadPreviewController.Instance?.StartPreview(skin, null, false, null));
    }

    private void StopItemPreview()
    {
        if (HeadPreviewController.Instance?.StopPreview() is not { } type || Array.Find(tiles, tile => tile.type == type).OrNone() is not { } tile) return;
        tile.FadeAnim();
        tile.SetLiveTexture(null);
    }

    private void OnPanelHidden()
    {
        SetPreviewCycle(false);
        StopItemPreview();
    }
}
