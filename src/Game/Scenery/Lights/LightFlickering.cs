namespace Segno.Game;

/// <summary>A flickering lamp: its light falls and rises in steps.</summary>
[ForLevels]
public sealed class LightFlickering : Component
{
    private const float Lowest = 6, Highest = 8;

    private Light? flickerLight;
    private float currentIntensity = Highest;
    private bool isRising = true;

    /// <summary>Seconds for each step.</summary>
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
