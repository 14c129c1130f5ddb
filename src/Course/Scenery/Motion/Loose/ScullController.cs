/*
 * Records the arm's local pose in `Start`, with the local pose and kinematic flag of each body
 * found from it. `Play` and `Stop` share `Hang`, which gives the arm another parent and switches
 * the recorded bodies together. `Reset` moves the arm at once, but leaves its bodies to the next
 * `PhysicsStep` through `restorePending`.
 */
namespace Segno.Game;

/// <summary>Releases an arm of loose parts, freezes it, or restores its original pose.</summary>
[ForLevels]
public sealed class ScullController : Component
{
    /// <summary>
    /// Null until `Start` has run. Until then, `Play`, `Stop` and `Reset` do nothing.
    /// </summary>
    private BodyPose[]? bodies;
    private Vector3 armLocalPosition;
    private Quaternion armLocalRotation;
    private bool restorePending;

    [Authored] public Transform rArm = null!;

    [SceneCallable] public void Play() => Hang(SceneObject.Root, isKinematic: false);

    [SceneCallable] public void Stop() => Hang(SceneObject, isKinematic: true);

    /// <summary>Restores the original pose of the arm. The parts of the arm follow in the next physics step.</summary>
    [SceneCallable]
    public void Reset()
    {
        if (bodies is null) return;
        rArm.SceneObject.SetParent(SceneObject);
        // Local values are relative to the parent, so the arm must be under this object again
        // first.
        rArm.LocalPosition = armLocalPosition;
        rArm.LocalRotation = armLocalRotation;
        restorePending = true;
    }

    protected override void Start()
    {
        (armLocalPosition, armLocalRotation) = (rArm.LocalPosition, rArm.LocalRotation);
        bodies = [.. rArm.SceneObject.FindAll<Body>()
            .Select(static body => new BodyPose(body, body.Transform.LocalPosition, body.Transform.LocalRotation, body.IsKinematic))];
    }

    protected override void PhysicsStep()
    {
        if (!restorePending || bodies is null) return;
        restorePending = false;
        foreach (var pose in bodies) pose.Restore();
    }

    private void Hang(SceneObject parent, bool isKinematic)
    {
        if (bodies is null) return;
        rArm.SceneObject.SetParent(parent);
        foreach (var pose in bodies) pose.body.IsKinematic = isKinematic;
    }

    private readonly record struct BodyPose(Body body, Vector3 localPosition, Quaternion localRotation, bool wasKinematic)
    {
        public void Restore()
        {
            body.IsKinematic = true;
            (body.Transform.LocalPosition, body.Transform.LocalRotation) = (localPosition, localRotation);
            body.Velocity = body.AngularVelocity = Vector3.Zero;
            // Comes last, so that a body that was loose at `Start` is released only in its old
            // pose and without velocity.
            body.IsKinematic = wasKinematic;
        }
    }
}
