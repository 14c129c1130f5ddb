namespace Segno.Game;

/// <summary>The look of a mark: particles that wait, and others once it is taken.</summary>
public sealed class ContinuePoint : Obstacle
{
    /// <summary>The first pixel of its picture colours the particles.</summary>
    [Authored] public Material? CheckBoxMat;
    [Authored] public ParticleSystem IdlePS = null!;
    [Authored] public ParticleSystem TakePS = null!;

    public override void StartObstacle()
    {
        IdlePS.Play();
        TakePS.Stop();
        base.StartObstacle();
    }

    public override void RestartObstacle()
    {
        base.RestartObstacle();
        IdlePS.Clear();
        TakePS.Clear();
    }

    [SceneCallable]
    public void Reached()
    {
        IdlePS.Stop(clear: true);
        TakePS.Play();
    }

    [SceneCallable]
    public void UpdateColor()
    {
        if (CheckBoxMat?.Texture is not { } picture) return;
        var color = picture.PixelAt(0, 0);
        foreach (var particles in SceneObject.FindAll<ParticleSystem>()) particles.StartColor = particles.StartColorTo = color;
    }
}
