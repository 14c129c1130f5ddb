namespace Segno.Game;

/// <summary>Sets the start and end rotations of the pieces of a path that rotate with a <see cref="LocalRotAnimator"/>.</summary>
[ForLevels]
public sealed class TwistedPathController : Component
{
    private List<LocalRotAnimator> rotators = [];

    /// <summary>Stores the current rotation of each piece as its end rotation.</summary>
    [SceneCallable]
    public void SetEndState()
    {
        foreach (var rotator in rotators) rotator.End = rotator.Transform.LocalEulerAngles;
    }

    /// <summary>Tilts each piece to the side opposite to its end rotation.</summary>
    [SceneCallable]
    public void SetStartState()
    {
        foreach (var rotator in rotators) rotator.Transform.LocalEulerAngles = new(-rotator.End.X, rotator.Transform.LocalEulerAngles.Y, -rotator.End.Z);
    }

    protected override void Start() => rotators = SceneObject.FindAll<LocalRotAnimator>();
}

/// <summary>Copies the local position, rotation and scale of one object to another.</summary>
public static class TransformCopyUtil
{
    public static void CopyLocal(Transform target, Transform source)
    {
        target.LocalPosition = source.LocalPosition;
        target.LocalRotation = source.LocalRotation;
        target.LocalScale = source.LocalScale;
    }
}

/// <summary>Does nothing. Level files can still name this component.</summary>
[ForLevels]
public sealed class ShittyFix : Component;
