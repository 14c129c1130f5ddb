/*
 * PlayAnimation moves the spirit to the line's head, starts both particle systems and tweens the
 * local position to zero, which is the lamp's origin. Reset undoes this, and also runs when a
 * level is reset.
 */
namespace Segno.Game;

/// <summary>A spirit that leaps from the line's head back into its lamp, which is its parent.</summary>
[ForLevels]
public sealed class LampSpirit : Component
{
    private readonly List<Tween> tweens = [];

    [Authored] public ParticleSystem spirit = null!;
    [Authored] public ParticleSystem tail = null!;

    /// <summary>Height of the leap above the lamp, in units.</summary>
    [Authored] public float height;
    [Authored] public float duration;

    [SceneCallable]
    public void PlayAnimation()
    {
        if (LevelsController.INSTANCE.CurrentLevel.OrNull()?.LiveHaracter().OrNull() is not { } line) return;
        // Tweens left from an earlier call must end first, or they would compete with the new ones
        // for the position.
        Reset();
        Transform.Position = line.GetPosition;
        spirit.Play();
        tail.Play();
        // Y has two halves: with height 3 and duration 2, it reaches 3 after one second and 0
        // after two, while X and Z take both seconds to reach 0.
        tweens.AddRange(
        [
            Tween.LocalPosition(this, Transform, new(0, height, 0), duration / 2, Axes.Y),
            Tween.LocalPosition(this, Transform, Vector3.Zero, duration / 2, Axes.Y).SetDelay(duration / 2),
            Tween.LocalPosition(this, Transform, Vector3.Zero, duration, Axes.X),
            Tween.LocalPosition(this, Transform, Vector3.Zero, duration, Axes.Z).OnComplete(ClearTweens),
        ]);
    }

    [SceneCallable]
    public void Reset()
    {
        spirit.Stop(clear: true);
        tail.Stop(clear: true);
        ClearTweens();
    }

    public void ClearTweens()
    {
        foreach (var tween in tweens) tween.Kill();
        tweens.Clear();
    }

    protected override void Start() => Listen(LevelBase.LevelResetedEvent, LevelBase_LevelResetedEvent);

    private void LevelBase_LevelResetedEvent(LevelBase level) => Reset();
}
