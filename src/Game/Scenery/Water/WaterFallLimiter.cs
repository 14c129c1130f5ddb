namespace Segno.Game;

/// <summary>Reduces the drops of a waterfall at lower quality levels.</summary>
[ForLevels]
public sealed class WaterFallLimiter : Component
{
    /// <summary>The share of the emission for each quality level.</summary>
    [Authored] public float[] MaxParticlesPerLevelFactor = [1, 1, 1, 1, 1, 1];

    protected override void Start()
    {
        if (SceneObject.Get<ParticleSystem>() is { } drops && Quality.Level < MaxParticlesPerLevelFactor.Length)
            drops.RateOverTime *= MaxParticlesPerLevelFactor[Quality.Level];
    }
}
