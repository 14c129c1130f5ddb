/*
 * A flag, raised when a run starts and lowered when it stops or the head dies, decides whether a
 * turn reaches the base class; the other calls pass through regardless.
 */
namespace Segno.Game;

/// <summary>A head that reacts to turns only during a run.</summary>
public sealed class ZeusHead : CustomizedHead
{
    private bool isRunning;

    public override void HeroStarted()
    {
        isRunning = true;
        base.HeroStarted();
    }

    public override void HeroStopped(bool clear)
    {
        isRunning = false;
        base.HeroStopped(clear);
    }

    public override void ChangedDirection(GameCharacter.DIRECTION dir)
    {
        if (isRunning) base.ChangedDirection(dir);
    }

    public override void Died()
    {
        isRunning = false;
        base.Died();
    }
}
