namespace Segno.Game;

/// <summary>Changes the intensity of the light on its object in small steps.</summary>
[ForLevels]
public sealed class LightAnimator : Component
{
    private const float Step = 0.1f;

    private Routine? fadeRoutine;
    private Light? animatedLight;
    private float initialIntensity;

    /// <summary>Duration of each step of a fade, in seconds. A step lasts at least one frame.</summary>
    [Authored] public float lightFadeSpeed = 0.01f;

    [SceneCallable]
    public void AnimateLight(float value)
    {
        fadeRoutine?.Stop();
        if (animatedLight != null) fadeRoutine = Run(Fade(animatedLight, value));
    }

    [SceneCallable]
    public void ResetLight()
    {
        fadeRoutine?.Stop();
        if (animatedLight != null) animatedLight.Intensity = initialIntensity;
    }

    /// <summary>Stops the fade and keeps the current brightness.</summary>
    [SceneCallable] public void AnimateFlicker() => fadeRoutine?.Stop();

    protected override void Start()
    {
        animatedLight = SceneObject.Get<Light>();
        if (animatedLight != null) initialIntensity = animatedLight.Intensity;
    }

    private IEnumerator Fade(Light light, float value)
    {
        var current = light.Intensity;
        while (current > value)
        {
            light.Intensity = current -= Step;
            yield return Wait.Seconds(lightFadeSpeed);
        }

        while (current < value)
        {
            light.Intensity = current += Step;
            yield return Wait.Seconds(lightFadeSpeed);
        }

        light.Intensity = value;
    }
}
