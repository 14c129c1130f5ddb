namespace Segno.Game;

/// <summary>Limits the particles of the system on its object, depending on the quality level.</summary>
[ForLevels]
public sealed class ParticleLimiter : Component
{
    // Maximum number of particles for each quality level. Without an entry, the current maximum remains.
    [Authored] public int[] MaxParticlesPerLevel = [];

    /// <summary>Emission rate for each quality level, in particles a second. Without an entry, the current rate remains.</summary>
    [Authored] public int[] MaxEmmisionPerLevel = [];

    private ParticleSystem? _ps => field != null ? field : field = SceneObject.Get<ParticleSystem>();

    protected override void OnEnable() => Listen(QualitySettingsButton.OnQualityLevelChanged, Limit);

    protected override void Start() => Limit(Quality.Level);

    private void Limit(int level)
    {
        if (_ps.OrNull() is not { } system) return;
        if ((uint)level < MaxParticlesPerLevel.Length) system.MaxParticles = MaxParticlesPerLevel[level];
        if ((uint)level < MaxEmmisionPerLevel.Length) system.RateOverTime = MaxEmmisionPerLevel[level];
    }
}
