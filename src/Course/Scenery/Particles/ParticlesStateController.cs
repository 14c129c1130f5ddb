/*
 * Compares each new game state with two lists to start or stop the inherited particle systems.
 */
namespace Segno.Game;

/// <summary>Plays its particles in certain game states.</summary>
public class ParticlesStateController : ParticlesController
{
    [Authored] public List<GameState> showOnStates = [];

    /// <summary>Game states in which existing particles disappear immediately.</summary>
    [Authored] public List<GameState> hideImmediately = [];

    protected override void Awake()
    {
        // Fills the list that PlayParticles and StopParticles loop over, so it must precede the
        // first state handled.
        base.Awake();
        foreach (var system in SceneObject.FindAll<ParticleSystem>(includeInactive: true)) system.PlaysOnAwake = false;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    /// <summary>
    /// Applies the current state at once, without waiting for the next change.
    /// </summary>
    protected override void OnEnable() => OnGameStateChanged(GameController.Instance.CurrentState, []);

    protected virtual void OnGameStateChanged(GameState state, object[] args)
    {
        if (showOnStates.Contains(state)) PlayParticles();
        else StopParticles(hideImmediately.Contains(state));
    }
}
