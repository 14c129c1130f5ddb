namespace Segno.Game;

/// <summary>Goes and turns with the camera: what hangs on it keeps its place in the picture.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Foreground : Component
{
    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.SetPose(camera.Transform.Position, camera.Transform.Rotation);
    }
}
