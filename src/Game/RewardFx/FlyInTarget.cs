namespace Segno.Game;

/// <summary>The target of flying rewards. It grows and sparkles at each arrival.</summary>
public abstract class FlyInTarget : Component
{
    [Authored] public Shake? shakeAnim;
    [Authored] public ParticlesController? particles;

    public Transform Trans => Transform;

    public void StartShake() => shakeAnim.OrNull()?.StartShake();

    public void PlayParticles() => particles.OrNull()?.PlayParticles();
}

/// <summary>Target of flying coins.</summary>
public sealed class CoinsAnimTarget : FlyInTarget;

/// <summary>Target of flying cubes.</summary>
public sealed class CubesAnimTarget : FlyInTarget;

/// <summary>Target of flying hearts.</summary>
public sealed class HeartAnimTarget : FlyInTarget;

/// <summary>Target of flying crowns.</summary>
public sealed class CrownTarget : FlyInTarget;
