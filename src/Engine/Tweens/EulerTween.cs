/*
 * Turns a transform by Euler angles, in world or local space. ReadStart fixes the start pose and
 * the whole way, and Write computes each pose from these two, so errors do not add up over the
 * frames.
 */
using System.Numerics;

namespace Segno.Engine;

/// <summary>Rotates an object. The rotation is given as Euler angles.</summary>
internal sealed class EulerTween(Component? owner, Transform target, Vector3 angles, float seconds, RotateMode mode, bool isLocal)
    : Tween(owner, target, seconds)
{
    private Vector3? given;
    private Vector3 from;
    private Vector3 way;
    private Quaternion fromRotation;

    private protected override void StartFrom(Vector4 value) => given = value.AsVector3();

    private protected override void ReadStart()
    {
        // Comes first, so that the rotation read below already includes a given start.
        if (given is { } start) Angles = start;
        from = given ?? Angles;
        fromRotation = mode == RotateMode.LocalAxisAdd ? target.LocalRotation : target.Rotation;
        // Fast from 350 to 10 gives a way of 20: halfway is 360, and the first loop ends at
        // exactly 10, not 370.
        way = mode switch
        {
            RotateMode.Fast => new(Maths.DeltaAngle(from.X, angles.X), Maths.DeltaAngle(from.Y, angles.Y), Maths.DeltaAngle(from.Z, angles.Z)),
            RotateMode.FastBeyond360 => angles - from,
            _ => angles,
        };
    }

    private protected override void Write(float share, int rounds)
    {
        var turned = way * (share + rounds);
        // The right factor turns first, so a turn on the right is about the object's own axes.
        if (mode == RotateMode.LocalAxisAdd) target.LocalRotation = fromRotation * Maths.FromEuler(turned);
        else if (mode == RotateMode.WorldAxisAdd) target.Rotation = Maths.FromEuler(turned) * fromRotation;
        else Angles = share == 1 && rounds == 0 ? angles : from + turned;
    }

    private Vector3 Angles
    {
        get => isLocal ? target.LocalEulerAngles : target.EulerAngles;
        set
        {
            if (isLocal) target.LocalEulerAngles = value;
            else target.EulerAngles = value;
        }
    }
}
