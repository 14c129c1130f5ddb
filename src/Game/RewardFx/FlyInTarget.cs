namespace Segno.Game;

/// <summary>The target of flying rewards: it swells and sparkles at each arrival.</summary>
public abstract class FlyInTarget : Component
{
    [Authored] public Shake? shakeAnim;
    [Authored] public ParticlesController? particles;

    public Transform Trans => Transform;

    public void StartShake() => shakeAnim.OrNone()?.StartShake();

    public void PlayParticles() => particles.OrNone()?.PlayParticles();
}

/// <summary>Where coins arrive.</summary>
public sealed class CoinsAnimTarget : FlyInTarget;

/// <summary>Where cubes arrive.</summary>
public sealed class CubesAnimTarget : FlyInTarget;

/// <summary>Where hearts arrive.</summary>
public sealed class HeartAnimTarget : FlyInTarget;

/// <summary>Where crowns arrive.</summary>
public sealed class CrownTarget : FlyInTarget;
