namespace Segno.Game;

/// <summary>A page of the tutorial. Its animations, and its running line if it has one, play only while the page is current.</summary>
public sealed class TutorialFrameInfo : Component
{
    private CanvasGroup? group;
    private bool isCurrent;

    [Authored] public Signal StartEvent { get; set; } = new();
    [Authored] public Signal StopEvent { get; set; } = new();

    /// <summary>Shows the running line; null on pages without it.</summary>
    [Authored] public TextureImage? linePreviewTexture;

    /// <summary>Plays at each turn of the line.</summary>
    [Authored] public AnimContainer? handAnim;

    /// <summary>Animations that play while the page is current.</summary>
    [Authored] public AnimContainer[] anims = [];
    [Authored] public TutorialContent tutorialContent = null!;

    public Image? dotImage { get; set; }
    public Transform Trans => Transform;

    public void StartFrame()
    {
        isCurrent = true;
        if (dotImage != null) dotImage.IsEnabled = true;
        if (linePreviewTexture == null) Log.Info("linePreviewTexture is null");
        else if (HeadPreviewController.Instance is { } stage)
        {
            stage.StartPreview(LineCustomizationNames.Line, linePreviewTexture, true, tutorialContent.previewCameraSettings);
            stage.MarkCorners();
        }

        if (handAnim != null && HeadPreviewController.Instance is { } preview) preview.PreviewDirectionChangedEvent += handAnim.StartAnim;
        foreach (var anim in anims) anim.StartAnim();
        StartEvent.Raise();
    }

    public void StopFrame()
    {
        isCurrent = false;
        if (dotImage != null) dotImage.IsEnabled = false;
        if (linePreviewTexture != null) HeadPreviewController.Instance?.StopPreview();
        if (handAnim != null)
        {
            if (HeadPreviewController.Instance is { } preview) preview.PreviewDirectionChangedEvent -= handAnim.StartAnim;
            handAnim.StopAnim(true);
        }

        foreach (var anim in anims) anim.StopAnim(false);
        StopEvent.Raise();
    }

    protected override void Awake() => group = SceneObject.Get<CanvasGroup>();

    // Fades the page as it leaves the middle. Otherwise, the neighbours of the current page would be visible in a wide window.
    protected override void LateUpdate()
    {
        if (group != null)
            group.Alpha = 1 - Math.Min(Math.Abs(Trans.LocalPosition.X + SceneObject.Parent!.Transform.LocalPosition.X) / SceneObject.RectTransform.Rect.Width,
                1);
    }

    protected override void OnDestroy()
    {
        if (isCurrent) StopFrame();
    }
}
