namespace Segno.Game;

/// <summary>Keeps a surface of water below the camera, all along the course.</summary>
[ForLevels]
public sealed class WaterCamFollower : Component
{
    /// <summary>How far ahead of the rig it lies.</summary>
    [Authored] public float PosOffsetZ;

    protected override void Update()
    {
        if (CameraHolder.INSTANCE is { } rig) Transform.Position = Transform.Position with { Z = rig.Transform.Position.Z + PosOffsetZ };
    }
}
