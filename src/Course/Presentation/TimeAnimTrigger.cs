namespace Segno.Game;

/// <summary>Shows its object while its clip plays. Before a run, the clip waits until the run starts.</summary>
public sealed class TimeAnimTrigger : ClipTimeAnimator
{
    private bool notStartPos;

    /// <summary>
    /// A level time in seconds. In runs that start from a checkpoint after the trigger time, the clip plays only if the trigger time is later than
    /// this time.
    /// </summary>
    [Authored] public float savepointTime;

    private static Hero? Head => GameCharacter.Instance?.HeroObject;

    public void RebindOnStart()
    {
        Rewind(false);
        rnderers.SwitchAll(false);
    }

    public void StopOnHDeth() => Routine.StopAll(this);

    protected override void Start()
    {
        Listen(OnReseted, RebindOnStart);
        if (Head.OrNull() is { } head) Listen(head.OnHeroDied, StopOnHDeth);
        base.Start();
        FindParts();
        if (anim != null) anim.IsEnabled = false;
        rnderers.SwitchAll(false);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        notStartPos = false;
        Run(Play());
    }

    private IEnumerator Play()
    {
        while (Head.OrNull() is { Started: false } head)
        {
            notStartPos |= head.Transform.Position.Z > 0;
            yield return Wait.NextFrame;
        }

        if (!notStartPos || TriggerTime > savepointTime) yield return PlayOnce(hidesAtEnd: true);
    }
}
