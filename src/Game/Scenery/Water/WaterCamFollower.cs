namespace Segno.Game;

/// <summary>Keeps a water surface below the camera along the whole course.</summary>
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
