namespace Segno.Game;

/// <summary>The page that appears while something loads. The page is open while this component is enabled.</summary>
public sealed class LoadingPage : Component
{
    private const float DefaultAlpha = 0.65f;

    // The page stays invisible for this time in seconds, so that the screen does not flicker if something loads quickly.
    private const float Patience = 0.6f;

    private float backgroundAlpha = -1;
    private float pulsePhase;
    private float openSeconds;
    private Vector3 defaultAnimPosition;
    private Vector3 defaultAnimScale;
    private Routine? hideTimer;

    [Authored] public UiAnimation contentAnim = null!;

    /// <summary>The parent of the pulsing images.</summary>
    [Authored] public Transform loadingAnimContent = null!;
    [Authored] public Vector3 sponsorLoadingAnimPosition;
    [Authored] public Vector3 sponsorLoadingAnimScale = Vector3.One;
    [Authored] public Image[] loadingImgs = [];

    /// <summary>Speed of the pulse in radians a second.</summary>
    [Authored] public float FadeSpeed = 1;
    [Authored] public Image background = null!;

    /// <summary>The group with everything that the page shows.</summary>
    [Authored] public CanvasGroup view = null!;

    public bool isLoadingOpening;
    public Signal<bool> LoadingStateChange { get; set; } = new();

    public static LoadingPage? Instance => SceneSingleton<LoadingPage>.Instance;

    /// <summary>Shows the page. If `autoHideSeconds` is above 0, the page closes after this time, in real seconds.</summary>
    public void Show(bool withBackground = true, float autoHideSeconds = -1)
    {
        Show(withBackground, false, Color.Black);
        StopTimer();
        if (autoHideSeconds > 0) hideTimer = Run(HideAfter(autoHideSeconds));
    }

    public void Show(Color color) => Show(true, false, color);

    public void ShowWithSponsorPage() => Show(false, true, Color.Black);

    public void Hide()
    {
        BackButtonHandler.ActiveBackButton();
        IsEnabled = false;
        contentAnim.Hide(0.5f);
    }

    public void HideLoadingByTime()
    {
        StopTimer();
        Hide();
    }

    protected override void Awake()
    {
        defaultAnimPosition = loadingAnimContent.LocalPosition;
        defaultAnimScale = loadingAnimContent.LocalScale;
        backgroundAlpha = background.Color.A > 0 ? background.Color.A : DefaultAlpha;
        Hide();
    }

    protected override void OnEnable()
    {
        openSeconds = 0;
        view.Alpha = 0;
        Tell(true);
    }

    protected override void Update()
    {
        openSeconds += Clock.RealFrameTime;
        view.Alpha = Math.Clamp((openSeconds - Patience) / Style.Quick, 0, 1);
        pulsePhase += Clock.RealFrameTime * FadeSpeed;
        for (var i = 0; i < loadingImgs.Length; i++)
            loadingImgs[i].Color = loadingImgs[i].Color.WithAlpha(MathF.Abs(MathF.Sin(pulsePhase - (float)i / loadingImgs.Length)));
    }

    protected override void OnDisable() => Tell(false);

    private void Show(bool withBackground, bool sponsorLayout, Color color)
    {
        BackButtonHandler.BlockBackButton();
        background.Color = color.WithAlpha(withBackground ? backgroundAlpha : 0);
        loadingAnimContent.LocalPosition = sponsorLayout ? sponsorLoadingAnimPosition : defaultAnimPosition;
        loadingAnimContent.LocalScale = sponsorLayout ? sponsorLoadingAnimScale : defaultAnimScale;
        IsEnabled = true;
        contentAnim.Show(1, []);
    }

    private void StopTimer()
    {
        hideTimer?.Stop();
        hideTimer = null;
    }

    private IEnumerator HideAfter(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        hideTimer = null;
        HideLoadingByTime();
    }

    private void Tell(bool isOpen)
    {
        CommonUtils.Log(isOpen ? "[LoadingPage]Open Loading ++++++++++++++++++++++++" : "[LoadingPage]Close Loading ++++++++++++++++++++++++");
        LoadingStateChange.Raise(isOpen);
        isLoadingOpening = isOpen;
    }
}
