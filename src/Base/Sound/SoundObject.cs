namespace Segno.Game;

/// <summary>A sound with the name of its object. The number of its sources limits how often it can play at the same time.</summary>
public sealed class SoundObject : Component
{
    private readonly List<SoundSource> sourcePool = [];

    /// <summary>The template with the sound source that is copied for the pool.</summary>
    [Authored] public SceneObject Origin = null!;
    [Authored] public int PoolCount;

    /// <summary>Plays the sound once at `position`. Does nothing if all sources are busy.</summary>
    public void Play(Vector3 position)
    {
        if (sourcePool.Find(static source => !source.IsPlaying).OrNull() is not { } source) return;
        source.Stop();
        source.Play();
        source.Transform.Position = position;
    }

    protected override void Start()
    {
        for (var i = 0; i < PoolCount; i++)
        {
            var copy = Origin.Clone(SceneObject);
            copy.Transform.LocalPosition = Vector3.Zero;
            if (copy.Get<SoundSource>() is { } source) sourcePool.Add(source);
        }
    }
}
