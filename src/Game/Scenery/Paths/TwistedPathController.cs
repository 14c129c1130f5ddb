namespace Segno.Game;

/// <summary>Twists the pieces of a path, which <see cref="LocalRotAnimator"/>s turn back into the pose in which they were arranged.</summary>
[ForLevels]
public sealed class TwistedPathController : Component
{
    private List<LocalRotAnimator> rotators = [];

    /// <summary>The present pose is the one to which all pieces turn.</summary>
    [SceneCallable]
    public void SetEndState()
    {
        foreach (var rotator in rotators) rotator.End = rotator.Transform.LocalEulerAngles;
    }

    /// <summary>Each piece leans to the other side than at its end.</summary>
    [SceneCallable]
    public void SetStartState()
    {
        foreach (var rotator in rotators) rotator.Transform.LocalEulerAngles = new(-rotator.End.X, rotator.Transform.LocalEulerAngles.Y, -rotator.End.Z);
    }

    protected override void Start() => rotators = SceneObject.FindAll<LocalRotAnimator>();
}

/// <summary>Puts one thing as another is put within its parent.</summary>
public static class TransformCopyUtil
{
    public static void CopyLocal(Transform target, Transform source)
    {
        target.LocalPosition = source.LocalPosition;
        target.LocalRotation = source.LocalRotation;
        target.LocalScale = source.LocalScale;
    }
}

/// <summary>Scenes know it; it does nothing.</summary>
[ForLevels]
public sealed class ShittyFix : Component;
