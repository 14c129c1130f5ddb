/*
 * Exposes the particle system's start colour to the base class through `Present`; without a
 * particle system, writes do nothing.
 */
namespace Segno.Game;

/// <summary>Changes the colour of new particles on its object.</summary>
public sealed class ParticlesColorChanger : ColorChangeAnimator
{
    private ParticleSystem? particles;

    public Color StartColor { get => Present; set => Present = value; }

    protected override Color Present
    {
        get => particles == null ? default : particles.StartColor;
        set
        {
            // Sets both colours, so no earlier `StartColorTo` remains.
            if (particles != null) (particles.StartColor, particles.StartColorTo) = (value, value);
        }
    }

    protected override void Awake()
    {
        // Must precede `base.Awake()`, in case that uses `Present`.
        particles = SceneObject.Get<ParticleSystem>();
        base.Awake();
    }
}
