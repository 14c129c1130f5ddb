using System.Numerics;

namespace Segno.Engine;

/// <summary>Gravity and questions to the space.</summary>
public static class Physics
{
    public static Vector3 Gravity { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The nearest hit, or null. Trigger volumes count only when asked for.</summary>
    public static RayHit? Cast(Vector3 origin, Vector3 direction, float length = float.PositiveInfinity, LayerMask? layers = null, bool hitTriggers = false) => throw new NotImplementedException();
}

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
