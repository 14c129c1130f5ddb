namespace Segno.Game;

/// <summary>Moves a water surface along the course together with the camera rig.</summary>
[ForLevels]
public sealed class WaterCamFollower : Component
{
    /// <summary>Distance of the surface ahead of the camera rig, in units.</summary>
    [Authored] public float PosOffsetZ;

    protected override void Update()
    {
        if (CameraHolder.INSTANCE is { } rig) Transform.Position = Transform.Position with { Z = rig.Transform.Position.Z + PosOffsetZ };
    }
}
