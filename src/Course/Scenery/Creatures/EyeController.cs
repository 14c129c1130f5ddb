/*
 * Moves a body by a fixed distance in each physics step, using the target, body and start position
 * stored in `Awake`. `Play` and `Stop` only switch the component on and off, and without a body
 * nothing moves.
 */
namespace Segno.Game;

/// <summary>Slides over the ground towards the line's head. `Stop` moves the object back to its start.</summary>
[ForLevels]
public sealed class EyeController : Component
{
    private Transform? target;
    private Body? rigidBody;
    private Vector3 startPosition;

    [Authored] public float moveSpeed = 1;

    [SceneCallable] public void Play() => IsEnabled = true;

    [SceneCallable]
    public void Stop()
    {
        IsEnabled = false;
        MoveTo(startPosition);
    }

    protected override void Awake()
    {
        target = GameCharacter.Instance?.HeroObject.Transform;
        rigidBody = SceneObject.Get<Body>();
        startPosition = Transform.Position;
    }

    protected override void PhysicsStep()
    {
        if (target == null) return;
        var way = (target.Position - Transform.Position) with { Y = 0 };
        // A zero vector has no direction, and normalizing it would give NaN. A way of (3, 0, 4)
        // becomes (0.6, 0, 0.8).
        if (way != Vector3.Zero) MoveTo(Transform.Position + Vector3.Normalize(way) * (Clock.PhysicsStep * moveSpeed));
    }

    private void MoveTo(Vector3 place)
    {
        if (rigidBody != null) rigidBody.Move(place - Transform.Position);
    }
}
