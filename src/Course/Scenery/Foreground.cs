namespace Segno.Game;

/// <summary>Moves and rotates with the camera, so that objects on it keep their position on the screen.</summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Foreground : Component
{
    /// <summary>
    /// Position on the screen: X and Y from -1 to 1, to the right and upwards. Z is the distance from the camera in units; 0 is the position of the
    /// camera itself.
    /// </summary>
    [Authored] public Vector3 Corner;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNull() is not { } camera) return;
        var place = camera.Transform.Position;
        if (Corner.Z > 0) place = camera.ScreenToWorld(new((Corner.X + 1) / 2 * camera.PixelSize.X, (Corner.Y + 1) / 2 * camera.PixelSize.Y, Corner.Z));
        Transform.SetPose(place, camera.Transform.Rotation);
    }
}
