namespace Segno.Game;

/// <summary>Stores whether the line has entered this volume during the current run.</summary>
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
