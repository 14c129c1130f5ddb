namespace Segno.Game;

/// <summary>A restless lamp: its light falls and rises again in steps, for as long as it is on.</summary>
[ForLevels]
public sealed class LightFlickering : Component
{
    private const float Lowest = 6, Highest = 8;

    private Light? flickerLight;
    private float currentIntensity = Highest;
    private bool isRising = true;

    /// <summary>Seconds of a step.</summary>
    [Authored] public float frequency = 0.2f;

    /// <summary>By which the light changes with a step.</summary>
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
