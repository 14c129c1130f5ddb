using System.Globalization;
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Finds level surfaces of different materials that lie over each other at the same height. The graphics card cannot tell which one is in front, so they
/// flicker while the camera moves.
/// </summary>
internal static class SameDepth
{
    // Surfaces closer to each other than this can flicker, in world units.
    private const float Gap = 0.008f;

    // Smaller common areas are not noticed, in square units.
    private const float MinArea = 0.4f;
    private const float Cell = 6;
    private const int MaxRemarks = 8;

    /// <summary>Returns a remark for each pair of objects, the largest first.</summary>
    public static IEnumerable<string> Find(CourseBuilder course)
    {
        var renderers = course.Root.FindAll<MeshRenderer>().FindAll(static renderer => renderer.Mesh is not null);
        var cells = new Dictionary<(int X, int Y, int Z), List<Piece>>();
        var pairs = new Dictionary<(MeshRenderer, MeshRenderer), (float Area, Vector3 Place)>();
        foreach (var piece in renderers.SelectMany(PiecesOf))
        {
            var (low, high) = (Vector3.Min(piece.A, Vector3.Min(piece.B, piece.C)) / Cell, Vector3.Max(piece.A, Vector3.Max(piece.B, piece.C)) / Cell);
            var layer = (int)MathF.Floor(piece.A.Y / Gap);
            for (var x = (int)MathF.Floor(low.X); x <= (int)MathF.Floor(high.X); x++)
                for (var z = (int)MathF.Floor(low.Z); z <= (int)MathF.Floor(high.Z); z++)
                {
                    for (var y = layer - 1; y <= layer + 1; y++)
                        foreach (var other in cells.GetValueOrDefault((x, y, z), []))
                            Compare(piece, other, new(x * Cell, 0, z * Cell));
                    if (!cells.TryGetValue((x, layer, z), out var here)) cells[(x, layer, z)] = here = [];
                    here.Add(piece);
                }
        }

        return pairs.Where(pair => pair.Value.Area > MinArea && !IsCovered(pair.Value.Place))
            .OrderByDescending(static pair => pair.Value.Area)
            .DistinctBy(static pair => (CourseRules.NameOf(pair.Key.Item1.SceneObject), CourseRules.NameOf(pair.Key.Item2.SceneObject)))
            .Take(MaxRemarks).Select(pair => Describe(pair.Key.Item1, pair.Key.Item2, pair.Value));

        void Compare(Piece piece, Piece other, Vector3 corner)
        {
            if (piece.Owner == other.Owner || Math.Abs(piece.A.Y - other.A.Y) >= Gap) return;
            var (own, its) = (piece.Owner.SharedMaterial, other.Owner.SharedMaterial);
            if (own == its || own.Color == its.Color || own.Info.IsTransparent && its.Info.IsTransparent) return;
            // Each cell counts only its own part of a piece, because a large piece lies in many cells.
            var common = Clip(Clip([corner, corner + new Vector3(0, 0, Cell), corner + new Vector3(Cell, 0, Cell), corner + new Vector3(Cell, 0, 0)], piece), other);
            if (common.Count < 3) return;
            var place = common.Aggregate(static (sum, point) => sum + point) / common.Count;
            var before = pairs.GetValueOrDefault((piece.Owner, other.Owner));
            pairs[(piece.Owner, other.Owner)] = (before.Area + AreaOf(common), place with { Y = piece.A.Y });
        }

        // Returns whether a solid object above hides the place.
        bool IsCovered(Vector3 place) => renderers.Exists(renderer => !renderer.SharedMaterial.Info.IsTransparent && renderer.Mesh.Name == "Cube"
            && Vector3.Abs(renderer.Transform.ToLocal(place + new Vector3(0, 3 * Gap, 0))) is { X: < 0.5f, Y: < 0.5f, Z: < 0.5f });

        string Describe(MeshRenderer one, MeshRenderer other, (float Area, Vector3 Place) common)
        {
            var time = course.Way.Between(common.Place.Z, common.Place.Z).Select(static part => part.From).FirstOrDefault();
            return string.Create(CultureInfo.InvariantCulture,
                $"at {Math.Max(time, 0):0.0} s {CourseRules.NameOf(one.SceneObject)} and {CourseRules.NameOf(other.SceneObject)} lie at one height and flicker ({common.Area:0.0} square units)");
        }
    }

    // Returns the triangles that face upwards and lie level.
    private static IEnumerable<Piece> PiecesOf(MeshRenderer renderer)
    {
        var (mesh, place) = (renderer.Mesh, renderer.Transform.LocalToWorld);
        for (var i = 0; i + 2 < mesh.Triangles.Count; i += 3)
        {
            var a = Vector3.Transform(mesh.Vertices[mesh.Triangles[i]], place);
            var b = Vector3.Transform(mesh.Vertices[mesh.Triangles[i + 1]], place);
            if (Math.Abs(a.Y - b.Y) > Gap / 2) continue;
            var c = Vector3.Transform(mesh.Vertices[mesh.Triangles[i + 2]], place);
            if (Math.Abs(a.Y - c.Y) > Gap / 2 || Vector3.Cross(b - a, c - a).Y <= 0) continue;
            yield return new(renderer, a, b, c);
        }
    }

    // Returns the part of a convex shape that lies in the triangle, seen from above.
    private static List<Vector3> Clip(List<Vector3> shape, Piece piece)
    {
        foreach (var (from, to) in new[] { (piece.A, piece.B), (piece.B, piece.C), (piece.C, piece.A) })
        {
            var rest = new List<Vector3>();
            for (var i = 0; i < shape.Count; i++)
            {
                var (here, next) = (shape[i], shape[(i + 1) % shape.Count]);
                var (side, nextSide) = (Side(here), Side(next));
                if (side >= 0) rest.Add(here);
                if (side * nextSide < 0) rest.Add(Vector3.Lerp(here, next, side / (side - nextSide)));
            }

            shape = rest;

            float Side(Vector3 point) => (to.Z - from.Z) * (point.X - from.X) - (to.X - from.X) * (point.Z - from.Z);
        }

        return shape;
    }

    private static float AreaOf(List<Vector3> shape)
    {
        var area = 0f;
        for (var i = 1; i < shape.Count - 1; i++) area += Vector3.Cross(shape[i] - shape[0], shape[i + 1] - shape[0]).Y;
        return Math.Abs(area) / 2;
    }

    private readonly record struct Piece(MeshRenderer Owner, Vector3 A, Vector3 B, Vector3 C);
}
