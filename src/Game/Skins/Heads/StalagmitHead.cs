/*
 * Emits a small burst of crystals at each turn, but only between the start of a run and its stop
 * or death, which a flag tracks; every override also passes its call on to the base head.
 */
namespace Segno.Game;

/// <summary>A head that leaves some crystals behind at each turn of a run.</summary>
public sealed class StalagmitHead : CustomizedHead
{
    private const int CrystalsPerTurn = 3;

    private bool isStarted;

    [Authored] public float startSize = 1;
    [Authored] public ParticleSystem? ps;

    public override void HeroStarted()
    {
        isStarted = true;
        base.HeroStarted();
    }

    public override void HeroStopped(bool clear)
    {
        isStarted = false;
        base.HeroStopped(clear);
    }

    public override void Died()
    {
        isStarted = false;
        base.Died();
    }

    public override void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        if (isStarted && ps != null) ps.Emit(CrystalsPerTurn, size: startSize);
        base.ChangedDirection(dir);
    }

    public override void Clear()
    {
        // Stopping and dying only lower the flag, so crystals already emitted are removed here.
        if (ps != null) ps.Clear();
        base.Clear();
    }
}
