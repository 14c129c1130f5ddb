namespace Segno.Game;

/// <summary>A point on the course where a guided run waits for a tap. The object needs a collider.</summary>
[ForLevels]
public sealed class GuidePause : Component, IVolumeListener
{
    /// <summary>The number of the point, counted from 1.</summary>
    [Authored] public int Count = 1;

    /// <summary>Whether this is the last point at which the guided run waits.</summary>
    [Authored] public bool isFinish;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() != null) NewbieGuideController.Instance.PauseAtGuidePoint(Count, isFinish);
    }
}
