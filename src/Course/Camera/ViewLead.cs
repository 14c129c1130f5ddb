namespace Segno.Game;

/// <summary>Keeps the camera rig ahead of the line in the direction of the view, for courses that also run back.</summary>
[ForLevels]
public sealed class ViewLead : Component
{
    protected override void LateUpdate()
    {
        if (CameraFollower.Instance is not { } follower || CameraHolder.INSTANCE is not { } rig) return;
        var ahead = Vector3.Transform(Vector3.UnitZ, rig.CameraContainer.Transform.Rotation) with { Y = 0 };
        follower.offset = Vector3.Normalize(ahead) * StageObjects.CameraOffset.Length();
    }
}
