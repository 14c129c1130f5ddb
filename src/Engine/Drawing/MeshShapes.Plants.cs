using System.Numerics;

namespace Segno.Engine;

// Shapes for plants and gardens.
internal sealed partial class MeshShapes
{
    // Adds a flat ring that faces upwards.
    private void AddRipple(int sides)
    {
        const float inner = 0.465f;
        for (var i = 0; i < sides; i++)
        {
            var (from, to) = (Around(i, sides), Around(i + 1, sides));
            AddTriangle(from / 2, from * inner, to * inner);
            AddTriangle(from / 2, to * inner, to / 2);
        }
    }

    // Adds a round leaf with a notch. Its middle is lower than its rim.
    private void AddPad(int sides)
    {
        for (var i = 0; i < sides - 1; i++)
            AddTriangle(-Vector3.UnitY / 2, Around(i + 1, sides) / 2 + Vector3.UnitY / 2, Around(i, sides) / 2 + Vector3.UnitY / 2);
    }

    private void AddLeaf() => AddBlade(static (ahead, aside, isEdge) => new(aside / 2, isEdge ? 0.5f : -0.5f, ahead - 0.5f));

    // Adds a fallen leaf. It is almost flat, because particles cannot be flattened by scaling.
    private void AddFlake()
    {
        var (foot, tip) = (new Vector3(0, -0.06f, -0.5f), new Vector3(0, -0.06f, 0.5f));
        foreach (var side in new[] { -1, 1 }) AddSheet(foot, new(side * 0.32f, 0.1f, -0.08f), tip);
    }

    // Adds a streak of air: a thin thread along the x axis.
    private void AddWisp()
    {
        const int pieces = 5;
        for (var i = 0; i < pieces; i++)
        {
            var ((left, from), (right, to)) = (At(i), At(i + 1));
            AddSheet(left - from, right - to, right + to);
            AddSheet(left - from, right + to, left + from);
        }

        static (Vector3 Middle, Vector3 HalfWidth) At(int corner)
        {
            var share = (float)corner / pieces;
            return (new(share - 0.5f, 0.03f * MathF.Sin(share * MathF.Tau), 0), new(0, 0, 0.007f * MathF.Sin(share * MathF.PI)));
        }
    }

    // Adds a cup of petals. Stretched it looks like a bud, flattened like an open flower.
    private void AddPetals(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (ahead, side) = (Turn((float)i / count), Turn((float)i / count + 0.25f) * 1.1f / count);
            AddBlade((far, aside, isEdge) => ahead * (0.06f + 0.44f * far) + side * aside + Vector3.UnitY * (far * far - 0.5f + (isEdge ? 0.12f : 0)));
        }
    }

    // Adds a leaf that is folded along its middle. `surface` returns the position of a point from its distance to the foot, its offset from the
    // middle, and whether it is on the rim.
    private void AddBlade(Func<float, float, bool, Vector3> surface)
    {
        ReadOnlySpan<(float Ahead, float Width)> rows = [(0.45f, 1), (0.82f, 0.76f)];
        var (foot, tip) = (surface(0, 0, false), surface(1, 0, false));
        foreach (var side in new[] { -1, 1 })
        {
            var (edge, middle) = (surface(rows[0].Ahead, side * rows[0].Width, true), surface(rows[0].Ahead, 0, false));
            var (nextEdge, nextMiddle) = (surface(rows[1].Ahead, side * rows[1].Width, true), surface(rows[1].Ahead, 0, false));
            AddSheet(foot, edge, middle);
            AddSheet(edge, nextEdge, middle);
            AddSheet(middle, nextEdge, nextMiddle);
            AddSheet(nextMiddle, nextEdge, tip);
        }
    }

    // Adds a triangle with a front and a back side.
    private void AddSheet(Vector3 a, Vector3 b, Vector3 c)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, b);
    }
}
