namespace Segno.Game;

/// <summary>Switches the "perfect mode" of a level on and off. The level can have another speed in this mode.</summary>
[ForLevels]
public sealed class TimeLevelController : Component
{
    public static Signal<bool> OnPerfectModeChanged = new();

    private bool perfectMode;

    [Authored] public float perfectTimeScale = 1;
    [Authored] public ParticleSystem[] perfectParticles = [];

    public static TimeLevelController? Instance => SceneSingleton<TimeLevelController>.Instance;

    /// <summary>The factor by which the level's speed is multiplied.</summary>
    public float TimeScale { get; set; } = 1;

    [SceneCallable]
    public bool TogglePerfectMode
    {
        get => perfectMode;
        set
        {
            if (value == perfectMode) return;
            perfectMode = value;
            TimeScale = value ? perfectTimeScale : 1;
            foreach (var particles in perfectParticles)
            {
                if (value) particles.Play();
                else particles.Stop();
            }

            OnPerfectModeChanged.Raise(value);
        }
    }
}
