namespace Segno.Game;

/// <summary>A flash of lightning: particles on its object, and a pulse of the main light.</summary>
[ForLevels]
public sealed class Lightining : Component
{
    private Tween? flashTween;
    private Light? mainLight;
    private float baseIntensity;

    /// <summary>Intensity of the light at its brightest moment.</summary>
    [Authored] public float ambientIntensity;

    /// <summary>Easing of the rise and of the fall.</summary>
    [Authored] public Ease ease;

    /// <summary>Duration of the whole flash in seconds.</summary>
    [Authored] public float duration;

    [SceneCallable]
    public void Play()
    {
        StopFlash();
        SceneObject.Get<ParticleSystem>()?.Play();
        if (mainLight == null)
        {
            mainLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();
            if (mainLight == null) return;
            baseIntensity = mainLight.Intensity;
        }

        flashTween = Tween.Intensity(this, mainLight, ambientIntensity, duration * 0.5f).SetEase(ease).SetLoops(2, LoopKind.Yoyo).OnComplete(StopFlash);
    }

    [SceneCallable]
    public void Reset()
    {
        StopFlash();
        if (SceneObject.Get<ParticleSystem>() is not { } sparks) return;
        sparks.Stop();
        sparks.Clear();
    }

    // Restore the light, because the object may be disabled during a flash.
    protected override void OnDisable() => StopFlash();

    private void StopFlash()
    {
        flashTween?.Kill();
        flashTween = null;
        if (mainLight != null) mainLight.Intensity = baseIntensity;
    }
}
