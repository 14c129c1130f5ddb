using PreviewCameraSettings = Segno.Game.LinePreviewCharacter.PreviewCameraSettings;

namespace Segno.Game;

/// <summary>Shows one skin at a time in motion. The preview line wears the skin, and a camera draws the line on a texture.</summary>
public sealed class HeadPreviewController : Component
{
    private const int LowSize = 256;
    private const int HighSize = 512;

    // The sizes at which screens show a preview, in interface units. `LowShownSize` is for the tiles, which have low quality and no image of their own.
    // The other two are for all other previews, in an upright and in a wide window.
    private const float LowShownSize = 440;
    private const float HighShownSize = 1200;
    private const float WideShownSize = 2270;

    // The desired number of texture pixels for each pixel of the window, along each side. More than one smooths the edges of the models.
    private const float Smoothing = 2;
    private const int MaxSize = 2048;

    private readonly Dictionary<LineCustomizationNames, PrefabLoader> headPreviews = [];
    private RenderTexture previewRenderLow = null!;
    private RenderTexture previewRenderHigh = null!;
    private TextureImage? rawImageRender;
    private PreviewRing? ring;
    private PreviewCourse? course;
    private LineCustomizationSettings? currentLaoded;
    private PreviewCameraSettings? currentPreviewCameraSettings;

    [Authored] public LinePreviewCharacter linePrewiew = null!;
    [Authored] public Camera linePreviewCamera = null!;

    /// <summary>Raised before the preview line turns.</summary>
    [Authored] public Signal PreviewDirectionChangedEvent { get; set; } = new();

    /// <summary>The colour in which distant parts of the course disappear; null while no course is shown.</summary>
    internal Color? Haze => course.OrNull()?.Haze;

    public static HeadPreviewController? Instance => SceneSingleton<HeadPreviewController>.Instance;

    /// <summary>Starts the preview of a skin and returns its texture. For an unknown skin, the plain line is shown.</summary>
    public RenderTexture? StartPreview(LineCustomizationNames type, TextureImage? image, bool highQuality, PreviewCameraSettings? settings) =>
        StartPreview(LineCustomizationController.Instance?.GetLineParams(type), image, highQuality, settings);

    /// <summary>
    /// Starts the preview of a skin and returns its texture. If `line` is null, the plain line is shown. If the skin is already shown, its preview continues.
    /// </summary>
    public RenderTexture? StartPreview(LineCustomizationSettings? line, TextureImage? image, bool highQuality, PreviewCameraSettings? settings)
    {
        if (line == null) line = LineCustomizationController.Instance?.GetLineParams(LineCustomizationNames.Line);
        if (line == null || line.Type == currentLaoded.OrNull()?.Type) return linePreviewCamera.Target;
        StopPreview();
        var largeSize = Screen.Width > Screen.Height ? WideShownSize : HighShownSize;
        linePreviewCamera.BeginPicture(highQuality
            ? FitToWindow(ref previewRenderHigh, HighSize, largeSize)
            : FitToWindow(ref previewRenderLow, LowSize, image == null ? LowShownSize : largeSize), image);
        if (image != null) rawImageRender = image;
        (currentLaoded, currentPreviewCameraSettings) = (line, settings);
        LoaderOf(line).Load(PreviewHeadLoaded, null);
        return linePreviewCamera.Target;
    }

    /// <summary>Rotates the whole view around the head of the line, until the preview stops.</summary>
    /// <param name="degrees">0 shows the line from behind, 180 from the front.</param>
    public void TurnView(float degrees) => linePrewiew.previewCamera.LocalEulerAngles = new(0, degrees, 0);

    /// <summary>Adds a path below the line, until the preview stops.</summary>
    /// <param name="view">The camera's field of view in degrees. A larger value shows more of the path.</param>
    public void ShowCourse(float view = PreviewStage.FieldOfView)
    {
        if (course == null) course = PreviewCourse.Add(linePrewiew);
        linePreviewCamera.FieldOfView = view;
    }

    /// <summary>Adds a path below the line and a mark at its next corner, until the preview stops.</summary>
    public void MarkCorners()
    {
        const float WholeCorners = 54;
        ShowCourse(WholeCorners);
        if (ring == null) ring = PreviewRing.Add(linePrewiew);
    }

    /// <summary>Stops the preview. Returns the skin that was shown; null if there was none.</summary>
    public LineCustomizationNames? StopPreview()
    {
        if (currentLaoded.OrNull() is not { } line) return null;
        linePrewiew.StopPreviewAnim(false);
        linePrewiew.IsEnabled = false;
        linePreviewCamera.EndPicture();
        if (rawImageRender != null) (rawImageRender.IsEnabled, rawImageRender.Texture) = (false, null);
        LoaderOf(line).Unload();
        ring.OrNull()?.SceneObject.Destroy();
        if (course != null)
        {
            // The course hides the floor while it is active. Deactivate it first, because `Destroy` alone takes effect only at the end of the frame.
            course.SceneObject.IsActive = false;
            course.SceneObject.Destroy();
        }

        (ring, course) = (null, null);
        linePreviewCamera.FieldOfView = PreviewStage.FieldOfView;
        TurnView(0);
        currentLaoded = null;
        return line.Type;
    }

    protected override void Awake()
    {
        SceneSingleton<HeadPreviewController>.Register(this);
        (previewRenderLow, previewRenderHigh) = (new(LowSize, LowSize), new(HighSize, HighSize));
        linePreviewCamera.ClearForPicture();
        Listen(linePrewiew.ChangedDirection, PreviewDirectionChangedEvent.Raise);
    }

    // Returns the loader that creates the skin's head for the preview. The skin's own loader is for the line on the course.
    private PrefabLoader LoaderOf(LineCustomizationSettings line)
    {
        if (headPreviews.TryGetValue(line.Type, out var loader)) return loader;
        var place = new SceneObject(line.Type.ToString(), linePrewiew.SceneObject.Parent);
        return headPreviews[line.Type] = place.Add<PrefabLoader>(made =>
            (made.type, made.OriginPrefabPath) = (PrefabLoader.LoaderType.Prefab, line.Head.OriginPrefabPath));
    }

    // Returns a texture whose size suits the window. A small texture would look blurred in a large window, and its edges would be jagged.
    private static RenderTexture FitToWindow(ref RenderTexture picture, int least, float shownSize)
    {
        var scale = Math.Min(Screen.Width / Canvas.Reference.X, Screen.Height / Canvas.Reference.Y);
        var size = Math.Clamp((int)MathF.Ceiling(shownSize * scale * Smoothing), least, MaxSize);
        return picture.Width == size ? picture : picture = new(size, size);
    }

    private void PreviewHeadLoaded()
    {
        if (currentLaoded.OrNull() is not { } line) return;
        var head = LoaderOf(line).SceneObject.Children[0];
        head.SetParent(linePrewiew.HeroObject.Head, keepWorldPose: false);
        HatLoader.Straighten(head.Transform);
        if (head.Get<HatLoader>() is { } hats) hats.location = HatLocation.Preview;
        linePrewiew.IsEnabled = true;
        linePrewiew.LinePoolScript.Wear(line);
        linePrewiew.StartPreviewAnim(currentPreviewCameraSettings, true);
    }
}
