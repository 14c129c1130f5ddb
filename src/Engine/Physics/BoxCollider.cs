using System.Numerics;

namespace Segno.Engine;

/// <summary>A box in the object's own space.</summary>
public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = Vector3.One;

    internal override Shape MakeShape() => Shape.Box(Transform, Center, Size);
}
