namespace Segno.Game;

/// <summary>A flickering lamp: its intensity falls and rises in small steps.</summary>
[ForLevels]
public sealed class LightFlickering : Component
{
    private const float Lowest = 6, Highest = 8;

    private Light? flickerLight;
    private float currentIntensity = Highest;
    private bool isRising = true;

    /// <summary>Seconds between two changes of the light's intensity.</summary>
    [Authored] public float frequency = 0.2f;

    /// <summary>Change of the intensity in each step.</summary>
    [Authored] public float smoothness = 0.2f;

    protected override void Awake() => flickerLight = SceneObject.Get<Light>();

    protected override void OnEnable() => Run(Flicker());

    private IEnumerator Flicker()
    {
        while (flickerLight != null)
        {
            currentIntensity += isRising ? smoothness : -smoothness;
            if (currentIntensity >= Highest) isRising = false;
            if (currentIntensity <= Lowest) isRising = true;
            flickerLight.Intensity = currentIntensity;
            yield return Wait.Seconds(frequency);
        }
    }
}
