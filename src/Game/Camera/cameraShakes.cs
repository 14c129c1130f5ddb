namespace Segno.Game;

/// <summary>Shakes the camera at a set time of the song.</summary>
public sealed class cameraShakes : TimeAnimator
{
    [Authored] public float power;
    [Authored] public float duration;

    // The effect does not wait for the start of the run.
    protected override void TimeTriggered(bool initTrigger)
    {
        CameraHolder.INSTANCE?.AnimateQuake(power, duration);
        base.TimeTriggered(false);
    }
}
