using System.Numerics;

namespace Segno.Engine;

/// <summary>A ball-shaped collider. On an object with different scales along its axes, the largest absolute scale applies to the radius.</summary>
public sealed class SphereCollider : Collider
{
    [Authored]
    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = 0.5f;

    internal override Shape MakeShape()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        return Shape.Ball(Transform.ToWorld(Center), Radius * Math.Max(Math.Max(scale.X, scale.Y), scale.Z));
    }
}
