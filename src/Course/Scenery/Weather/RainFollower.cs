namespace Segno.Game;

/// <summary>Rain that follows the camera.</summary>
public sealed class RainFollower : Obstacle
{
    protected override void Update()
    {
        if (CameraHolder.INSTANCE is { } rig) Transform.Position = rig.Transform.Position;
    }
}
