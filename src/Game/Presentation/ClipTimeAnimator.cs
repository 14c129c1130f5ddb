namespace Segno.Game;

/// <summary>Base of what plays a clip on a piece of scenery for some seconds, from a moment of the song on.</summary>
public abstract class ClipTimeAnimator : TimeAnimator
{
    /// <summary>Seconds until the animator is switched off again.</summary>
    [Authored] public float animDur;

    public Animator? anim { get; private set; }

    /// <summary>All that is drawn of it.</summary>
    public List<Renderer> rnderers { get; private set; } = [];

    protected void FindParts()
    {
        anim = SceneObject.Find<Animator>();
        rnderers = SceneObject.FindAll<Renderer>();
    }

    /// <summary>Shows the beginning of the clip, and plays it from there if it is switched on.</summary>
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
