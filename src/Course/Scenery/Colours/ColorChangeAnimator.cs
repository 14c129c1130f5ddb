namespace Segno.Game;

/// <summary>Base of components that change a colour at a set time in the song. If the time is 0 or less, the new colour applies from the start.</summary>
public abstract class ColorChangeAnimator : TimeAnimator
{
    private Tween? tween;

    [Authored] public float colorChangeDuration = 1;
    [Authored] public Color ColorToChange;

    protected abstract Color Present { get; set; }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        OnEnable();
    }

    [SceneCallable] public void StopTweens() => tween?.Kill();

    public void ChangeColor(Color color)
    {
        StopTweens();
        tween = Tween.Value(this, () => Present, value => Present = value, color, colorChangeDuration);
    }

    protected override void OnEnable()
    {
        if (TriggerTime <= 0) Present = ColorToChange;
        base.OnEnable();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        ChangeColor(ColorToChange);
    }
}
