namespace Segno.Game;

/// <summary>Saves the transform of an object and restores it.</summary>
public static class TransformUtils
{
    public static TransformCopy Copy(Transform t) =>
        new(t.LocalPosition, t.Position, t.Rotation, t.LocalScale, t.WorldScale, t.SceneObject.Parent.OrNull()?.Transform);

    /// <summary>Restores the parent, the position and rotation in the world, and the scale.</summary>
    public static void CopyTo(TransformCopy origin, Transform destination)
    {
        destination.SceneObject.SetParent(origin.parent.OrNull()?.SceneObject);
        destination.SetPose(origin.pos, origin.rotation);
        destination.LocalScale = origin.localScale;
    }

    public readonly record struct TransformCopy(Vector3 localPos, Vector3 pos, Quaternion rotation, Vector3 localScale, Vector3 lossyScale, Transform? parent);
}
