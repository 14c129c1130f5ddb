namespace Segno.Game;

/// <summary>Draws the view of a level's camera into a wide texture, which a material shows.</summary>
public sealed class CameraMirror : RigPassenger
{
    private const int WidthToHeight = 5;

    [Authored] public Camera MirrorCamera = null!;

    /// <summary>The material that shows the texture.</summary>
    [Authored] public Material MirrorMat = null!;

    /// <summary>The width of the texture in pixels.</summary>
    [Authored] public int TextureSize = 256;

    /// <summary>The object to which `StartObstacle` attaches this one; null for the main camera's container.</summary>
    [Authored] public SceneObject? MainCameraContainer;

    public RenderTexture MirrorTexture { get; private set; } = null!;

    public override void StartObstacle()
    {
        Ride(MainCameraContainer != null ? MainCameraContainer : CameraHolder.INSTANCE?.CameraContainer);
        TakeFogColor();
        base.StartObstacle();
    }

    public override void RestartObstacle()
    {
        TakeFogColor();
        base.RestartObstacle();
    }

    protected override void Awake()
    {
        MirrorTexture = RenderTexture.Borrow(TextureSize, TextureSize / WidthToHeight);
        MirrorCamera.Target = MirrorTexture;
        MirrorMat.Texture = MirrorTexture;
    }

    protected override void OnDestroy()
    {
        MirrorMat.Texture = null;
        MirrorTexture.Return();
    }

    // Gives the background of the mirror the colour of the fog.
    private void TakeFogColor() => MirrorCamera.Background = SceneLook.FogColor;
}
