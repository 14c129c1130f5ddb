namespace Segno.Game;

/// <summary>A sound that bears its object's name, with as many sources as may play it at once.</summary>
public sealed class SoundObject : Component
{
    private readonly List<SoundSource> sourcePool = [];

    /// <summary>Carries the source that all others are copied from.</summary>
    [Authored] public SceneObject Origin = null!;
    [Authored] public int PoolCount;

    /// <summary>Once, if a source is free.</summary>
    public void Play(Vector3 position)
    {
        if (sourcePool.Find(static source => !source.IsPlaying).OrNone() is not { } source) return;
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
