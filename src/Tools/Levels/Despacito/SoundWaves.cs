using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The sound of a loudspeaker. It bends all lines of a picture into waves.</summary>
/// <param name="Middle">The position of the loudspeaker on the page.</param>
/// <param name="Radius">The distance from the loudspeaker at which the waves begin. If it is negative, they are already high in the middle.</param>
/// <param name="Phase">The part of a wave by which the waves are ahead.</param>
/// <param name="Volume">The volume from 0 to 1. Loud sound has longer and higher waves.</param>
internal sealed record SoundWaves(Vector2 Middle, float Radius, float Phase, float Volume)
{
    // The way on which the waves reach their full height.
    private const float Rise = 1.5f;

    // Distance between two corners of a bent line, in units of the page.
    private const float Step = 0.2f;

    // The distance between two waves, and the distance by which a wave moves a line.
    private float Length => 2.4f + 0.6f * Volume;
    private float Height => (0.07f + 0.055f * Volume) * Length;

    // The most shapes in one object. Scene files refuse longer texts.
    private const int MostShapes = 20;

    /// <summary>Bends all shapes of a page. Eyes, loudspeakers and plugs move as a whole.</summary>
    public void Bend(SceneObject page)
    {
        foreach (var renderer in page.FindAll<MeshRenderer>(includeInactive: true))
            if (renderer.Mesh.Name.Split(' ', 2) is ["Sheet" or "Sheets", var outlines])
                Bend(page, renderer, outlines);
    }

    private void Bend(SceneObject page, MeshRenderer renderer, string outlines)
    {
        var drawn = renderer.SceneObject;
        var whole = Whole(drawn);
        string[] bent = [.. outlines.Split('|').Select(outline => Outlines.Thin(Ink.Shape(Bend(outline)))).Chunk(MostShapes)
            .Select(static some => $"Sheets {string.Join('|', some)}")];
        drawn.Name = bent[0];
        renderer.Mesh = Mesh.Shape(bent[0]);
        var place = drawn.Transform;
        foreach (var more in bent.Skip(1)) drawn.Parent!.Solid(more, place.LocalPosition, place.LocalScale, renderer.SharedMaterial!, place.LocalEulerAngles);

        IEnumerable<Vector2> Bend(string outline)
        {
            Vector2[] corners = [.. Read(outline).Select(corner => OnPage(drawn.Transform.ToWorld(new(corner.X, 0, corner.Y))))];
            if (whole == null) return Divide(corners).Select(corner => OnSheet(corner + Offset(corner)));
            var by = Offset(OnPage(whole.Transform.Position));
            return corners.Select(corner => OnSheet(corner + by));
        }

        Vector2 OnPage(Vector3 place) => page.Transform.ToLocal(place) is var point ? new(point.X, point.Y) : default;

        Vector2 OnSheet(Vector2 place)
        {
            var depth = page.Transform.ToLocal(drawn.Transform.Position).Z;
            var point = drawn.Transform.ToLocal(page.Transform.ToWorld(new(place, depth)));
            return new(point.X, point.Z);
        }
    }

    // Returns the offset of a point. The loudspeaker itself stays round.
    private Vector2 Offset(Vector2 place)
    {
        var way = place - Middle;
        var height = Height * Math.Clamp((way.Length() - Radius) / Rise, 0, 1);
        way *= MathF.Tau / Length;
        return height * new Vector2(MathF.Sin(way.Y + MathF.Tau * Phase), MathF.Sin(way.X + MathF.Tau * Phase));
    }

    // Returns the thing that keeps its shape and to which a part belongs, or null if the part bends.
    private static SceneObject? Whole(SceneObject? part)
    {
        while (part != null && part.Name is not ("Eye" or "Loudspeaker" or "Plug")) part = part.Parent;
        return part;
    }

    // Adds corners to long edges where they are visible.
    private static IEnumerable<Vector2> Divide(Vector2[] corners)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            yield return from;
            var steps = (int)(Vector2.Distance(from, to) / Step);
            for (var step = 1; step < steps; step++)
                if (Vector2.Lerp(from, to, (float)step / steps) is var corner && IsVisible(corner)) yield return corner;
        }
    }

    // Whether a wide window shows the place.
    private static bool IsVisible(Vector2 place) => MathF.Abs(place.X) < 18.5f && MathF.Abs(place.Y) < 11;

    private static IEnumerable<Vector2> Read(string outline) => outline.Split(' ').Select(static corner => corner.Split(','))
        .Select(static corner => new Vector2(float.Parse(corner[0], CultureInfo.InvariantCulture), float.Parse(corner[1], CultureInfo.InvariantCulture)));
}
