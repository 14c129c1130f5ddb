using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Rows of bold stitches on cloth. Each row is one mesh.</summary>
internal static class Sewing
{
    // The share of a running stitch that lies above the cloth.
    private const float Visible = 0.62f;

    // How far above a skin its stitches lie, as a share of the body's width.
    private const float Lifted = 1.06f;

    /// <summary>Adds stitches. `thick` is half the thickness of the thread.</summary>
    public static SceneObject Sew(this SceneObject cloth, IEnumerable<(Vector3 From, Vector3 To)> stitches, float thick, Material thread) =>
        cloth.Solid("Stitches " + string.Join(' ', stitches.SelectMany(static stitch => new[] { stitch.From, stitch.To })
            .Select(end => FormattableString.Invariant($"{end.X:0.###},{end.Y:0.###},{end.Z:0.###},{thick:0.###}"))), default, Vector3.One, thread);

    /// <summary>Returns running stitches along a line, in equal steps of about the given length.</summary>
    public static IEnumerable<(Vector3 From, Vector3 To)> Running(float step, params Vector3[] line)
    {
        var lengths = line.Zip(line.Skip(1), Vector3.Distance).ToArray();
        var count = Math.Max((int)MathF.Round(lengths.Sum() / step), 1);
        var even = lengths.Sum() / count;
        return Enumerable.Range(0, count).Select(i => (At((i + 0.5f - Visible / 2) * even), At((i + 0.5f + Visible / 2) * even)));

        Vector3 At(float far)
        {
            var i = 0;
            while (i < lengths.Length - 1 && far > lengths[i]) far -= lengths[i++];
            return Vector3.Lerp(line[i], line[i + 1], far / lengths[i]);
        }
    }

    /// <summary>Returns running stitches along the edge of a flat shape that stands upright, `inside` units from the edge and at the depth `z`.</summary>
    public static IEnumerable<(Vector3 From, Vector3 To)> Hem(Vector2[] shape, float inside, float step, float z)
    {
        var hem = Outlines.Widened(shape, -inside);
        return Running(step, [.. hem.Append(hem[0]).Select(corner => new Vector3(corner, z))]);
    }

    /// <summary>Returns short stitches all around a hull, which sew it to another one.</summary>
    /// <param name="hull">The ellipses of the hull, and the position along it at which the stitches begin.</param>
    /// <param name="other">The ellipses of the other hull, and the position along it at which the stitches end.</param>
    public static IEnumerable<(Vector3 From, Vector3 To)> Around((string Ellipses, float Along) hull, (string Ellipses, float Along) other, int count) =>
        Enumerable.Range(0, count).Select(i => 360f * i / count).Select(turn =>
            (MeshShapes.OnHull(hull.Ellipses, hull.Along, turn, Lifted), MeshShapes.OnHull(other.Ellipses, other.Along, turn, Lifted)));

    /// <summary>Returns running stitches along a hull. An angle of -90 degrees is the upper side.</summary>
    public static IEnumerable<(Vector3 From, Vector3 To)> Ridge(string ellipses, float from, float to, float step, float turn = -90)
    {
        const int parts = 16;
        return Running(step, [.. Enumerable.Range(0, parts + 1)
            .Select(i => MeshShapes.OnHull(ellipses, float.Lerp(from, to, (float)i / parts), turn, Lifted))]);
    }

    /// <summary>Adds locks of wool on a hull, in uneven rows. They are thick at their roots, and their tips stand off. The lower side has none.</summary>
    /// <param name="count">The number of locks around the whole hull.</param>
    /// <param name="thick">Half the thickness of a lock.</param>
    /// <param name="apart">The distance between two rows, as a share of the distance between two ellipses.</param>
    /// <param name="high">How far the tips are from the middle, as a share of the distance of the skin.</param>
    public static void Felt(this SceneObject cloth, string ellipses, int count, float thick, float apart, float high, Material wool)
    {
        const float root = 0.96f, tip = 0.16f, length = 1.7f, lowest = 0.72f;
        // Scene files refuse longer texts.
        const int most = 100;
        var end = ellipses.Count(static sign => sign == ' ') / 2 - 0.04f;
        var locks = from row in Enumerable.Range(0, (int)(end / apart))
                    from i in Enumerable.Range(0, count)
                    let turn = 360 * (i + 0.5f * (row % 2) + 0.5f * Any(row, i + 50)) / count
                    where MathF.Sin(turn * Maths.Radians) < lowest
                    let along = (row + 0.6f * Any(i, row)) * apart
                    select End(MathF.Min(along + length * apart, end), turn, high, tip * thick) + " " + End(along, turn, root, thick);
        foreach (var part in locks.Chunk(most)) cloth.Solid("Stitches " + string.Join(' ', part), default, Vector3.One, wool);

        string End(float along, float turn, float wider, float half)
        {
            var place = MeshShapes.OnHull(ellipses, along, turn, wider);
            return FormattableString.Invariant($"{place.X:0.##},{place.Y:0.##},{place.Z:0.##},{half:0.##}");
        }
    }

    /// <summary>Returns running stitches from the top to the bottom of a ball, on the side at -z. `turn` is the angle to the right in degrees.</summary>
    public static IEnumerable<(Vector3 From, Vector3 To)> Down(Vector3 size, float turn, float step)
    {
        const int parts = 12;
        const float highest = 78;
        var (aside, ahead) = MathF.SinCos(turn * Maths.Radians);
        return Running(step, [.. Enumerable.Range(0, parts + 1).Select(i => MathF.SinCos(highest * (1 - 2f * i / parts) * Maths.Radians))
            .Select(up => size / 2 * new Vector3(up.Cos * aside, up.Sin, -up.Cos * ahead))]);
    }
}
