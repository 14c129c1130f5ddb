namespace Segno.Game;

/// <summary>A camera that draws into its own texture, which the interface shows.</summary>
[ForLevels]
public abstract class CameraPicture : Component
{
    // A level can come from anyone. Larger textures could fill the memory of the graphics card.
    private const int MaxSide = 2048;
    private const int MaxSamples = 8;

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

    private void MakeTexture()
    {
        madeFor = renderResolution;
        renderTexture?.Release();
        renderTexture = new(Math.Min(madeFor.width, MaxSide), Math.Min(madeFor.height, MaxSide))
        {
            Samples = Math.Min(madeFor.antiAliasing, MaxSamples),
        };
    }

    /// <summary>The size in pixels, and the number of samples for each pixel: with more than one, edges are smooth.</summary>
    public record struct ResolutionStruct(int width, int height, int antiAliasing);
}
