using System.Numerics;

namespace Segno.Engine;

/// <summary>A box-shaped collider. `Center` and `Size` are in the object's own space.</summary>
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

    /// <summary>Makes the collider a trigger with this centre and size: an area that stops nothing, but reports contacts.</summary>
    public void SetTrigger(Vector3 center, Vector3 size)
    {
        Center = center;
        Size = size;
        IsTrigger = true;
    }

    internal override Shape MakeShape() => Shape.Box(Transform, Center, Size);
}
