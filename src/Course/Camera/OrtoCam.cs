namespace Segno.Game;

/// <summary>Makes the main camera orthographic when its level is loaded, and sets the offset from the line to the camera rig.</summary>
[ForLevels]
public sealed class OrtoCam : Component
{
    private Vector3 usualOffset;

    /// <summary>Half the height of the view in world units.</summary>
    [Authored] public float CamSize;
    [Authored] public Vector3 CamOffset;

    protected override void OnEnable()
    {
        Listen(LevelBase.LevelLoadedEvent, _ => Show());
        Listen(LevelBase.LevelUnloadedEvent, _ => GiveBack());
    }

    private void Show()
    {
        if (Camera.Main.OrNull() is { } camera) (camera.IsOrthographic, camera.OrthographicSize) = (true, CamSize);
        if (CameraFollower.Instance is { } follower) (usualOffset, follower.offset) = (follower.offset, CamOffset);
    }

    private void GiveBack()
    {
        if (Camera.Main.OrNull() is { } camera) camera.IsOrthographic = false;
        if (CameraFollower.Instance is { } follower) follower.offset = usualOffset;
    }
}
