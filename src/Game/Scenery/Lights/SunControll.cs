/*
 * Start looks for the object tagged MainLight, hands its transform to the inherited rotation as
 * animTrans and notes the light's intensity. InitTween prepares a paused brightness tween, which
 * TimeTriggered plays or leaves to the level's start. Reset and destruction both kill that tween
 * and give the noted intensity back.
 */
namespace Segno.Game;

/// <summary>Turns the main light at a moment of the song, and may change how bright it is. Without a main light it turns its own object.</summary>
public sealed class SunControll : LocalRotAnimator
{
    private Light? sunLight;
    private Tween? lightTween;
    private float initialIntensity;

    /// <summary>0 leaves it as it is.</summary>
    [Authored] public float lightIntensity;
    [Authored] public float lightAnimDuration;

    public override void ResetAnimation()
    {
        StopLightTween();
        base.ResetAnimation();
    }

    protected override void Start()
    {
        if (World.FindByTag("MainLight").OrNone() is { } sun)
        {
            sunLight = sun.Get<Light>();
            if (sunLight != null) initialIntensity = sunLight.Intensity;
            animTrans = sun.Transform;
        }

        // Comes after the search, so that the base starts with animTrans already set.
        base.Start();
    }

    protected override void InitTween()
    {
        if (lightIntensity > 0 && sunLight != null)
        {
            lightTween?.Kill();
            lightTween = Tween.Intensity(this, sunLight, lightIntensity, lightAnimDuration);
            // Held until TimeTriggered; otherwise the brightness would change ahead of its moment.
            lightTween.Pause();
        }

        base.InitTween();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        if (lightTween is not null)
        {
            if (initTrigger && TriggeredTimeDelay > 0) lightTween.GoTo(TriggeredTimeDelay);
            // An initial trigger waits for OnStart; without a level the tween plays at once.
            if (initTrigger && Level != null) Listen(Level.OnStart, PlayLightTweenOnLevelStart);
            else lightTween.Play();
        }

        base.TimeTriggered(initTrigger);
    }

    protected override void OnDestroy() => StopLightTween();

    private void PlayLightTweenOnLevelStart()
    {
        Level.OrNone()?.OnStart.Remove(PlayLightTweenOnLevelStart);
        lightTween?.Play();
    }

    private void StopLightTween()
    {
        Level.OrNone()?.OnStart.Remove(PlayLightTweenOnLevelStart);
        lightTween?.Kill();
        lightTween = null;
        // Before Start has found a light this writes nothing, so an unset initialIntensity of 0
        // can't darken it.
        if (sunLight != null) sunLight.Intensity = initialIntensity;
    }
}
