namespace Segno.Game;

/// <summary>
/// Puts the picture together that a player shares: the place where the run ended, the level, and how far it went. The same in a wide form for
/// where that is asked for. One at a time; a new request takes the place of the one under way.
/// </summary>
public sealed partial class ScreenShotController : Component
{
    private const int UsualSize = 1024;
    private const int WidestPicture = 1024;

    private Routine? capture;
    private Texture? shareTexture;
    private Texture? wideTexture;
    private int screenshotSize = UsualSize;

    [Authored] public LevelStarsPanel starsPanel = null!;

    /// <summary>Shows the scene, or the picture that stands in for it.</summary>
    [Authored] public TextureImage image3dRender = null!;
    [Authored] public CurrentPercentProgress progressPanel = null!;
    [Authored] public LevelNameHolder levelNameHolder = null!;
    [Authored] public bool useAlwaysWhite;
    [Authored] public ShareColorComponents shareColorComponents = new();

    /// <summary>Disabled: it never shows in the window.</summary>
    [Authored] public Canvas ScreenShotCanvas = null!;

    /// <summary>Leads to the game where the wide form, which needs none, is not asked for.</summary>
    [Authored] public SceneObject? qrCodeObject;
    [Authored] public ObjectParams[] changePosObjects = [];

    /// <summary>Sides of the square picture, from the lowest quality on.</summary>
    [Authored] public int[] sizesPerQuality = [];

    /// <summary>Made when the first picture is taken.</summary>
    public static ScreenShotController Instance => Existing.OrNone() ?? World.Create("ScreenShot")!.Get<ScreenShotController>()!;

    internal static ScreenShotController? Existing => SceneSingleton<ScreenShotController>.Instance;

    /// <summary>Both pictures lie on the disk when they are handed over. One that is given stands in for the scene.</summary>
    public void TakeScreenShot(string screenshotPath, string wideScreenshotPath,
        ColorSet? colorSet, Texture? picture, Action<Texture, Texture?> onReady, Action onFail)
    {
        var isWide = GameUtils.IsFacebookShareEnabled;
        if (qrCodeObject != null) qrCodeObject.IsActive = !isWide;
        foreach (var part in changePosObjects) part.rectTransform.AnchoredPosition = isWide ? part.positionWithoutQrCode : part.positionWithQrCode;
        shareColorComponents.ApplyColor(useAlwaysWhite ? ColorSet.ShareColors.White : colorSet?.ShareColor);
        capture?.Stop();
        capture = Run(TakeScreenShotCouritine());

        IEnumerator TakeScreenShotCouritine()
        {
            starsPanel.RefreshView(LevelsController.INSTANCE.CurrentLevel.OrNone() ?? LevelsButtonsController.FocusedLevel);
            progressPanel.Refresh();
            levelNameHolder.Refresh();
            // What the run has left to draw is there a frame later.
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

    /// <summary>The present picture of a camera, at any size.</summary>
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

    /// <summary>A second camera in the place of the main one, without the effects that lie over its picture; to be destroyed after use.</summary>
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

    private void ApplyQualityLevel(int level) => screenshotSize = level >= 0 && level < sizesPerQuality.Length ? sizesPerQuality[level] : UsualSize;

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

    /// <summary>A part whose place depends on whether there is a code to scan.</summary>
    [Authored]
    public sealed class ObjectParams
    {
        public Vector2 positionWithQrCode;
        public Vector2 positionWithoutQrCode;
        public RectTransform rectTransform = null!;
    }

    /// <summary>The parts that wear the level's colours.</summary>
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
