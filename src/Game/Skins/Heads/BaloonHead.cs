/*
 * Drives the animator and the air particles of a balloon through methods that the scene calls.
 * `PlayRise` stores the time of the rise, and `Update` derives the particle limit from it in each
 * frame. `StopAnimations` ends with a rise too, so it also restarts this countdown.
 */
namespace Segno.Game;

/// <summary>A balloon that rises and bursts. After each rise, the flow of air becomes weaker.</summary>
public sealed class BaloonHead : Component
{
    private const string StateParameter = "state";

    private Animator? animator;
    private double lastTimeRise;

    [Authored] public ParticleSystem? airParticles;
    [Authored] public int airMaxParticles = 100;
    [Authored] public int airMinParticles = 5;

    /// <summary>Seconds in which the flow of air becomes weaker.</summary>
    [Authored] public float airTimeDuration = 1;
    [Authored] public float growDuration = 0.5f;
    [Authored] public float killDuration = 0.25f;

    [SceneCallable]
    public void StartAnimations()
    {
        if (animator != null) animator.SetInt(StateParameter, 1);
        if (airParticles != null) airParticles.MaxParticles = airMaxParticles;
    }

    [SceneCallable]
    public void StopAnimations()
    {
        if (animator != null) animator.SetInt(StateParameter, 0);
        PlayRise();
    }

    [SceneCallable]
    public void PlayRise()
    {
        lastTimeRise = Clock.Time;
        if (animator != null) animator.CrossFade("idle", growDuration);
    }

    [SceneCallable]
    public void PlayKill()
    {
        if (animator != null) animator.CrossFade("kill", killDuration);
    }

    protected override void Awake() => animator = SceneObject.Get<Animator>();

    protected override void Update()
    {
        if (airParticles == null) return;
        var left = airTimeDuration - (float)(Clock.Time - lastTimeRise);
        // With the default values, `left` is 0.75 a quarter of a second after a rise, and the
        // limit is 75. From 0.95 seconds on, the minimum of 5 applies, also when `left` is
        // negative.
        airParticles.MaxParticles = Math.Max((int)(airMaxParticles * left / airTimeDuration), airMinParticles);
    }
}
