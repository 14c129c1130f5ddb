namespace Segno.Game;

/// <summary>
/// Creates the image that a player shares: the current scene or another picture, the level and the progress. Creates a wide image as well if sharing
/// on Facebook is enabled. A new request replaces the current request.
/// </summary>
public sealed partial class ScreenShotController : Component
{
    private const int DefaultSize = 1024;
    private const int WidestPicture = 1024;

    private Routine? capture;
    private Texture? shareTexture;
    private Texture? wideTexture;
    private int screenshotSize = DefaultSize;

    [Authored] public LevelStarsPanel starsPanel = null!;

    /// <summary>Shows the scene, or the image that replaces it.</summary>
    [Authored] public TextureImage image3dRender = null!;
    [Authored] public CurrentPercentProgress progressPanel = null!;
    [Authored] public LevelNameHolder levelNameHolder = null!;

    /// <summary>Makes all texts and bars white. This changes the colour set for good.</summary>
    [Authored] public bool useAlwaysWhite;
    [Authored] public ShareColorComponents shareColorComponents = new();

    /// <summary>The canvas of the poster. It is disabled, because it never shows in the window.</summary>
    [Authored] public Canvas ScreenShotCanvas = null!;

    /// <summary>The QR code on the poster; null if there is none. Hidden when a wide image is made as well.</summary>
    [Authored] public SceneObject? qrCodeObject;
    [Authored] public ObjectParams[] changePosObjects = [];

    /// <summary>The side lengths of the square image in pixels, from the lowest quality on.</summary>
    [Authored] public int[] sizesPerQuality = [];

    /// <summary>The only controller. Created when it is first needed.</summary>
    public static ScreenShotController Instance => Existing.OrNull() ?? World.Create("ScreenShot")!.Get<ScreenShotController>()!;

    internal static ScreenShotController? Existing => SceneSingleton<ScreenShotController>.Instance;

    /// <summary>Creates the images and saves them to disk before `onReady` receives them. If `picture` is not null, it replaces the scene.</summary>
    public void TakeScreenShot(string screenshotPath, string wideScreenshotPath,
        ColorSet? colorSet, Texture? picture, Action<Texture, Texture?> onReady, Action onFail)
    {
        var isWide = GameUtils.IsFacebookShareEnabled;
        if (qrCodeObject != null) qrCodeObject.IsActive = !isWide;
        foreach (var part in changePosObjects) part.rectTransform.AnchoredPosition = isWide ? part.positionWithoutQrCode : part.positionWithQrCode;
        if (useAlwaysWhite && colorSet is not null) colorSet.ShareColor = ColorSet.ShareColors.White;
        shareColorComponents.ApplyColor(colorSet?.ShareColor);
        capture?.Stop();
        capture = Run(TakeScreenShotCouritine());

        IEnumerator TakeScreenShotCouritine()
        {
            starsPanel.RefreshView(LevelsController.INSTANCE.CurrentLevel.OrNull() ?? LevelsButtonsController.FocusedLevel);
            progressPanel.Refresh();
            levelNameHolder.Refresh();
            yield return Wait.NextFrame;
            image3dRender.Texture = picture ?? TakeScene();
            shareTexture = Draw(screenshotSize, screenshotSize);
            wideTexture = isWide ? Draw(Math.Min(2 * screenshotSize, WidestPicture), Math.Min(screenshotSize, WidestPicture / 2)) : null;
            image3dRender.Texture = null;

            var square = Pictures.Write(shareTexture, screenshotPath);
            yield return square;
            var wide = wideTexture is null ? null : Pictures.Write(wideTexture, wideScreenshotPath);
            if (wide is not null) yield return wide;
            if ((square.Error ?? wide?.Error) is { } error)
            {
                Log.Error(error);
                ClearScreenshotTextures();
                onFail();
            }
            else
            {
                onReady(shareTexture, wideTexture);
            }
        }
    }

    public void ClearScreenshotTextures() => shareTexture = wideTexture = null;

    /// <summary>Renders the current view of a camera at any size.</summary>
    public static Texture PerformRender(Camera camera, int width, int height)
    {
        var target = RenderTexture.Borrow(width, height);
        camera.Target = target;
        camera.Draw();
        camera.Target = null;
        var picture = target.Read();
        target.Return();
        return picture;
    }

    /// <summary>Returns a second camera at the position of the main camera, without its screen effects. The caller has to destroy it.</summary>
    internal static Camera CopyMainCamera()
    {
        var main = GameUtils.GetMainCamera()!;
        var place = new SceneObject("ScreenShotCamera3D", main.SceneObject.Parent);
        (place.Transform.LocalPosition, place.Transform.LocalRotation) = (main.Transform.LocalPosition, main.Transform.LocalRotation);
        var copy = main.CopyTo(place);
        copy.IsEnabled = false;
        return copy;
    }

    protected override void Start()
    {
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        Listen(QualitySettingsButton.OnQualityLevelChanged, ApplyQualityLevel);
        ApplyQualityLevel(Quality.Level);
    }

    private void ApplyQualityLevel(int level) => screenshotSize = level >= 0 && level < sizesPerQuality.Length ? sizesPerQuality[level] : DefaultSize;

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (state is GameState.LEVEL_PICK or GameState.MENU) wideTexture = null;
    }

    private Texture TakeScene()
    {
        var camera = CopyMainCamera();
        var picture = PerformRender(camera, screenshotSize, screenshotSize);
        camera.SceneObject.Destroy();
        return picture;
    }

    private Texture Draw(int width, int height)
    {
        var target = RenderTexture.Borrow(width, height);
        ScreenShotCanvas.Draw(target);
        var picture = target.Read();
        target.Return();
        return picture;
    }

    /// <summary>A part of the poster, with its positions beside the QR code and without this code.</summary>
    [Authored]
    public sealed class ObjectParams
    {
        public Vector2 positionWithQrCode;
        public Vector2 positionWithoutQrCode;
        public RectTransform rectTransform = null!;
    }

    /// <summary>The parts of the poster that can take the colours of the level.</summary>
    [Authored]
    public sealed class ShareColorComponents
    {
        public Text[] GameTitle = [];
        public Text[] LevelTitle = [];
        public Text[] LevelRemixTitle = [];
        public Text[] Percents = [];
        public Image[] ProgressBar = [];
        public Image[] ProgressBarFrane = [];
        public Image? DiamondsImage;
        public Text? DiamondsText;

        public void ApplyColor(ColorSet.ShareColors? colors)
        {
            if (colors is not { } look) return;
            Paint(look.TitleColor, GameTitle);
            Paint(look.SubtitleColor, LevelTitle);
            Paint(look.RemixTitleColor, LevelRemixTitle);
            Paint(look.PercentTextColor, Percents);
            Paint(look.ProgressBarColor, ProgressBar);
            Paint(look.ProgressBarFrameColor, [.. ProgressBarFrane, DiamondsImage, DiamondsText]);
        }

        private static void Paint(Color color, ReadOnlySpan<Graphic?> parts)
        {
            foreach (var part in parts)
                if (part != null) part.Color = color;
        }
    }
}
