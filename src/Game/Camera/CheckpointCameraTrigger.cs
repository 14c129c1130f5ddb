namespace Segno.Game;

/// <summary>Remembers until the end of the run that the line has passed.</summary>
public sealed class CheckpointCameraTrigger : Obstacle, IVolumeListener
{
    public bool collected { get; private set; }

    public override void RestartObstacle()
    {
        collected = false;
        base.RestartObstacle();
    }

    public void VolumeEntered(Collider other) => collected |= other.SceneObject.Get<Hero>() is not null;
}
