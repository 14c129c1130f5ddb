namespace Segno.Game;

/// <summary>Shakes the camera at a moment of the song.</summary>
public sealed class cameraShakes : TimeAnimator
{
    [Authored] public float power;
    [Authored] public float duration;

    // Nothing of it waits for the start of the run.
    protected override void TimeTriggered(bool initTrigger)
    {
        CameraHolder.INSTANCE?.AnimateQuake(power, duration);
        base.TimeTriggered(false);
    }
}
