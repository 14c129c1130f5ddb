namespace Segno.Game;

/// <summary>Dust in the air that can follow the position and the rotation of the camera.</summary>
public sealed class Dust : RigPassenger
{
    [SceneCallable] public void FollowCamera() => Ride(CameraHolder.INSTANCE?.CameraContainer);

    [SceneCallable] public void StopFollowingCamera() => DetachFromRig();
}
