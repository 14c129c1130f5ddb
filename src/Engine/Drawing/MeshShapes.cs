/*
 * Turns a text name such as "Sphere 12" into a mesh and keeps the result for later requests. `Get`
 * looks the name up and, if it is new, lets a fresh instance run `Build`, which splits the name at
 * its first space into a kind and an argument: a count, an outline, ellipses or the name of
 * another shape. The kind selects `Add...` methods, which append to four lists shared by the whole
 * class, and `Build` copies these lists into the mesh. The front of a triangle a, b, c is the side
 * that Cross(b - a, c - a) points to, so the order of its indices matters everywhere.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;

namespace Segno.Engine;

/// <summary>
/// Builds the shapes of <see cref="Mesh.Shape"/>. Cylinders, spheres and rings have round sides, prisms, cones and crystals flat ones.
/// </summary>
internal sealed partial class MeshShapes
{
    /// <summary>
    /// The thickness of the tube of a ring, as a share of the full width of the ring. At 0.25 the
    /// tube has a radius of 0.125 around a circle of radius 0.375, so the ring reaches from 0.25 to
    /// 0.5.
    /// </summary>
    private const float TubeShare = 0.25f;

    /// <summary>
    /// The key is the whole text of the name, so "Sphere" and "Sphere 20" are two entries with
    /// equal geometry. A name that makes `Build` throw is not stored.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Mesh> Known = new();

    /// <summary>
    /// These three lists run in parallel: the same index is the same corner. `triangles` holds
    /// indices into them, three for each triangle.
    /// </summary>
    private readonly List<Vector3> vertices = [];
    private readonly List<Vector3> normals = [];
    private readonly List<Vector2> uv = [];
    private readonly List<int> triangles = [];

    /// <summary>
    /// Two threads that ask for a new name at once may both build it, but both get the one mesh
    /// that was stored. This works because each build has its own instance and lists.
    /// </summary>
    public static Mesh Get(string name) => Known.GetOrAdd(name, static name => new MeshShapes().Build(name));

    private Mesh Build(string name)
    {
        // Without a space this is -1, and `name[(space + 1)..]` is then the whole name.
        var space = name.IndexOf(' ');
        var kind = space < 0 ? name : name[..space];
        var sides = 0;
        // The argument is a full name of its own: "Edges Sphere 12" gets "Sphere 12" through the
        // cache first. Without the test for a space, "Edges" alone would ask for itself endlessly.
        if (kind == "Edges" && space > 0) return Mesh.Lines(EdgesOf(Get(name[(space + 1)..])), name);
        // Fewer than two ellipses leave no direction for the body. Such a name, like one with
        // invalid numbers, falls through to the exception at the end.
        if (kind == "Hull" && ReadRings(name[(space + 1)..]) is { Length: > 1 } rings)
        {
            AddHull(rings);
            return new([.. vertices], [.. triangles], [.. normals], [.. uv]) { Name = name, IsShape = true };
        }

        // `is var` matches whatever the array holds and only gives it a name. The real test comes
        // after it: one outline with fewer than three corners rejects the whole name.
        if (kind == "Sheets" && name[(space + 1)..].Split('|').Select(static outline => Outline.Read(outline)).ToArray() is var sheets
            && sheets.All(static sheet => sheet.Length > 2))
        {
            foreach (var sheet in sheets) AddSide(sheet, 0, isUpper: true);
            return new([.. vertices], [.. triangles], [.. normals], [.. uv]) { Name = name, IsShape = true };
        }

        if (kind is "Plate" or "Sheet" or "Card" or "Turned" && Outline.Read(name.AsSpan(space + 1)) is { Length: > 2 } corners)
        {
            if (kind is "Sheet" or "Card") AddSide(corners, 0, isUpper: true);
            // The lower side gets its own corners, because its normals point the other way.
            if (kind == "Card") AddSide(corners, 0, isUpper: false);
            if (kind == "Plate") AddPlate(corners);
            if (kind == "Turned") AddTurned(corners);
            return new([.. vertices], [.. triangles], [.. normals], [.. uv]) { Name = name, IsShape = true };
        }

        // Only plain digits pass, without a sign or further spaces. A bad count clears the kind,
        // so that the switch throws: "Sphere 2" and "Sphere 129" are both errors.
        if (space >= 0 && (!int.TryParse(name.AsSpan(space + 1), NumberStyles.None, CultureInfo.InvariantCulture, out sides) || sides is < 3 or > 128))
            kind = "";
        // A count of 0 means that the name has none, so each shape chooses its default. Kinds
        // without a use for a count, such as "Cube", ignore it.
        switch (kind)
        {
            case "Cube": AddCube(); break;
            case "Quad": AddFace(new(0, 0, 0), Vector3.UnitX, Vector3.UnitY); break;
            case "Plane": AddFace(new(0, 0, 0), Vector3.UnitX, Vector3.UnitZ); break;
            case "Grid": AddGrid(sides == 0 ? 16 : sides); break;
            case "Sphere": AddSphere(sides == 0 ? 20 : sides); break;
            case "Facets": AddFacets(sides == 0 ? 8 : sides); break;
            case "Dome": AddDome(sides == 0 ? 24 : sides); break;
            case "Cylinder": AddColumn(sides == 0 ? 20 : sides, 1, isRound: true); break;
            case "Tube": AddColumn(sides == 0 ? 20 : sides, 1, isRound: true, hasLids: false); break;
            case "Prism": AddColumn(sides == 0 ? 6 : sides, 1, isRound: false); break;
            case "Cone": AddColumn(sides == 0 ? 20 : sides, 0, isRound: false); break;
            case "Stump": AddColumn(sides == 0 ? 6 : sides, 0.8f, isRound: false); break;
            case "Crystal": AddCrystal(sides == 0 ? 6 : sides); break;
            case "Torus": AddRing(sides == 0 ? 24 : sides); break;
            // An eighth of a ring, so the default of 24 sides gives 3 columns along the arc.
            case "Arc": AddRing(sides == 0 ? 24 : sides, parts: 8); break;
            case "Star": AddStar(sides == 0 ? 5 : sides); break;
            // An odd count is raised by one, for example 7 to 8. The zigzag repeats every two
            // steps, so copies would not meet at their borders with an odd count.
            case "Folds": AddFolds(sides == 0 ? 8 : sides + sides % 2); break;
            case "Ripple": AddRipple(sides == 0 ? 24 : sides); break;
            case "Pad": AddPad(sides == 0 ? 14 : sides); break;
            // The count is in quarters of a unit: "Lane 6" is 1.5 units long, and the default is
            // 1.
            case "Lane": AddLane((sides == 0 ? 4 : sides) / 4f); break;
            case "Leaf": AddLeaf(); break;
            case "Flake": AddFlake(); break;
            case "Wisp": AddWisp(); break;
            case "Petals": AddPetals(sides == 0 ? 6 : sides); break;
            default: throw new ArgumentException($"There is no shape \"{name}\".", nameof(name));
        }

        return new([.. vertices], [.. triangles], [.. normals], [.. uv]) { Name = name, IsShape = true };
    }

    private void AddCube()
    {
        ReadOnlySpan<Vector3> ways = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        for (var i = 0; i < 3; i++)
        {
            // These directions show the texture upright on the four vertical sides.
            var (right, up) = i switch { 0 => (Vector3.UnitZ, Vector3.UnitY), 1 => (Vector3.UnitX, Vector3.UnitZ), _ => (-Vector3.UnitX, Vector3.UnitY) };
            AddFace(ways[i] / 2, right, up);
            // Turning only `right` round reverses the normal and keeps the texture upright.
            AddFace(-ways[i] / 2, -right, up);
        }
    }

    // Adds a rectangular face whose front points along the cross product of `up` and `right`.
    private void AddFace(Vector3 middle, Vector3 right, Vector3 up)
    {
        // For "Plane", `up` is z and `right` is x, which gives +y. For "Quad", y and x give -z.
        var normal = Vector3.Cross(up, right);
        var first = vertices.Count;
        Add(middle - right / 2 - up / 2, normal, new(0, 1));
        Add(middle - right / 2 + up / 2, normal, new(0, 0));
        Add(middle + right / 2 + up / 2, normal, new(1, 0));
        Add(middle + right / 2 - up / 2, normal, new(1, 1));
        triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    // Adds a flat strip along z, one unit wide and `length` units long, with a soft rim. The middle is higher, so it covers the rim of a crossing
    // strip. The first texture coordinate is 0 at the rim and -1 in the middle, where the shader darkens most. Positive coordinates darken nothing.
    private void AddLane(float length)
    {
        const float rim = 0.5f, height = 0.02f;
        var (across, along) = (new[] { -0.5f - rim, -0.5f, 0.5f, 0.5f + rim }, new[] { -length / 2 - rim, -length / 2, length / 2, length / 2 + rim });
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 4; column++)
            {
                // Only the four inner corners of the 4 by 4 points are raised and get the
                // coordinate -1.
                var depth = row is 1 or 2 && column is 1 or 2 ? 1 : 0;
                Add(new(across[column], height * depth, along[row]), Vector3.UnitY, new(-depth, 0));
            }

        for (var i = 0; i < 9; i++)
        {
            // Three squares in a row use four points. Square 5 is in row 1 and column 2, so it
            // starts at point 6.
            var low = i / 3 * 4 + i % 3;
            var high = low + 4;
            // The squares at the corners are split from the inner to the outer corner, so that the rim meets there like the sides of a picture frame.
            triangles.AddRange(i is 2 or 6 ? [low, high, low + 1, high, high + 1, low + 1] : [low, high, high + 1, low, high + 1, low + 1]);
        }
    }

    /// <summary>
    /// Adds a flat unit square in the x-z plane that faces upwards. Its squares share corners, so
    /// there are (sides + 1) * (sides + 1) points.
    /// </summary>
    private void AddGrid(int sides)
    {
        for (var row = 0; row <= sides; row++)
            for (var column = 0; column <= sides; column++)
                Add(new((float)column / sides - 0.5f, 0, (float)row / sides - 0.5f), Vector3.UnitY, new((float)column / sides, 1 - (float)row / sides));

        for (var i = 0; i < sides * sides; i++)
        {
            // Neighbouring squares are split along different diagonals, because all hills would lean to one side otherwise.
            var low = i / sides * (sides + 1) + i % sides;
            var high = low + sides + 1;
            triangles.AddRange((i / sides + i % sides) % 2 == 0
                ? [low, high, high + 1, low, high + 1, low + 1]
                : [low, high, low + 1, high, high + 1, low + 1]);
        }
    }

    /// <summary>
    /// `top` is the width of the upper end as a share of the lower one: 1 is a straight column, 0 a
    /// point. Round normals have no vertical part, so they only fit a straight column.
    /// </summary>
    private void AddColumn(int sides, float top, bool isRound, bool hasLids = true)
    {
        for (var i = 0; i < sides; i++)
        {
            var (from, to) = (Around(i, sides), Around(i + 1, sides));
            Vector3 lowFrom = from / 2 - Vector3.UnitY / 2, lowTo = to / 2 - Vector3.UnitY / 2;
            Vector3 highFrom = from / 2 * top + Vector3.UnitY / 2, highTo = to / 2 * top + Vector3.UnitY / 2;
            // Each side has four corners of its own. With `flat` they keep a hard edge to the next
            // side, while round sides use the same normals as their neighbours and look smooth.
            var flat = Vector3.Normalize(Vector3.Cross(highFrom - lowFrom, lowTo - lowFrom));
            var first = vertices.Count;
            Add(lowFrom, isRound ? from : flat, new((float)i / sides, 1));
            Add(highFrom, isRound ? from : flat, new((float)i / sides, 0));
            Add(highTo, isRound ? to : flat, new((i + 1f) / sides, 0));
            Add(lowTo, isRound ? to : flat, new((i + 1f) / sides, 1));
            triangles.AddRange([first, first + 1, first + 3]);
            // With a pointed top both upper corners are in one place, and this triangle would have
            // no area.
            if (top > 0) triangles.AddRange([first + 1, first + 2, first + 3]);
        }

        if (!hasLids) return;
        AddLid(sides, -0.5f, 1);
        if (top > 0) AddLid(sides, 0.5f, top);
    }

    // Adds a plate from its corners, which must be anticlockwise.
    private void AddPlate(Vector2[] corners)
    {
        AddSide(corners, 0.5f, isUpper: true);
        AddSide(corners, -0.5f, isUpper: false);
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var (way, middle) = (to - from, (from + to) / 2);
            // The order of the corners makes the wall face outwards. An edge from (0, 0) to (1, 0)
            // has the inside at +z, and its wall faces -z.
            AddFace(new(middle.X, 0, middle.Y), new(way.X, 0, way.Y), Vector3.UnitY);
        }
    }

    private void AddSide(Vector2[] corners, float height, bool isUpper)
    {
        var first = vertices.Count;
        foreach (var corner in corners) Add(new(corner.X, height, corner.Y), isUpper ? Vector3.UnitY : -Vector3.UnitY, corner);
        // Seen in x and z, the anticlockwise triangle (0, 0), (1, 0), (0, 1) has its front
        // downwards. The upper side therefore swaps the last two corners.
        foreach (var (a, b, c) in Outline.Cut(corners)) triangles.AddRange(isUpper ? [first + a, first + c, first + b] : [first + a, first + b, first + c]);
    }

    private void AddCrystal(int sides)
    {
        for (var i = 0; i < sides; i++)
        {
            var (from, to) = (Around(i, sides) / 2, Around(i + 1, sides) / 2);
            // Two pyramids share the waist at height 0. The lower one takes `to` before `from`, so
            // that its faces also point outwards.
            AddTriangle(from, Vector3.UnitY / 2, to);
            AddTriangle(to, -Vector3.UnitY / 2, from);
        }
    }

    // Adds a pointed roof over a star, with a fold along each valley.
    private void AddStar(int points)
    {
        const float valley = 0.58f;
        for (var i = 0; i < points * 2; i++)
        {
            // Even steps are tips and odd ones valleys, and `to` has the opposite rule, so each
            // piece ends where the next one starts.
            var from = Around(i, points * 2) / 2 * (i % 2 == 0 ? 1 : valley) - Vector3.UnitY / 2;
            var to = Around(i + 1, points * 2) / 2 * (i % 2 == 0 ? valley : 1) - Vector3.UnitY / 2;
            AddTriangle(from, Vector3.UnitY / 2, to);
            AddTriangle(to, -Vector3.UnitY / 2, from);
        }
    }

    // Adds a folded sheet with zigzag ridges. Copies laid side by side continue the pattern.
    private void AddFolds(int count)
    {
        for (var column = 0; column < count; column++)
            for (var row = 0; row < count; row++)
            {
                var (a, b, c, d) = (Fold(column, row), Fold(column, row + 1), Fold(column + 1, row + 1), Fold(column + 1, row));
                AddTriangle(a, b, c);
                AddTriangle(a, c, d);
            }

        // Rows alternate between the heights -0.5 and 0.5. Odd columns are shifted by 0.7 of a row
        // along z, which bends the ridges.
        Vector3 Fold(int column, int row) => new((float)column / count - 0.5f, row % 2 - 0.5f, (row + column % 2 * 0.7f) / count - 0.5f);
    }

    private void AddTriangle(Vector3 a, Vector3 b, Vector3 c)
    {
        // The triangle needs an area, because a zero vector has no direction and normalizing it
        // gives NaN. Corners are not shared, so the face looks flat.
        var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        triangles.AddRange([vertices.Count, vertices.Count + 1, vertices.Count + 2]);
        foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c]) Add(corner, normal, new(corner.X + 0.5f, 0.5f - corner.Y));
    }

    private void AddLid(int sides, float height, float size)
    {
        // The lid is a fan from its first corner, with `sides` - 2 triangles. The sign of `height`
        // decides both the normal and the order of the corners, so it must not be 0.
        var first = vertices.Count;
        for (var i = 0; i < sides; i++)
        {
            var place = Around(i, sides) / 2 * size;
            Add(place with { Y = height }, Vector3.UnitY * MathF.Sign(height), new(place.X + 0.5f, 0.5f - place.Z));
        }

        for (var i = 1; i < sides - 1; i++) triangles.AddRange(height > 0 ? [first, first + i + 1, first + i] : [first, first + i, first + i + 1]);
    }

    private void AddSphere(int sides)
    {
        AddGrid(sides, Math.Max(sides / 2, 3), (u, v) =>
        {
            // `u` runs around the ball and `v` from the top pole to the bottom one. The default of
            // 20 sides has 10 rows.
            var (around, down) = (Turn(u), v * MathF.PI);
            var normal = new Vector3(around.X * MathF.Sin(down), MathF.Cos(down), around.Z * MathF.Sin(down));
            return (normal / 2, normal);
        });
    }

    // Adds a ball with flat faces.
    private void AddFacets(int sides)
    {
        AddSphere(sides);
        // Copies the ball before the lists are emptied, then builds each triangle again with its
        // own corners and normal. The lists must hold nothing but the ball here.
        var (corners, faces) = (vertices.ToArray(), triangles.ToArray());
        vertices.Clear();
        normals.Clear();
        uv.Clear();
        triangles.Clear();
        for (var i = 0; i < faces.Length; i += 3)
        {
            var (a, b, c) = (corners[faces[i]], corners[faces[i + 1]], corners[faces[i + 2]]);
            // Skips triangles without an area, like every second one at the poles.
            if (Vector3.Cross(b - a, c - a).Length() > 1e-4f) AddTriangle(a, b, c);
        }
    }

    // Adds a ball that is only visible from inside.
    private void AddDome(int sides)
    {
        AddSphere(sides);
        // Reversing the whole list turns each a, b, c into c, b, a, because its length is a
        // multiple of three. This flips the fronts inwards, and the normals must follow.
        triangles.Reverse();
        for (var i = 0; i < normals.Count; i++) normals[i] = -normals[i];
    }

    // Adds a ring, or one of `parts` equal parts of it. The middle of a part lies on the x axis.
    private void AddRing(int sides, int parts = 1) => AddGrid(Math.Max(sides / parts, 1), Math.Max(sides / 2, 3), (u, v) =>
    {
        // A part is centred on share 0: with 8 parts it runs from -1/16 to 1/16 of a turn, or
        // -22.5 to 22.5 degrees.
        var around = Turn(parts == 1 ? u : (u - 0.5f) / parts);
        // The cross-section of the tube starts at its top and runs outwards and down.
        var normal = around * MathF.Sin(v * MathF.Tau) + Vector3.UnitY * MathF.Cos(v * MathF.Tau);
        return (around * (0.5f - TubeShare / 2) + normal * TubeShare / 2, normal);
    });

    /// <summary>
    /// Bends a grid over a surface. `surface` gets shares from 0 to 1; seen from the front, columns
    /// must run to the right and rows downwards, or the faces turn inside out.
    /// </summary>
    private void AddGrid(int columns, int rows, Func<float, float, (Vector3 Place, Vector3 Normal)> surface)
    {
        var first = vertices.Count;
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                // On a closed surface the last column repeats the places of the first, so that the
                // texture can end at 1 there instead of jumping back to 0.
                var at = new Vector2((float)column / columns, (float)row / rows);
                var (place, normal) = surface(at.X, at.Y);
                Add(place, normal, at);
            }

        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var high = first + row * (columns + 1) + column;
                var low = high + columns + 1;
                triangles.AddRange([low, high, high + 1, low, high + 1, low + 1]);
            }
    }

    /// <summary>
    /// Keeps the three lists equally long. The index of a new corner is the count before this call,
    /// so callers read `vertices.Count` first.
    /// </summary>
    private void Add(Vector3 place, Vector3 normal, Vector2 at)
    {
        vertices.Add(place);
        normals.Add(normal);
        uv.Add(at);
    }

    // Returns a point of the unit circle, anticlockwise seen from above. Seen from outside, the points run from left to right.
    private static Vector3 Around(int step, int steps) => Turn((step % steps) / (float)steps);

    /// <summary>
    /// Share 0 is at +x and 0.25 at +z. Negative shares work too, while `Around` wraps its step so
    /// that the last point is exactly the first one.
    /// </summary>
    private static Vector3 Turn(float share) => new(MathF.Cos(share * MathF.Tau), 0, MathF.Sin(share * MathF.Tau));
}
