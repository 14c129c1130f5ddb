namespace Segno.Game;

/// <summary>A camera that draws into its own texture, which the interface shows.</summary>
[ForLevels]
public abstract class CameraPicture : Component
{
    private RenderTexture? renderTexture;
    private ResolutionStruct madeFor;

    [Authored] public bool startStopOnEnable;
    [Authored] public Camera linePreviewCamera = null!;
    [Authored] public TextureImage linePreviewTexture = null!;
    [Authored] public ResolutionStruct renderResolution = new(512, 512, 1);

    public bool isRendering { get; private set; }

    [SceneCallable]
    public void StartRender()
    {
        isRendering = true;
        if (renderTexture is null || madeFor != renderResolution) MakeTexture();
        linePreviewCamera.BeginPicture(renderTexture!, linePreviewTexture);
    }

    [SceneCallable]
    public void StartRender(int width, int height, int antiAliasing)
    {
        renderResolution = new(width, height, antiAliasing);
        StartRender();
    }

    /// <summary>Stops drawing. The last frame stays visible.</summary>
    [SceneCallable]
    public void StopRender()
    {
        isRendering = false;
        linePreviewCamera.EndPicture();
    }

    protected void Prepare()
    {
        MakeTexture();
        linePreviewCamera.ClearForPicture();
    }

    protected override void OnEnable()
    {
        if (renderTexture is not null && startStopOnEnable) StartRender();
    }

    protected override void OnDisable()
    {
        if (renderTexture is not null && startStopOnEnable) StopRender();
    }

    private void MakeTexture() => (renderTexture, madeFor) = (new(renderResolution.width, renderResolution.height), renderResolution);

    /// <summary>The size in pixels. `antiAliasing` has no effect.</summary>
    public record struct ResolutionStruct(int width, int height, int antiAliasing);
}
