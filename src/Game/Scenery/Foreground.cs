namespace Segno.Game;

/// <summary>Goes and turns with the camera: what hangs on it keeps its place in the picture.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Foreground : Component
{
    /// <summary>
    /// Where it hangs in the picture: from -1 to 1 to the right and upwards, and so far from the camera. With a distance of 0 it is the camera's own
    /// place.
    /// </summary>
    [Authored] public Vector3 Corner;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is not { } camera) return;
        var place = camera.Transform.Position;
        if (Corner.Z > 0) place = camera.ScreenToWorld(new((Corner.X + 1) / 2 * camera.PixelSize.X, (Corner.Y + 1) / 2 * camera.PixelSize.Y, Corner.Z));
        Transform.SetPose(place, camera.Transform.Rotation);
    }
}
