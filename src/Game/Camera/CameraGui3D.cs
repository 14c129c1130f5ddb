namespace Segno.Game;

/// <summary>The camera for models inside the interface.</summary>
public sealed class CameraGui3D : Component
{
    [Authored] public Camera? cameraGui3D;

    public static CameraGui3D? Instance => SceneSingleton<CameraGui3D>.Instance;
}
