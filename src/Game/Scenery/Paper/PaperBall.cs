namespace Segno.Game;

/// <summary>A ball of paper that is thrown, and put back.</summary>
[ForLevels]
public sealed class PaperBall : Component
{
    // The step for which forces are given; the push is the same at every other.
    private const float UsualStep = 0.02f;

    private Body rigidBody = null!;
    private Vector3 startPosition;
    private Quaternion startRotation;

    [Authored] public Vector3 force;

    [SceneCallable]
    public void Play()
    {
        rigidBody.IsKinematic = false;
        rigidBody.AddForce(force * (UsualStep / Clock.PhysicsStep));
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
