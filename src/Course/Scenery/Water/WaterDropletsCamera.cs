namespace Segno.Game;

/// <summary>Moves its parent, which holds the water drops, with the camera rig.</summary>
[ForLevels]
public sealed class WaterDropletsCamera : Component
{
    private SceneObject? cameraObject;

    protected override void Start() => cameraObject = CameraHolder.INSTANCE?.SceneObject;

    protected override void LateUpdate()
    {
        if (cameraObject != null && SceneObject.Parent.OrNull() is { } overlay)
            overlay.Transform.SetPose(cameraObject.Transform.Position, cameraObject.Transform.Rotation);
    }
}
