namespace Segno.Game;

/// <summary>Shakes the camera at the trigger time.</summary>
public sealed class cameraShakes : TimeAnimator
{
    [Authored] public float power;
    [Authored] public float duration;

    // Passes `false` to the base class, so that listeners of the trigger act immediately, even while the level is being prepared.
    protected override void TimeTriggered(bool initTrigger)
    {
        CameraHolder.INSTANCE?.AnimateQuake(power, duration);
        base.TimeTriggered(false);
    }
}
