namespace Segno.Game;

/// <summary>Covers the first scene with a picture of the line and a progress bar until the menu is loaded, then frees all it used.</summary>
public sealed partial class HeadphonesSplashPanel : Component
{
    private const int PictureSize = 1024;

    private RenderTexture? previewTexture;
    private Tween? progressTween;
    private bool isHiding;

    [Authored] public Signal OnWillHide { get; set; } = new();
    [Authored] public Signal OnHide { get; set; } = new();

    /// <summary>The splash is gone for good.</summary>
    [Authored] public Signal OnHideEndEvent { get; set; } = new();

    [Authored] public float hideDelay { get; set; } = 1;
    [Authored] public float hideDuring { get; set; } = 1;

    /// <summary>Line, name and bar, which go before their background does, so that they never lie on the texts of the next screen.</summary>
    [Authored] public CanvasGroup? foreground { get; set; }
    [Authored] public SceneObject canvasContent { get; set; } = null!;
    [Authored] public Camera linePreviewCamera { get; set; } = null!;
    [Authored] public TextureImage linePreviewTexture { get; set; } = null!;
    [Authored] public Image? processFillImg { get; set; }
    [Authored] public Text? processText { get; set; }

    public static HeadphonesSplashPanel? Instance => SceneSingleton<HeadphonesSplashPanel>.Instance;

    public bool IsShown { get; private set; }

    private UiAnimation? PanelAnimation => SceneObject.Find<UiAnimation>(includeInactive: true);

    public void Show()
    {
        PanelAnimation.OrNone()?.Show();
        AdsIconShowController.SetGameStateInit(true);
        AdsIconShowController.HideIcon();
    }

    [SceneCallable] public void Hide() => HideAfter(hideDelay);

    /// <summary>Moves the bar; a full one hides the splash.</summary>
    public void refreshProcess(float progress, float duration)
    {
        if (processFillImg.OrNone() is { } bar && processText.OrNone() is { } text)
        {
            progressTween?.Kill();
            progressTween = Tween.Value(this, () => bar.FillAmount, value =>
            {
                bar.FillAmount = value;
                text.Content = $"{(int)(value * 100)}%";
            }, progress, duration).SetEase(Ease.Linear);
        }

        if (progress < 1) return;
        HideAfter(hideDelay);
        After(1, LoadFinish);
    }

    protected override void Awake()
    {
        SceneSingleton<HeadphonesSplashPanel>.Register(this);
        IsShown = true;
        previewTexture = new(PictureSize, PictureSize) { Name = "HeadphonesSplashPanel RenderTexture" };
        linePreviewCamera.ClearForPicture();
    }

    protected override void Start()
    {
        linePreviewCamera.BeginPicture(previewTexture!, linePreviewTexture);

        if (PanelAnimation.OrNone() is { } panel)
        {
            Listen(panel.OnWillHide, OnWillHide.Raise);
            Listen(panel.OnHide, OnPanelHide);
            Listen(panel.OnHideEnd, OnPanelHideEnd);
        }

        Listen(VZ_AssetBundleController.StartCopyFile, OnStartCopyFile);
        UiSounds.Play(UiSound.Splash);
        EventsSender.Report(ReportedMoment.SplashShown);
    }

    private void OnStartCopyFile()
    {
        if (IsShown) Show();
    }

    private void LoadFinish()
    {
        DelayedCall.Cancel(this, LoadFinish);
        Controller.Instance?.LoadFinish();
    }

    private void HideAfter(float delay)
    {
        if (PanelAnimation.OrNone() is not { } panel) return;
        isHiding = true;
        panel.ShowHideDuration = hideDuring;
        panel.OutDelay = delay;
        panel.Hide();
        if (foreground.OrNone() is { } group) Tween.Alpha(this, group, 0, Style.Normal).SetDelay(Math.Max(delay - Style.Normal, 0)).SetRealTime();
    }

    private void OnPanelHide()
    {
        OnHide.Raise();
        // The rest of the fade is hardly seen: who presses a button of the menu then means it.
        After(hideDuring / 2, () =>
        {
            if (PanelAnimation.OrNone()?.canvasGroup.OrNone() is { } cover) cover.BlocksTouches = false;
        });
    }

    private void OnPanelHideEnd()
    {
        if (!isHiding) return;
        IsShown = false;
        linePreviewCamera.EndPicture();
        linePreviewCamera.SceneObject.Parent.OrNone()?.Destroy();
        linePreviewTexture.Texture = null;
        previewTexture = null;
        canvasContent.Destroy();
        Resources.ReleaseUnused();
        // What the start left behind goes now, not in the first run.
        GC.Collect();
        OnHideEndEvent.Raise();
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
    }
}
