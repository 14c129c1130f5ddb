namespace Segno.Game;

/// <summary>Keeps the object above it, with the drops that hang on it, where the camera rig is.</summary>
[ForLevels]
public sealed class WaterDropletsCamera : Component
{
    private SceneObject? cameraObject;

    protected override void Start() => cameraObject = CameraHolder.INSTANCE?.SceneObject;

    protected override void LateUpdate()
    {
        if (cameraObject != null && SceneObject.Parent.OrNone() is { } overlay)
            overlay.Transform.SetPose(cameraObject.Transform.Position, cameraObject.Transform.Rotation);
    }
}
