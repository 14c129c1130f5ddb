namespace Segno.Game;

/// <summary>A point on the course of the guided level at which the run waits for the tap. Its object brings its own volume.</summary>
[ForLevels]
public sealed class GuidePause : Component, IVolumeListener
{
    /// <summary>Its number among the points, from 1.</summary>
    [Authored] public int Count = 1;

    /// <summary>The last of them.</summary>
    [Authored] public bool isFinish;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() != null) NewbieGuideController.Instance.PauseAtGuidePoint(Count, isFinish);
    }
}
