namespace Segno.Game;

/// <summary>A cubic Bézier curve between two points. The handles are relative to their points.</summary>
public sealed class Bezier(Vector3 p1, Vector3 h1, Vector3 h2, Vector3 p2)
{
    private const float Tolerance = 1e-5f;

    public Vector3 p1 = p1, h1 = h1, h2 = h2, p2 = p2;

    // The points and handles for which the stored coefficients are valid.
    private Vector3 b0, b1, b2, b3;
    private Vector3 cubic, square, linear;

    /// <summary>
    /// Returns the point at the curve parameter `t`, from 0 at the start to 1 at the end. Outside this range, the curve is extended.
    /// </summary>
    public Vector3 PointAt(float t)
    {
        RefreshCoefficients();
        var squared = t * t;
        return p1 + (squared * t * cubic + squared * square + linear * t);
    }

    private void RefreshCoefficients()
    {
        if (IsSame(p1, b0) && IsSame(h1, b1) && IsSame(h2, b2) && IsSame(p2, b3)) return;
        ComputeCoefficients();
        b0 = p1;
        b1 = h1;
        b2 = h2;
        b3 = p2;
    }

    private void ComputeCoefficients()
    {
        linear = 3 * (p1 + h1 - p1);
        square = 3 * (p2 + h2 - (p1 + h1)) - linear;
        cubic = p2 - p1 - linear - square;
    }

    private static bool IsSame(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < Tolerance * Tolerance;
}
