namespace Segno.Game;

/// <summary>Shakes the camera and flashes the main light on request, until a set time of the level.</summary>
[ForLevels]
public sealed class QuakesAndFlashes : Component
{
    private const float StepTime = 0.1f;

    private Light? mainLight;
    private LevelBase? currentLevel;
    private Routine? flash;
    private float defaultStrength;
    private bool isFlashing;

    /// <summary>The change of the light's intensity in each step of a flash.</summary>
    [Authored] public float strength = 0.1f;
    [Authored] public float duration = 0.5f;

    /// <summary>The time of the level, in seconds, from which no new shake or flash starts.</summary>
    [Authored] public float checkpointTime = 55;
    [Authored] public float quakePower = 2;
    [Authored] public float quakeDuration = 0.5f;

    private bool IsPastCheckpoint
    {
        get
        {
            if (currentLevel == null) currentLevel = LevelsController.INSTANCE.CurrentLevel;
            return currentLevel != null && currentLevel.CurrentTime >= checkpointTime;
        }
    }

    [SceneCallable]
    public void ShakeCamera()
    {
        if (!IsPastCheckpoint) CameraHolder.INSTANCE?.AnimateQuake(quakePower, quakeDuration);
    }

    [SceneCallable]
    public void FlashEffects()
    {
        if (IsPastCheckpoint) return;
        if (mainLight == null)
        {
            Log.Error("Main light is null!");
            return;
        }

        if (isFlashing) return;
        isFlashing = true;
        flash = Run(FlashRoutine(mainLight));
    }

    /// <summary>Stops the shaking.</summary>
    [SceneCallable] public void ResetEffects() => CameraHolder.INSTANCE?.AnimateQuake(0, 0);

    protected override void Awake() => mainLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();

    // Restores the main light, because all levels share it.
    protected override void OnDisable()
    {
        if (!isFlashing) return;
        isFlashing = false;
        flash?.Stop();
        if (mainLight != null) mainLight.Intensity = defaultStrength;
    }

    private IEnumerator FlashRoutine(Light light)
    {
        defaultStrength = light.Intensity;
        for (var time = 0f; time < duration * 0.5f; time += StepTime)
        {
            light.Intensity += strength;
            yield return Wait.Seconds(StepTime);
        }

        while (light.Intensity > defaultStrength)
        {
            light.Intensity -= strength;
            yield return Wait.Seconds(StepTime);
        }

        isFlashing = false;
    }
}
