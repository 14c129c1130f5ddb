/*
 * Lends the inherited colour animation the start colour of a particle system, by way of Present.
 */
namespace Segno.Game;

/// <summary>Gives the coming particles of its object another colour.</summary>
public sealed class ParticlesColorChanger : ColorChangeAnimator
{
    private ParticleSystem? particles;

    public Color StartColor { get => Present; set => Present = value; }

    protected override Color Present
    {
        get => particles == null ? default : particles.StartColor;
        set
        {
            if (particles != null) particles.StartColor = value;
        }
    }

    protected override void Awake()
    {
        // Set before base.Awake, because while it is null Present reads as default and drops
        // writes.
        particles = SceneObject.Get<ParticleSystem>();
        base.Awake();
    }
}
