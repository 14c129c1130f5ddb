namespace Segno.Game;

/// <summary>Moves a water surface along the z axis together with the camera rig.</summary>
[ForLevels]
public sealed class WaterCamFollower : Component
{
    /// <summary>Offset from the camera rig to the surface along the z axis, in units.</summary>
    [Authored] public float PosOffsetZ;

    protected override void Update()
    {
        if (CameraHolder.INSTANCE is { } rig) Transform.Position = Transform.Position with { Z = rig.Transform.Position.Z + PosOffsetZ };
    }
}
