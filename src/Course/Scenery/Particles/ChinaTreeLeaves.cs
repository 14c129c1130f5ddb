/*
 * Each time the object is enabled, a routine empties the particle system, lets it play for one
 * frame and pauses it.
 */
namespace Segno.Game;

/// <summary>Leaves that hang still: their particles stop after one frame.</summary>
[ForLevels]
public sealed class ChinaTreeLeaves : Component
{
    private ParticleSystem? mParticle;
    private Routine? steps;

    protected override void Awake() => mParticle = SceneObject.Get<ParticleSystem>();

    protected override void OnEnable()
    {
        steps?.Stop();
        steps = Run(Freeze());
    }

    private IEnumerator Freeze()
    {
        if (mParticle == null) yield break;
        mParticle.Stop(clear: true);
        yield return Wait.EndOfFrame;
        mParticle.Play();
        yield return Wait.EndOfFrame;
        // Pausing keeps the emitted leaves visible, whereas a stop that clears would remove them.
        mParticle.Pause();
    }
}
