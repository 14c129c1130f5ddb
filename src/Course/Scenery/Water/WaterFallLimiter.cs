namespace Segno.Game;

/// <summary>Can reduce the drops of a waterfall, depending on the quality level.</summary>
[ForLevels]
public sealed class WaterFallLimiter : Component
{
    /// <summary>The factor for the emission at each quality level.</summary>
    [Authored] public float[] MaxParticlesPerLevelFactor = [1, 1, 1, 1, 1, 1];

    protected override void Start()
    {
        if (SceneObject.Get<ParticleSystem>() is { } drops && Quality.Level < MaxParticlesPerLevelFactor.Length)
            drops.RateOverTime *= MaxParticlesPerLevelFactor[Quality.Level];
    }
}
