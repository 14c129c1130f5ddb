using PreviewCameraSettings = Segno.Game.LinePreviewCharacter.PreviewCameraSettings;

namespace Segno.Game;

/// <summary>
/// Explains the game to a new player, page by page. OK opens the next page; on the last page it closes the tutorial. The back key closes the tutorial
/// on any page.
/// </summary>
public sealed partial class TutorialContent : UiAnimation, IDrag, IEndDrag
{
    private const float SlideSeconds = 0.5f;
    private const float ViewScale = 2;
    private const float SwipeLength = 120;

    private TutorialFrameInfo[] frames = [];
    private int currentPage = -1;
    private Tween? pageTween;

    [Authored] public PreviewCameraSettings? previewCameraSettings;

    /// <summary>The parent object of the pages, which lie side by side. Moving this object brings another page into view.</summary>
    [Authored] public Transform framesParent = null!;

    /// <summary>The dot of the first page, from which the other dots are copied.</summary>
    [Authored] public SceneObject dotIndicator = null!;

    /// <summary>Raised with true when the tutorial opens and with false when it closes.</summary>
    [Authored] public Signal<bool> isShow { get; set; } = new();

    private int LastPage => frames.Length - 1;

    /// <summary>Opens the tutorial at a page, without sliding there.</summary>
    public void ShowTutorial(int page)
    {
        if (IsShowed) return;
        if (AnalyticsReporter.Instance.IsReady) ReportOpened();
        else AnalyticsReporter.Instance.SubscribeReady(ReportOpened);
        Show();
        currentPage = Math.Clamp(page, 0, LastPage);
        framesParent.LocalPosition = framesParent.LocalPosition with { X = -frames[currentPage].Trans.LocalPosition.X };
        // Only one page at a time can use the preview.
        foreach (var frame in frames.Where((_, i) => i != currentPage)) frame.StopFrame();
        frames[currentPage].StartFrame();
        isShow.Raise(true);
    }

    public void ShowTutorialPage(int page)
    {
        if (!IsShowed || page == currentPage) return;
        EventsSender.Report(ReportedMoment.TutorialPage1 + page);
        if (currentPage >= 0) frames[currentPage].StopFrame();
        currentPage = Math.Clamp(page, 0, LastPage);
        pageTween?.Kill();
        pageTween = Tween.LocalPosition(this, framesParent, new(-frames[currentPage].Trans.LocalPosition.X, 0, 0), SlideSeconds, Axes.X)
            .SetEase(Ease.InOutSine).SetRealTime();
        frames[currentPage].StartFrame();
    }

    /// <summary>Shows the next page. Returns false on the last page.</summary>
    public bool ShowTutorialNextPage()
    {
        if (currentPage >= LastPage) return false;
        ShowTutorialPage(currentPage + 1);
        return true;
    }

    /// <summary>Shows the previous page. Returns false on the first page.</summary>
    public bool ShowTutorialPreviousPage()
    {
        if (currentPage < 1) return false;
        ShowTutorialPage(currentPage - 1);
        return true;
    }

    [SceneCallable]
    public void ClickedOK()
    {
        if (ShowTutorialNextPage()) return;
        EventsSender.Report(ReportedMoment.TutorialFinished);
        HideTutorial();
    }

    public void HideTutorial()
    {
        BackButtonHandler.RemoveBackEveryOne(Leave);
        isShow.Raise(false);
        if (currentPage >= 0) frames[currentPage].StopFrame();
        currentPage = -1;
        GameController.Instance.CloseState(GameState.TUTORIAL, true);
    }

    void IDrag.Drag(PointerEvent e) { }

    void IEndDrag.EndDrag(PointerEvent e)
    {
        var way = rectTrans.FromScreen(e.Position).X - rectTrans.FromScreen(e.PressPosition).X;
        if (way < -SwipeLength) ShowTutorialNextPage();
        else if (way > SwipeLength) ShowTutorialPreviousPage();
    }

    protected override void OnCreated()
    {
        frames = [.. SceneObject.FindAll<TutorialFrameInfo>()];
        foreach (var (i, frame) in frames.Index())
        {
            var dot = i == 0 ? dotIndicator : dotIndicator.Clone(dotIndicator.Parent!);
            frame.dotImage = dot.Get<Image>();
            if (dot.Get<Button>() is { } button) button.Clicked += () => ShowTutorialPage(i);
        }

        base.OnCreated();
    }

    protected override void OnStarted()
    {
        BackButtonHandler.AddBackEveryOne(Leave);
        foreach (var (i, frame) in frames.Index()) frame.Trans.LocalPosition = new(i * frame.SceneObject.RectTransform.Rect.Width, 0, 0);
        if (HeadPreviewController.Instance is { } preview)
            previewCameraSettings = preview.linePrewiew.DefaultCameraSettings with { cameraRotateSpeed = 0, cameraScale = ViewScale };
        foreach (var frame in frames) frame.StopFrame();
        ShowTutorial(0);
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BackButtonHandler.RemoveBackEveryOne(Leave);
        AnalyticsReporter.Instance.UnsubscribeReady(ReportOpened);
    }

    private static void ReportOpened() => EventsSender.Report(ReportedMoment.TutorialPage1);

    private void Leave()
    {
        SceneObject.IsActive = false;
        HideTutorial();
    }
}
