namespace Segno.Game;

/// <summary>The target of flying rewards. At each arrival, it can shake and sparkle.</summary>
public abstract class FlyInTarget : Component
{
    [Authored] public Shake? shakeAnim;
    [Authored] public ParticlesController? particles;

    public Transform Trans => Transform;

    public void StartShake() => shakeAnim.OrNull()?.StartShake();

    public void PlayParticles() => particles.OrNull()?.PlayParticles();
}

public sealed class CoinsAnimTarget : FlyInTarget;

public sealed class CubesAnimTarget : FlyInTarget;

public sealed class HeartAnimTarget : FlyInTarget;

public sealed class CrownTarget : FlyInTarget;
