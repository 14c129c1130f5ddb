using System.Numerics;

namespace Segno.Engine;

/// <summary>A camera's position, rotation and projection.</summary>
internal readonly record struct ViewPoint(Vector3 Eye, Quaternion Turn, Matrix4x4 Projection)
{
    private const float MinTurnShared = 0.97f;

    public Matrix4x4 View
    {
        get
        {
            var back = Quaternion.Conjugate(Turn);
            var view = Matrix4x4.CreateFromQuaternion(back);
            view.Translation = -Vector3.Transform(Eye, back);
            return view;
        }
    }

    /// <summary>Returns whether a camera may have moved smoothly between the two views within one frame. If not, it has jumped.</summary>
    public bool IsNear(in ViewPoint other) =>
        InBetween.IsNear(Eye, other.Eye) && MathF.Abs(Quaternion.Dot(Turn, other.Turn)) > MinTurnShared;

    public static ViewPoint Lerp(in ViewPoint from, in ViewPoint to, float share) =>
        new(Vector3.Lerp(from.Eye, to.Eye, share), Quaternion.Lerp(from.Turn, to.Turn, share), from.Projection + (to.Projection - from.Projection) * share);
}
