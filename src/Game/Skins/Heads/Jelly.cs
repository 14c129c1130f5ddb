/*
 * Makes a bone follow a joint that is detached from the head during a run. `Started` resets the
 * pose, records the model's rotation in the world and detaches the joint; `Clear` attaches it
 * again and restores the pose from `Awake`. In between, `Update` pulls the bone towards the joint,
 * and `DirectionChanged` cancels the turn of the model. Without a joint, `Started` and `Clear` do
 * nothing.
 */
namespace Segno.Game;

/// <summary>Lets a part of the head wobble. During a run, the part smoothly follows a body on a spring.</summary>
[ForLevels]
[IgnoredMembers("BackgroundEnter", "BackgroundExit", "LevelInitialized", "Killed")]
public sealed class Jelly : Component
{
    private const float BoneSpeed = 15;

    private SceneObject? jointParent;
    private Quaternion jointStartRotation;
    private Vector3 jointStartPosition;
    private Quaternion modelStartRotation;
    private Vector3 boneStartPosition;
    private Vector3 springStartAnchor;
    private Quaternion modelWorldRotation;
    private Body? jointBody;
    private SpringJoint? spring;
    private bool snapPending;

    /// <summary>If the bone is at least this far from its joint, in units, it returns to its start position.</summary>
    [Authored] public float errorBoneDistance = 4;
    [Authored] public Transform bone = null!;

    /// <summary>The model, which does not rotate with the line.</summary>
    [Authored] public Transform modelTrans = null!;
    [Authored] public Transform? jointTrans;

    /// <summary>
    /// `Started` removes the joint's parent and `Clear` restores it, so a missing parent marks a
    /// run.
    /// </summary>
    private bool IsFree => jointTrans != null && jointTrans.SceneObject.Parent == null;

    [SceneCallable]
    public void Started()
    {
        if (jointTrans == null) return;
        // Reset first, so that the rotation recorded next belongs to the start pose and not to an
        // earlier run.
        Clear();
        modelWorldRotation = modelTrans.Rotation;
        jointTrans.SceneObject.SetParent(null);
    }

    [SceneCallable]
    public void Clear()
    {
        if (jointTrans == null) return;
        // Attach the joint before its pose is restored, because the stored values are relative to
        // `jointParent`.
        if (IsFree) jointTrans.SceneObject.SetParent(jointParent);
        (jointTrans.LocalRotation, jointTrans.LocalPosition) = (jointStartRotation, jointStartPosition);
        modelTrans.LocalRotation = modelStartRotation;
        bone.LocalPosition = boneStartPosition;
        if (spring != null) spring.ConnectedAnchor = springStartAnchor;
        Calm();
    }

    [SceneCallable] public void DirectionChanged() => modelTrans.Rotation = modelWorldRotation;

    protected override void Awake()
    {
        (modelStartRotation, boneStartPosition) = (modelTrans.LocalRotation, bone.LocalPosition);
        if (jointTrans == null) return;
        jointParent = jointTrans.SceneObject.Parent;
        jointStartRotation = jointTrans.LocalRotation;
        jointStartPosition = jointTrans.LocalPosition;
        (jointBody, spring) = (jointTrans.SceneObject.Get<Body>(), jointTrans.SceneObject.Get<SpringJoint>());
        if (spring != null) springStartAnchor = spring.ConnectedAnchor;
    }

    protected override void Update()
    {
        if (!IsFree) return;
        // With the default limit, a gap of 3.9 units is closed gradually, while a gap of 4 only
        // requests a reset, which `PhysicsStep` carries out together with stopping the body.
        if (Vector3.Distance(bone.Position, jointTrans!.Position) >= errorBoneDistance) snapPending = true;
        else bone.Position = Maths.Lerp(bone.Position, jointTrans.Position, Clock.FrameTime * BoneSpeed);
    }

    protected override void PhysicsStep()
    {
        if (!snapPending) return;
        snapPending = false;
        if (jointBody == null) return;
        bone.LocalPosition = boneStartPosition;
        Calm();
    }

    protected override void OnDestroy()
    {
        // A detached joint is no longer below its old parent, so it would not be destroyed along
        // with it.
        if (IsFree) jointTrans!.SceneObject.Destroy();
    }

    private void Calm()
    {
        if (jointBody != null) jointBody.Velocity = jointBody.AngularVelocity = Vector3.Zero;
    }
}
