namespace Segno.Game;

/// <summary>The start-up screen with the game's logo and a progress bar. It is shown until the menu is loaded.</summary>
public sealed partial class HeadphonesSplashPanel : Component
{
    private const int PictureSize = 1024;

    private RenderTexture? previewTexture;
    private Tween? progressTween;
    private bool isHiding;

    [Authored] public Signal OnWillHide { get; set; } = new();
    [Authored] public Signal OnHide { get; set; } = new();

    /// <summary>Raised when the screen has closed.</summary>
    [Authored] public Signal OnHideEndEvent { get; set; } = new();

    [Authored] public float hideDelay { get; set; } = 1;
    [Authored] public float hideDuring { get; set; } = 1;

    /// <summary>
    /// The game's logo, its name and the progress bar. They fade before the background does, so that they do not overlap the next screen.
    /// </summary>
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
        PanelAnimation.OrNull()?.Show();
        AdsIconShowController.SetGameStateInit(true);
        AdsIconShowController.HideIcon();
    }

    [SceneCallable] public void Hide() => HideAfter(hideDelay);

    /// <summary>Moves the progress bar to `progress` (0 to 1). The value 1 also closes the screen after a delay.</summary>
    public void refreshProcess(float progress, float duration)
    {
        if (processFillImg.OrNull() is { } bar && processText.OrNull() is { } text)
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

        if (PanelAnimation.OrNull() is { } panel)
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
        if (PanelAnimation.OrNull() is not { } panel) return;
        isHiding = true;
        panel.ShowHideDuration = hideDuring;
        panel.OutDelay = delay;
        panel.Hide();
        if (foreground.OrNull() is { } group) Tween.Alpha(this, group, 0, Style.Normal).SetDelay(Math.Max(delay - Style.Normal, 0)).SetRealTime();
    }

    private void OnPanelHide()
    {
        OnHide.Raise();
        // In the second half of the fade, the menu is already visible, so it receives the touches.
        After(hideDuring / 2, () =>
        {
            if (PanelAnimation.OrNull()?.canvasGroup.OrNull() is { } cover) cover.BlocksTouches = false;
        });
    }

    private void OnPanelHideEnd()
    {
        if (!isHiding) return;
        IsShown = false;
        linePreviewCamera.EndPicture();
        linePreviewCamera.SceneObject.Parent.OrNull()?.Destroy();
        linePreviewTexture.Texture = null;
        previewTexture = null;
        canvasContent.Destroy();
        Resources.ReleaseUnused();
        // Collect the garbage of the start now instead of during the first run.
        GC.Collect();
        OnHideEndEvent.Raise();
        AdsIconShowController.SetGameStateInit(false);
        AdsIconShowController.Instance.Show();
    }
}
