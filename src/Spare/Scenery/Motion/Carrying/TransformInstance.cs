namespace Segno.Game;

/// <summary>Stores the name, parent, position, scale and rotation of an object, to apply them to another object.</summary>
public sealed record TransformInstance(string Name, SceneObject? Parent, Vector3 LocalPosition, Vector3 Scale, Vector3 Rotation)
{
    public static TransformInstance FromTransform(Transform transform) =>
        new(transform.SceneObject.Name, transform.SceneObject.Parent, transform.LocalPosition, transform.LocalScale, transform.LocalEulerAngles);

    public void SaveTo(SceneObject target)
    {
        target.Name = Name;
        target.SetParent(Parent);
        target.Transform.LocalPosition = LocalPosition;
        target.Transform.LocalScale = Scale;
        target.Transform.LocalEulerAngles = Rotation;
    }

    public void SaveTo(Transform target) => SaveTo(target.SceneObject);
}
