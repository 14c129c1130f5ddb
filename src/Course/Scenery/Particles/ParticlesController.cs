namespace Segno.Game;

/// <summary>Starts and stops the particle systems on its object and below it together.</summary>
[ForLevels]
public class ParticlesController : Component
{
    private List<ParticleSystem> particles = [];
    private List<ParticlesRateOverDistanceHelper> particlesRateOverDistanceHelpers = [];

    /// <summary>Whether the particles start when the surrounding panel is shown, and stop when it is hidden.</summary>
    [Authored] public bool showAndHideWithParentUiAnim;

    public bool IsPlaying => particles.Exists(static system => system.IsPlaying);

    [SceneCallable]
    public void PlayParticles()
    {
        foreach (var system in particles) system.Play();
    }

    [SceneCallable]
    public void PlayParticles(float delay)
    {
        if (delay > 0) After(delay, PlayParticles);
        else PlayParticles();
    }

    [SceneCallable]
    public void PlayParticles(bool clear)
    {
        foreach (var system in particles)
        {
            if (clear) system.Clear();
            system.Play();
        }
    }

    /// <summary>Stops the emission and cancels a delayed start. Existing particles remain unless `clear` is true.</summary>
    [SceneCallable]
    public void StopParticles(bool clear)
    {
        DelayedCall.Cancel(this, PlayParticles);
        foreach (var system in particles) system.Stop(clear: clear);
    }

    [SceneCallable]
    public void ClearParticles()
    {
        foreach (var system in particles) system.Clear();
        foreach (var helper in particlesRateOverDistanceHelpers) helper.Clear();
    }

    /// <summary>Lets the particles move with their object.</summary>
    [SceneCallable] public void SetLocalSimulationSpace() => SetInWorld(false);

    /// <summary>Lets the particles stay behind in the world when their object moves.</summary>
    [SceneCallable] public void SetWorldSimulationSpace() => SetInWorld(true);

    protected override void Awake()
    {
        if (showAndHideWithParentUiAnim && SceneObject.FindAbove<UiAnimation>() is { } panel)
        {
            Listen(panel.OnShow, ShowListener);
            Listen(panel.OnHide, HideListener);
        }

        particles = SceneObject.FindAll<ParticleSystem>(includeInactive: true);
        particlesRateOverDistanceHelpers = SceneObject.FindAll<ParticlesRateOverDistanceHelper>(includeInactive: true);
    }

    private void ShowListener()
    {
        if (SceneObject.IsActiveInTree) PlayParticles();
    }

    private void HideListener()
    {
        if (SceneObject.IsActiveInTree) StopParticles(true);
    }

    private void SetInWorld(bool inWorld)
    {
        foreach (var system in particles) system.InWorld = inWorld;
    }
}
