/*
 * Adds an intensity tween to the rotation of LocalRotAnimator. Start hands the main light's
 * transform to the base class as animTrans, InitTween prepares a paused tween, and TimeTriggered
 * plays it or defers it to the level's start. ResetAnimation and OnDestroy stop it and restore the
 * intensity read in Start.
 */
namespace Segno.Game;

/// <summary>
/// Rotates the main light at its trigger time in the song, and can change its intensity. Without a main light it rotates its own object.
/// </summary>
public sealed class SunControll : LocalRotAnimator
{
    private Light? sunLight;
    private Tween? lightTween;
    private float initialIntensity;

    /// <summary>New intensity of the light; 0 keeps the current one.</summary>
    [Authored] public float lightIntensity;
    [Authored] public float lightAnimDuration;

    public override void ResetAnimation()
    {
        StopLightTween();
        base.ResetAnimation();
    }

    protected override void Start()
    {
        if (World.FindByTag("MainLight").OrNull() is { } sun)
        {
            sunLight = sun.Get<Light>();
            if (sunLight != null) initialIntensity = sunLight.Intensity;
            animTrans = sun.Transform;
        }

        base.Start();
    }

    protected override void InitTween()
    {
        if (lightIntensity > 0 && sunLight != null)
        {
            lightTween?.Kill();
            lightTween = Tween.Intensity(this, sunLight, lightIntensity, lightAnimDuration);
            lightTween.Pause();
        }

        base.InitTween();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        if (lightTween is not null)
        {
            if (initTrigger && TriggeredTimeDelay > 0) lightTween.GoTo(TriggeredTimeDelay);
            // An initial trigger with a level only positions the tween and leaves it paused until
            // OnStart; without a level it plays at once.
            if (initTrigger && Level != null) Listen(Level.OnStart, PlayLightTweenOnLevelStart);
            else lightTween.Play();
        }

        base.TimeTriggered(initTrigger);
    }

    protected override void OnDestroy() => StopLightTween();

    private void PlayLightTweenOnLevelStart()
    {
        // Unsubscribes itself, so that a later start of the level does not play the tween again.
        Level.OrNull()?.OnStart.Remove(PlayLightTweenOnLevelStart);
        lightTween?.Play();
    }

    private void StopLightTween()
    {
        // Removes the handler too, because a reset can come while the tween still waits for the
        // start.
        Level.OrNull()?.OnStart.Remove(PlayLightTweenOnLevelStart);
        lightTween?.Kill();
        lightTween = null;
        if (sunLight != null) sunLight.Intensity = initialIntensity;
    }
}
