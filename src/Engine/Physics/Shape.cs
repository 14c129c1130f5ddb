using System.Numerics;

namespace Segno.Engine;

/// <summary>A shape in world space for collision detection: a box, a ball or a triangle.</summary>
internal readonly struct Shape
{
    /// <summary>The largest number of axes that <see cref="Axes"/> returns for a box and another shape.</summary>
    public const int MaxAxes = 16;

    /// <summary>The largest number of corners of a face.</summary>
    public const int FaceCorners = 4;

    private const float Nothing = 1e-6f;

    private readonly Kind kind;

    // `a`, `b` and `c` are the unit axes of a box, or the corners of a triangle relative to its centre.
    private readonly Vector3 a;
    private readonly Vector3 b;
    private readonly Vector3 c;
    private readonly Vector3 half;

    private Shape(Kind kind, Vector3 center, Vector3 a, Vector3 b, Vector3 c, Vector3 half)
    {
        this.kind = kind;
        Center = center;
        this.half = half;
        this.a = a;
        this.b = b;
        this.c = c;
    }

    private enum Kind : byte { Box, Ball, Triangle }

    public Vector3 Center { get; private init; }
    public bool IsBall => kind == Kind.Ball;
    public bool IsTriangle => kind == Kind.Triangle;
    public float Radius => half.X;

    /// <summary>
    /// The number of valid indices for <see cref="Normal"/>. For a triangle, index 0 is the front, and the others belong to the edges.
    /// </summary>
    public int NormalCount => kind == Kind.Triangle ? 4 : 3;

    public Extent Extent
    {
        get
        {
            if (kind == Kind.Triangle) return new(Center + Vector3.Min(Vector3.Min(a, b), c), Center + Vector3.Max(Vector3.Max(a, b), c));
            var reach = kind == Kind.Ball ? half : Vector3.Abs(a) * half.X + Vector3.Abs(b) * half.Y + Vector3.Abs(c) * half.Z;
            return new(Center - reach, Center + reach);
        }
    }

    public static Shape Box(Transform transform, Vector3 center, Vector3 size)
    {
        ref readonly var world = ref transform.LocalToWorld;
        Vector3 x = new(world.M11, world.M12, world.M13), y = new(world.M21, world.M22, world.M23), z = new(world.M31, world.M32, world.M33);
        var half = Vector3.Abs(size) * new Vector3(x.Length(), y.Length(), z.Length()) / 2;
        if (x.Length() < Nothing || y.Length() < Nothing || z.Length() < Nothing)
        {
            // Takes the axes from the rotation of the object, because an axis that is scaled to 0 has no direction.
            (x, y) = (transform.Right, transform.Up);
        }

        // Makes the axes perpendicular. They can be skewed if the object is rotated and its parent is unevenly scaled.
        x = Vector3.Normalize(x);
        y = Vector3.Normalize(y - x * Vector3.Dot(x, y));
        return new(Kind.Box, Vector3.Transform(center, world), x, y, Vector3.Cross(x, y), half);
    }

    public static Shape Ball(Vector3 center, float radius) => new(Kind.Ball, center, default, default, default, new(radius));

    public static Shape Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var center = (a + b + c) / 3;
        return new(Kind.Triangle, center, a - center, b - center, c - center, default);
    }

    public static Shape Point(Vector3 place) => new(Kind.Box, place, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, default);

    /// <summary>Fills `axes` with the axes for the separating-axis test of two shapes, and returns their number. Neither shape may be a ball.</summary>
    public static int Axes(in Shape one, in Shape other, Span<Vector3> axes)
    {
        var count = 0;
        for (var i = 0; i < one.NormalCount; i++) axes[count++] = one.Normal(i);
        for (var i = 0; i < other.NormalCount; i++) axes[count++] = other.Normal(i);
        for (var i = 0; i < 3; i++)
        {
            var edge = one.Edge(i);
            for (var j = 0; j < 3; j++)
            {
                var axis = Vector3.Cross(edge, other.Edge(j));
                var length = axis.Length();
                // Parallel edges add no new axis.
                if (length > 0.01f) axes[count++] = axis / length;
            }
        }

        return count;
    }

    public Shape Moved(Vector3 way) => this with { Center = Center + way };

    public Vector3 Normal(int index)
    {
        if (kind != Kind.Triangle) return Edge(index);
        var front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        return index == 0 ? front : Vector3.Cross(front, Edge(index - 1));
    }

    /// <summary>Returns how far the shape extends from its centre along this direction: `Low` backwards (negative), `High` forwards.</summary>
    public (float Low, float High) Reach(Vector3 direction)
    {
        if (kind == Kind.Triangle)
        {
            var (x, y, z) = (Vector3.Dot(direction, a), Vector3.Dot(direction, b), Vector3.Dot(direction, c));
            return (Math.Min(Math.Min(x, y), z), Math.Max(Math.Max(x, y), z));
        }

        var reach = kind == Kind.Ball
            ? half.X * direction.Length()
            : MathF.Abs(Vector3.Dot(direction, a)) * half.X + MathF.Abs(Vector3.Dot(direction, b)) * half.Y + MathF.Abs(Vector3.Dot(direction, c)) * half.Z;
        return (-reach, reach);
    }

    /// <summary>Returns the point of the shape that is nearest to `point`, which is `point` itself inside the shape.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        var way = point - Center;
        switch (kind)
        {
            case Kind.Ball:
                return way.LengthSquared() <= half.X * half.X ? point : Center + Vector3.Normalize(way) * half.X;
            case Kind.Box:
                return Center + a * Math.Clamp(Vector3.Dot(way, a), -half.X, half.X) + b * Math.Clamp(Vector3.Dot(way, b), -half.Y, half.Y)
                    + c * Math.Clamp(Vector3.Dot(way, c), -half.Z, half.Z);
        }

        var front = Normal(0);
        var isAbove = true;
        var nearest = a;
        for (var i = 0; i < 3; i++)
        {
            var (from, side) = (Corner(i), Corner(i + 1) - Corner(i));
            isAbove &= Vector3.Dot(Vector3.Cross(front, side), way - from) >= 0;
            var foot = from + side * Math.Clamp(Vector3.Dot(way - from, side) / side.LengthSquared(), 0, 1);
            if (Vector3.DistanceSquared(foot, way) < Vector3.DistanceSquared(nearest, way)) nearest = foot;
        }

        return Center + (isAbove ? way - front * Vector3.Dot(front, way - a) : nearest);
    }

    /// <summary>
    /// Fills `corners` with the corners of the face that points most in this direction, in order around the face. Returns their number.
    /// </summary>
    public int Face(Vector3 direction, Span<Vector3> corners)
    {
        if (kind == Kind.Triangle)
        {
            for (var i = 0; i < 3; i++) corners[i] = Center + Corner(i);
            return 3;
        }

        var (x, y, z) = (Vector3.Dot(direction, a), Vector3.Dot(direction, b), Vector3.Dot(direction, c));
        var (front, left, up) = (a * half.X, b * half.Y, c * half.Z);
        if (MathF.Abs(y) > MathF.Abs(x) && MathF.Abs(y) >= MathF.Abs(z)) (front, left, up, x) = (left, up, front, y);
        else if (MathF.Abs(z) > MathF.Abs(x)) (front, left, up, x) = (up, front, left, z);
        var middle = Center + (x < 0 ? -front : front);
        corners[0] = middle + left + up;
        corners[1] = middle - left + up;
        corners[2] = middle - left - up;
        corners[3] = middle + left - up;
        return 4;
    }

    private Vector3 Edge(int index) => kind == Kind.Triangle ? Vector3.Normalize(Corner(index + 1) - Corner(index)) : Corner(index);

    private Vector3 Corner(int index) => (index % 3) switch { 0 => a, 1 => b, _ => c };
}
