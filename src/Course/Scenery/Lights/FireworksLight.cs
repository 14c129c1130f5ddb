namespace Segno.Game;

/// <summary>Lets the main light flash in a chosen colour, and then return to the default colour and intensity.</summary>
[ForLevels]
public sealed class FireworksLight : Component
{
    private Light? mainLight;
    private Routine? effectRoutine;
    private (Color Color, float Intensity)? found;

    /// <summary>Colour of the light after a flash.</summary>
    [Authored] public Color defaultColor;
    [Authored] public float defaultIntensity;

    [Authored] public List<Color> newColor = [];

    /// <summary>Seconds in which a flash reaches its full brightness.</summary>
    [Authored] public float appearDuration = 0.3f;
    [Authored] public float fadeDuration = 2;

    /// <summary>Intensity of the light at the brightest moment of a flash.</summary>
    [Authored] public float intensity;

    [SceneCallable]
    public void PlayLightEffect(int colorID)
    {
        if (colorID >= newColor.Count) Log.Error("You dont have color with this id");
        if (colorID < 0 || colorID >= newColor.Count) return;
        effectRoutine?.Stop();
        if (mainLight == null) return;
        found ??= (mainLight.Color, mainLight.Intensity);
        effectRoutine = Run(Flash(mainLight, newColor[colorID]));
    }

    [SceneCallable]
    public void StopLightEffect()
    {
        effectRoutine?.Stop();
        effectRoutine = null;
        if (mainLight != null) (mainLight.Color, mainLight.Intensity) = (defaultColor, defaultIntensity);
    }

    protected override void Awake() => mainLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();

    // Restores the colour and the intensity that the light had before the first flash.
    protected override void OnDisable()
    {
        if (mainLight != null && found is { } usual) (mainLight.Color, mainLight.Intensity) = usual;
        found = null;
    }

    private IEnumerator Flash(Light light, Color color)
    {
        yield return Blend(light, color, intensity, appearDuration);
        yield return Blend(light, defaultColor, defaultIntensity, fadeDuration);
        effectRoutine = null;
    }

    private static IEnumerator Blend(Light light, Color color, float brightness, float seconds)
    {
        var (fromColor, fromIntensity) = (light.Color, light.Intensity);
        for (var time = 0f; time < seconds;)
        {
            time += Clock.FrameTime;
            var share = Math.Min(time / seconds, 1);
            (light.Intensity, light.Color) = (Maths.Lerp(fromIntensity, brightness, share), Color.Lerp(fromColor, color, share));
            yield return null;
        }
    }
}
