namespace Segno.Game;

/// <summary>Remembers where something stands, and puts it back.</summary>
public static class TransformUtils
{
    public static TransformCopy Copy(Transform t) =>
        new(t.LocalPosition, t.Position, t.Rotation, t.LocalScale, t.WorldScale, t.SceneObject.Parent.OrNone()?.Transform);

    /// <summary>Below its former parent, at its former place in the world.</summary>
    public static void CopyTo(TransformCopy origin, Transform destination)
    {
        destination.SceneObject.SetParent(origin.parent.OrNone()?.SceneObject);
        destination.SetPose(origin.pos, origin.rotation);
        destination.LocalScale = origin.localScale;
    }

    public readonly record struct TransformCopy(Vector3 localPos, Vector3 pos, Quaternion rotation, Vector3 localScale, Vector3 lossyScale, Transform? parent);
}
