namespace Segno.Game;

/// <summary>Its level is seen flat, and the camera stands off by so much.</summary>
[ForLevels]
public sealed class OrtoCam : Component
{
    private Vector3 usualOffset;

    /// <summary>Half the height of the picture.</summary>
    [Authored] public float CamSize;
    [Authored] public Vector3 CamOffset;

    protected override void OnEnable()
    {
        Listen(LevelBase.LevelLoadedEvent, _ => Show());
        Listen(LevelBase.LevelUnloadedEvent, _ => GiveBack());
    }

    private void Show()
    {
        if (Camera.Main.OrNone() is { } camera) (camera.IsOrthographic, camera.OrthographicSize) = (true, CamSize);
        if (CameraFollower.Instance is { } follower) (usualOffset, follower.offset) = (follower.offset, CamOffset);
    }

    private void GiveBack()
    {
        if (Camera.Main.OrNone() is { } camera) camera.IsOrthographic = false;
        if (CameraFollower.Instance is { } follower) follower.offset = usualOffset;
    }
}
