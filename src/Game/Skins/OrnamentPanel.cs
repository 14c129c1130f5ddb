namespace Segno.Game;

/// <summary>The shop of hats: one after the other is shown on the running line, and those that have been won can be worn.</summary>
public sealed partial class OrnamentPanel : UiAnimation
{
    private const float Turn = 3;

    private int currentIndex;

    [Authored] public OrnamentItem[] items = [];

    public void freshItemsButton()
    {
        foreach (var item in items) item.freshButton();
    }

    public void OnButtonBack() => GameController.Instance.Back();

    protected override void OnCreated()
    {
        base.OnCreated();
        for (var i = 0; i < items.Length; i++) items[i].Init(DecorateLocation.Decorate, i);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        StartItemPreview(0);
        Every(Turn, CyclePreview);
    }

    protected override void OnEnable() { }

    protected override void OnDisable()
    {
        HatSelectionModel.Instance.previewHat = HatType.None;
        HeadPreviewController.Instance?.StopPreview();
    }

    private void CyclePreview()
    {
        StopItemPreview();
        StartItemPreview((currentIndex + 1) % items.Length);
    }

    // Each time anew: a head looks for its hat when it is made.
    private void StartItemPreview(int index)
    {
        currentIndex = index;
        var item = items[index];
        HatSelectionModel.Instance.previewHat = item.hatType;
        if (LineCustomizationController.Instance?.GetLineParams(item.type).OrNone() is not { } skin) return;
        skin.IsNew = false;
        item.FadeAnim();
        item.RefreshView();
        item.SetLiveTexture(HeadPreviewController.Instance?.StartPreview(skin, null, false, null));
    }

    private void StopItemPreview()
    {
        if (HeadPreviewController.Instance?.StopPreview() is null) return;
        items[currentIndex].FadeAnim();
        items[currentIndex].SetLiveTexture(null);
    }
}
