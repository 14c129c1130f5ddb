namespace Segno.Game;

/// <summary>The shop of hats. Shows one hat after another on the running line. The player can put each won hat on the line.</summary>
public sealed partial class OrnamentPanel : UiAnimation
{
    private const float Turn = 3;

    // The camera's field of view in degrees.
    private const float CourseView = 50;

    private int currentIndex;

    [Authored] public OrnamentItem[] items = [];

    public void freshItemsButton()
    {
        foreach (var item in items) item.freshButton();
        ShowSource();
    }

    public void OnButtonBack() => GameController.Instance.Back();

    protected override void OnCreated()
    {
        base.OnCreated();
        for (var i = 0; i < items.Length; i++) items[i].Init(DecorateLocation.Decorate, i);
        ShowSource();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        StartItemPreview(0);
        Run(CyclePreview());
    }

    protected override void OnEnable() { }

    protected override void OnDisable()
    {
        HatSelectionModel.Instance.previewHat = HatType.None;
        HeadPreviewController.Instance?.StopPreview();
    }

    private void ShowSource() => source.SceneObject.IsActive = items.Any(static item => !HatSelectionModel.Instance.IsHatUnlocked(item.hatType));

    private IEnumerator CyclePreview()
    {
        while (true)
        {
            yield return Wait.Seconds(Turn);
            StopItemPreview();
            StartItemPreview((currentIndex + 1) % items.Length);
        }
    }

    // Shows a hat on the running line. Each hat needs a new preview, because an existing head keeps its hat.
    private void StartItemPreview(int index)
    {
        currentIndex = index;
        var item = items[index];
        HatSelectionModel.Instance.previewHat = item.hatType;
        if (LineCustomizationController.Instance?.GetLineParams(item.type).OrNull() is not { } skin) return;
        skin.IsNew = false;
        item.FadeAnim();
        item.RefreshView();
        item.SetLiveTexture(HeadPreviewController.Instance?.StartPreview(skin, null, true, null));
        HeadPreviewController.Instance?.ShowCourse(CourseView);
    }

    private void StopItemPreview()
    {
        if (HeadPreviewController.Instance?.StopPreview() is null) return;
        items[currentIndex].FadeAnim();
        items[currentIndex].SetLiveTexture(null);
    }
}
