namespace Segno.Game;

/// <summary>A paper ball that a level can throw and return to its start position.</summary>
[ForLevels]
public sealed class PaperBall : Component
{
    // `force` was chosen for physics steps of this length in seconds. `Play` adapts the force to the current length.
    private const float DefaultStep = 0.02f;

    private Body rigidBody = null!;
    private Vector3 startPosition;
    private Quaternion startRotation;

    [Authored] public Vector3 force;

    [SceneCallable]
    public void Play()
    {
        rigidBody.IsKinematic = false;
        rigidBody.AddForce(force * (DefaultStep / Clock.PhysicsStep));
    }

    [SceneCallable]
    public void Stop()
    {
        rigidBody.AngularVelocity = rigidBody.Velocity = Vector3.Zero;
        rigidBody.IsKinematic = true;
        Transform.SetPose(startPosition, startRotation);
    }

    protected override void Awake()
    {
        rigidBody = SceneObject.Get<Body>()!;
        (startPosition, startRotation) = (Transform.Position, Transform.Rotation);
        rigidBody.IsKinematic = true;
    }
}
