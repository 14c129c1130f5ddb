/*
 * Blends from a given or current rotation to the target by spherical interpolation, in local or
 * world space.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Rotates an object to the given rotation, in the shorter direction.</summary>
internal sealed class RotationTween(Component? owner, Transform target, Quaternion to, float seconds, bool isLocal) : Tween(owner, target, seconds)
{
    private Quaternion? given;
    private Quaternion from;

    private protected override void StartFrom(Vector4 value) => given = value.AsQuaternion();

    private protected override void ReadStart() => from = given ?? (isLocal ? target.LocalRotation : target.Rotation);

    private protected override void Write(float share, int rounds)
    {
        // The first loop ends on exactly `to`. With `rounds` above 0 the factor passes 1 and Slerp
        // turns on beyond `to`.
        var rotation = share == 1 && rounds == 0 ? to : Quaternion.Slerp(from, to, share + rounds);
        if (isLocal) target.LocalRotation = rotation;
        else target.Rotation = rotation;
    }
}
