namespace Segno.Game;

/// <summary>Emits a burst of particles at its position, at its trigger time in the song.</summary>
public sealed class ParticlesEmitAnimator : AnimatorBase
{
    /// <summary>The particle system. Several animators at different positions can share it.</summary>
    [Authored] public ParticleSystem? particles;
    [Authored] public int emitCount = 1;
    [Authored] public bool withChildren;

    public override void ResetAnimation()
    {
        Silence();
        base.ResetAnimation();
    }

    protected override void InitTween() => Silence();

    protected override void TimeTriggered(bool initTrigger)
    {
        if (particles != null)
        {
            particles.Transform.Position = Transform.Position;
            particles.Emit(emitCount);
        }

        base.TimeTriggered(initTrigger);
    }

    private void Silence()
    {
        if (particles.OrNull() is { IsPlaying: true } playing) playing.Stop(withChildren, clear: true);
    }
}
