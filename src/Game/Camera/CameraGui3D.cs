namespace Segno.Game;

/// <summary>The camera for models inside the interface.</summary>
public sealed class CameraGui3D : Component
{
    public static CameraGui3D? Instance => SceneSingleton<CameraGui3D>.Instance;
}
