namespace Segno.Game;

/// <summary>Lets particles burst out at its place at a moment of the song.</summary>
public sealed class ParticlesEmitAnimator : AnimatorBase
{
    /// <summary>May serve many places one after another.</summary>
    [Authored] public ParticleSystem particles = null!;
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
        particles.Transform.Position = Transform.Position;
        particles.Emit(emitCount);
        base.TimeTriggered(initTrigger);
    }

    private void Silence()
    {
        if (particles.IsPlaying) particles.Stop(withChildren, clear: true);
    }
}
