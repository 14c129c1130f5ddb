namespace Segno.Game;

/// <summary>Startles an eagle, and then the others of its group, when the line enters this volume.</summary>
[ForLevels]
public sealed class EagleTrigger : Component, IVolumeListener
{
    private EagleTriggerController? controller;

    [Authored] public EagleMovement? eagleScript;

    public void PlayEagle()
    {
        controller.OrNull()?.PlayAnimations();
        eagleScript.OrNull()?.StartAnimation();
    }

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (other.SceneObject.Get<Hero>() is not null) PlayEagle();
    }

    protected override void Start() => controller = SceneObject.FindAbove<EagleTriggerController>();
}
