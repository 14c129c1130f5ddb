namespace Segno.Game;

/// <summary>A flash of lightning: the particles of its object, and a pulse of the main light.</summary>
[ForLevels]
public sealed class Lightining : Component
{
    private Tween? flashTween;
    private Light? mainLight;
    private float baseIntensity;

    /// <summary>Of the light at its brightest.</summary>
    [Authored] public float ambientIntensity;

    /// <summary>Of each half.</summary>
    [Authored] public Ease ease;

    /// <summary>Seconds of the whole flash.</summary>
    [Authored] public float duration;

    [SceneCallable]
    public void Play()
    {
        StopFlash();
        SceneObject.Get<ParticleSystem>()?.Play();
        if (mainLight == null)
        {
            mainLight = World.FindByTag("MainLight").OrNone()?.Get<Light>();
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

    // Nobody else would give the light back if the level left in the middle.
    protected override void OnDisable() => StopFlash();

    private void StopFlash()
    {
        flashTween?.Kill();
        flashTween = null;
        if (mainLight != null) mainLight.Intensity = baseIntensity;
    }
}
