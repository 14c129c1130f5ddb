namespace Segno.Game;

/// <summary>Keeps the camera rig ahead of the line in the direction of the view, for courses that also run back.</summary>
[ForLevels]
public sealed class ViewLead : Component
{
    /// <summary>
    /// Times of the song in seconds. At each of them, the camera in an upright window is displaced by the entry of `uprightOffsets` with the same index.
    /// Between two times, the displacement changes evenly.
    /// </summary>
    [Authored] public float[] times = [];
    [Authored] public Vector3[] uprightOffsets = [];

    protected override void LateUpdate()
    {
        if (CameraFollower.Instance is not { } follower || CameraHolder.INSTANCE is not { } rig) return;
        var ahead = Vector3.Transform(Vector3.UnitZ, rig.CameraContainer.Transform.Rotation) with { Y = 0 };
        follower.offset = Vector3.Normalize(ahead) * StageObjects.CameraOffset.Length();
        if (rig.MainCamera.Aspect < 1 && LevelsController.FocusedOrCurrentLevel.OrNull() is { } level) follower.offset += UprightOffsetAt(level.CurrentTime);
    }

    private Vector3 UprightOffsetAt(float time)
    {
        var next = Array.FindIndex(times, later => later > time);
        if (next <= 0) return Vector3.Zero;
        return Vector3.Lerp(uprightOffsets[next - 1], uprightOffsets[next], (time - times[next - 1]) / (times[next] - times[next - 1]));
    }
}
