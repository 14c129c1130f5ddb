namespace Segno.Game;

/// <summary>Lets a waterfall throw fewer drops where pictures must cost less.</summary>
[ForLevels]
public sealed class WaterFallLimiter : Component
{
    /// <summary>A share of the emission for each quality level.</summary>
    [Authored] public float[] MaxParticlesPerLevelFactor = [1, 1, 1, 1, 1, 1];

    protected override void Start()
    {
        if (SceneObject.Get<ParticleSystem>() is { } drops && Quality.Level < MaxParticlesPerLevelFactor.Length)
            drops.RateOverTime *= MaxParticlesPerLevelFactor[Quality.Level];
    }
}
