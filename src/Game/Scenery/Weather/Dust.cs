namespace Segno.Game;

/// <summary>Dust in the air that can go with the camera, also when that turns.</summary>
public sealed class Dust : RigPassenger
{
    [SceneCallable] public void FollowCamera() => Ride(CameraHolder.INSTANCE?.CameraContainer);

    [SceneCallable] public void StopFollowingCamera() => GetOff();
}
