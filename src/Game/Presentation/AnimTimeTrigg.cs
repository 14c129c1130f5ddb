namespace Segno.Game;

/// <summary>Plays its clip also before a run that begins behind its moment, and stands at its first place until then.</summary>
public sealed class AnimTimeTrigg : ClipTimeAnimator
{
    private Vector3 startingPos;

    /// <summary>Hidden after each reset, and when the clip has been played.</summary>
    [Authored] public bool RendOffAtStrt;
    [Authored] public bool RendOffAtEnd;

    public void ResetAnim()
    {
        Routine.StopAll(this);
        if (anim != null) anim.Transform.Position = startingPos;
        Rewind(false);
        if (RendOffAtStrt) rnderers.SwitchAll(false);
    }

    /// <summary>A player who fell sees the clip go on.</summary>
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
        startingPos = anim.OrNone()?.Transform.Position ?? Transform.Position;
        ResetAnim();
        Listen(OnReseted, ResetAnim);
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        Run(PlayOnce(RendOffAtEnd));
    }
}
