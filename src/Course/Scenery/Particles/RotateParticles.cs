namespace Segno.Game;

/// <summary>Plays and rotates a group of particles in certain game states.</summary>
[ForLevels]
public sealed class RotateParticles : Component
{
    private List<ParticleSystem> particleSystems = [];
    private Routine? spin;
    private bool hasParticles;
    private bool isShown;

    [Authored] public List<GameState> showOnStates = [];

    /// <summary>The object that rotates. Its particle systems and those below it are played.</summary>
    [Authored] public Transform? particlesParent;

    /// <summary>Rotation speed in degrees per sixtieth of a second.</summary>
    [Authored] public float rotateSpeed;
    [Authored] public float startDelay;

    /// <summary>Total rotation in degrees after which the particles stop. With 0 or less, they rotate until they are hidden.</summary>
    [Authored] public float angleToRotate = 360;

    [SceneCallable]
    public void ShowParticles(float delay)
    {
        if (!hasParticles || isShown || !SceneObject.IsActiveInTree) return;
        isShown = true;
        spin = Run(Spin(delay));
    }

    [SceneCallable]
    public void HideParticles(bool clear = true)
    {
        if (!hasParticles || !isShown) return;
        isShown = false;
        foreach (var system in particleSystems) system.Stop(clear: clear);
        spin?.Stop();
    }

    protected override void Start()
    {
        if (particlesParent == null) return;
        particleSystems = particlesParent.SceneObject.FindAll<ParticleSystem>();
        hasParticles = true;
        foreach (var system in particleSystems) system.Stop(clear: true);
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (showOnStates.Count == 0) return;
        if (showOnStates.Contains(state)) ShowParticles(startDelay);
        else HideParticles(true);
    }

    private IEnumerator Spin(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        foreach (var system in particleSystems) system.Play();
        if (rotateSpeed == 0) yield break;
        var spinDirection = Chance.Range(0, 2) == 0 ? -1 : 1;
        for (var rotated = 0f; isShown;)
        {
            var step = rotateSpeed * 60 * Clock.SmoothFrameTime;
            rotated += step;
            particlesParent!.Rotate(new(0, 0, step * spinDirection));
            if (angleToRotate > 0 && rotated >= angleToRotate) HideParticles(false);
            yield return Wait.EndOfFrame;
        }
    }
}
