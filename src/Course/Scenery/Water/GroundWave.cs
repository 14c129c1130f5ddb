namespace Segno.Game;

/// <summary>Moves the objects below its own object along the z axis, one at each call of <see cref="Animate"/>.</summary>
[ForLevels]
public sealed class GroundWave : Component
{
    private const float Length = 100;

    private List<Transform> waves = [];
    private Vector3 startingPos;
    private int next;

    /// <summary>Seconds that each object needs for its movement.</summary>
    [Authored] public float duration;

    [SceneCallable]
    public void Animate()
    {
        if (waves.Count == 0) return;
        var freeWave = waves[next];
        next = (next + 1) % waves.Count;
        Tween.KillAll(freeWave);
        freeWave.LocalPosition = startingPos;
        var roll = Tween.Position(this, freeWave, new(0, 0, Transform.Position.Z + Length), duration, Axes.Z).SetEase(Ease.Linear);
        if (TimeAnimator.Lateness > 0) roll.GoTo(TimeAnimator.Lateness, play: true);
    }

    protected override void Awake()
    {
        waves = SceneObject.FindAll<Transform>();
        waves.Remove(Transform);
        if (waves.Count > 0) startingPos = waves[0].LocalPosition;
    }
}
