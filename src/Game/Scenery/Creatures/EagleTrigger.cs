namespace Segno.Game;

/// <summary>The line that comes into this volume startles an eagle, and through it the others of its group.</summary>
[ForLevels]
public sealed class EagleTrigger : Component, IVolumeListener
{
    private EagleTriggerController? controller;

    [Authored] public EagleMovement? eagleScript;

    public void PlayEagle()
    {
        controller.OrNone()?.PlayAnimations();
        eagleScript.OrNone()?.StartAnimation();
    }

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is not null) PlayEagle();
    }

    protected override void Start() => controller = SceneObject.FindAbove<EagleTriggerController>();
}
