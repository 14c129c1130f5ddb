namespace Segno.Game;

/// <summary>Lets the particle system on its object throw fewer particles where pictures must cost less.</summary>
[ForLevels]
public sealed class ParticleLimiter : Component
{
    // One for each quality level; without an entry the system keeps its own.
    [Authored] public int[] MaxParticlesPerLevel = [];

    /// <summary>Particles a second.</summary>
    [Authored] public int[] MaxEmmisionPerLevel = [];

    private ParticleSystem? _ps => field != null ? field : field = SceneObject.Get<ParticleSystem>();

    protected override void OnEnable() => Listen(QualitySettingsButton.OnQualityLevelChanged, Limit);

    protected override void Start() => Limit(Quality.Level);

    private void Limit(int level)
    {
        if (_ps.OrNone() is not { } system) return;
        if ((uint)level < MaxParticlesPerLevel.Length) system.MaxParticles = MaxParticlesPerLevel[level];
        if ((uint)level < MaxEmmisionPerLevel.Length) system.RateOverTime = MaxEmmisionPerLevel[level];
    }
}
