/*
 * Holds the authored pace and particles of a level's perfect mode, next to a current pace that
 * starts at 1.
 */
namespace Segno.Game;

/// <summary>Switches the faster, perfect mode of a level.</summary>
public sealed class TimeLevelController : Component
{
    /// <summary>
    /// Static, so subscriptions do not end with one scene's controller.
    /// </summary>
    public static Signal<bool> OnPerfectModeChanged = new();

    [Authored] public float perfectTimeScale = 1;
    [Authored] public ParticleSystem[] perfectParticles = [];

    public static TimeLevelController? Instance => SceneSingleton<TimeLevelController>.Instance;

    public float TimeScale { get; set; } = 1;

    [SceneCallable] public bool TogglePerfectMode { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
}
