namespace Segno.Game;

/// <summary>Base of components that play a clip on an object for some seconds, beginning at their trigger time.</summary>
public abstract class ClipTimeAnimator : TimeAnimator
{
    /// <summary>The number of seconds for which the clip plays.</summary>
    [Authored] public float animDur;

    public Animator? anim { get; private set; }

    public List<Renderer> rnderers { get; private set; } = [];

    protected void FindParts()
    {
        anim = SceneObject.Find<Animator>();
        rnderers = SceneObject.FindAll<Renderer>();
    }

    /// <summary>Shows the first frame of the clip. With `isOn` the clip plays from there.</summary>
    protected void Rewind(bool isOn)
    {
        if (anim == null) return;
        anim.IsEnabled = true;
        anim.Rebind();
        anim.IsEnabled = isOn;
    }

    protected IEnumerator PlayOnce(bool hidesAtEnd)
    {
        Rewind(true);
        rnderers.SwitchAll(true);
        yield return Wait.Seconds(animDur);
        if (anim != null) anim.IsEnabled = false;
        if (hidesAtEnd) rnderers.SwitchAll(false);
    }
}
