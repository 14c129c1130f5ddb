namespace Segno.Game;

/// <summary>Seen only while its clip is played, and that in runs alone: one that goes on from a
/// mark shows it only if its moment lies behind a given time.</summary>
public sealed class TimeAnimTrigger : ClipTimeAnimator
{
    private bool notStartPos;

    /// <summary>Level time.</summary>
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
        if (Head.OrNone() is { } head) Listen(head.OnHeroDied, StopOnHDeth);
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
        while (Head.OrNone() is { Started: false } head)
        {
            notStartPos |= head.Transform.Position.Z > 0;
            yield return Wait.NextFrame;
        }

        if (!notStartPos || TriggerTime > savepointTime) yield return PlayOnce(hidesAtEnd: true);
    }
}
