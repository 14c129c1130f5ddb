namespace Segno.Game;

/// <summary>Plays a clip at its trigger time.</summary>
public sealed class AnimTimeTrigg : ClipTimeAnimator
{
    private Vector3 startingPos;

    /// <summary>Whether the object is hidden after each reset. <see cref="RendOffAtEnd"/> hides it after the clip.</summary>
    [Authored] public bool RendOffAtStrt;
    [Authored] public bool RendOffAtEnd;

    public void ResetAnim()
    {
        Routine.StopAll(this);
        if (anim != null) anim.Transform.Position = startingPos;
        Rewind(false);
        if (RendOffAtStrt) rnderers.SwitchAll(false);
    }

    /// <summary>Called when the line dies. The clip continues, but the object is not hidden at its end.</summary>
    public void StopAnim() => Routine.StopAll(this);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        ResetAnim();
    }

    protected override void Start()
    {
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroDied, StopAnim);
        base.Start();
        FindParts();
        startingPos = anim.OrNull()?.Transform.Position ?? Transform.Position;
        ResetAnim();
        Listen(OnReseted, ResetAnim);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        Run(PlayOnce(RendOffAtEnd));
    }
}
