namespace Segno.Game;

/// <summary>Shows what a camera of the level sees, in a broad flat picture; it rides on the camera rig while a run lasts.</summary>
public sealed class CameraMirror : RigPassenger
{
    private const int WidthToHeight = 5;

    [Authored] public Camera MirrorCamera = null!;

    /// <summary>Shows the picture.</summary>
    [Authored] public Material MirrorMat = null!;

    /// <summary>Pixels from left to right.</summary>
    [Authored] public int TextureSize = 256;

    /// <summary>Its carrier; the main camera's container, unless another is set.</summary>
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

    // Where it sees nothing it shows the mist.
    private void TakeFogColor() => MirrorCamera.Background = SceneLook.FogColor;
}
