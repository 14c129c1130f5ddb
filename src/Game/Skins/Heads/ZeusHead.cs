namespace Segno.Game;

/// <summary>Answers turns only while a run goes on.</summary>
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
