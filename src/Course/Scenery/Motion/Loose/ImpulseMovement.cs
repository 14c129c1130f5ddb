namespace Segno.Game;

/// <summary>Moves its object towards a target, in each update by a share of the remaining distance. The target can move.</summary>
[ForLevels]
public sealed class ImpulseMovement : Component
{
    // The initial position; null until `Start` has run.
    private Vector3? startPosition;
    private bool moving;

    [Authored] public Transform? targetPos;

    /// <summary>The share of the remaining distance that the object covers in each update.</summary>
    [Authored] public float speed = 1;

    [SceneCallable] public void StartMovement() => moving = true;

    [SceneCallable]
    public void Reset()
    {
        moving = false;
        if (startPosition is { } position) Transform.Position = position;
    }

    protected override void Start() => startPosition = Transform.Position;

    protected override void Update()
    {
        if (moving && targetPos != null) Transform.Position = Vector3.Lerp(Transform.Position, targetPos.Position, Math.Clamp(speed, 0, 1));
    }
}
