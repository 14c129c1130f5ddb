/*
 * Keeps the animators below this object and their progress in two arrays that share an index.
 * Awake freezes each animator at a random progress, Show runs them from the stored progress, and
 * Hide stores the progress and sets the speed to 0.
 */
namespace Segno.Game;

/// <summary>Moves many tentacles, each from a random moment of its animation. `Hide` pauses them.</summary>
[ForLevels]
public sealed class TentaclesAnim : Component
{
    private Animator[] tentacleAnimations = [];

    // The progress at which each animation starts or continues, 0 to 1.
    private float[] pausedTimes = [];

    [SceneCallable]
    public void Show()
    {
        for (var i = 0; i < tentacleAnimations.Length; i++)
        {
            // A progress of 0 counts as not stored and is replaced by a random one.
            if (pausedTimes[i] <= 0) pausedTimes[i] = Chance.Value;
            Pose(i, 1);
        }
    }

    [SceneCallable]
    public void Hide()
    {
        for (var i = 0; i < tentacleAnimations.Length; i++)
        {
            var tentacle = tentacleAnimations[i];
            // Already paused, so the stored progress stays as it is.
            if (tentacle.Speed == 0) continue;
            // Keeps only the position within the current loop: 2.3 becomes 0.3.
            pausedTimes[i] = Maths.Repeat(tentacle.NormalizedTime, 1);
            tentacle.Speed = 0;
        }
    }

    protected override void Awake()
    {
        tentacleAnimations = [.. SceneObject.FindAll<Animator>(includeInactive: true)];
        pausedTimes = Array.ConvertAll(tentacleAnimations, static _ => Chance.Value);
        for (var i = 0; i < tentacleAnimations.Length; i++) Pose(i, 0);
    }

    private void Pose(int index, float speed)
    {
        var tentacle = tentacleAnimations[index];
        tentacle.Speed = speed;
        if (tentacle.States is { } states) tentacle.Play(states.Default, pausedTimes[index]);
    }
}
