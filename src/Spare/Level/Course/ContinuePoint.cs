namespace Segno.Game;

/// <summary>The appearance of a checkpoint: one particle effect until the line reaches it, and another effect afterwards.</summary>
[IgnoredMembers("SavePointId")]
public sealed class ContinuePoint : Obstacle
{
    /// <summary>The material from whose texture <see cref="UpdateColor"/> takes the colour of the particles.</summary>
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
