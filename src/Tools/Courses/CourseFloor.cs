using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The style of the floor from a time on.</summary>
/// <param name="Height">The height of the upper side.</param>
/// <param name="Lead">A moving piece comes this many seconds before the line reaches the piece; null for a corner at least 1.8 seconds before.</param>
/// <param name="Every">The duration in seconds of the longest pieces; null for pieces from corner to corner.</param>
public sealed record FloorStyle(double From, float Width, float Height, float Thickness, Material Material, FloorMotion? Motion = null, double? Lead = null,
    double? Every = null);

/// <summary>A slope without a floor, with a soft beginning and end. A vehicle has to carry the line over it.</summary>
/// <param name="Top">The height at which the slope begins.</param>
internal sealed record Slope(double From, double To, float Top, float Drop)
{
    public float HeightAt(double time)
    {
        var share = (float)Math.Clamp((time - From) / (To - From), 0, 1);
        return Top - Drop * share * share * (3 - 2 * share);
    }
}

/// <summary>A part of the path that lies in the air. The ground below stays flat.</summary>
/// <param name="Base">The height of the floor before this part.</param>
/// <param name="Heights">Heights above `Base`. Between them, the path rises and sinks softly.</param>
internal sealed record RaisedPart(double From, double To, float Base, (double Time, float Height)[] Heights)
{
    /// <summary>Returns the height above `Base`.</summary>
    public float HeightAt(double time)
    {
        var before = (Time: From, Height: 0f);
        foreach (var next in Heights)
        {
            if (time < next.Time)
            {
                var share = (float)Math.Clamp((time - before.Time) / (next.Time - before.Time), 0, 1);
                return float.Lerp(before.Height, next.Height, share * share * (3 - 2 * share));
            }

            before = next;
        }

        return before.Height;
    }
}

/// <summary>
/// Animates a piece of the floor, for example <c>(piece, comes, goes) => piece.Comes(comes, new(0, -6, 0))</c>. The piece appears at the
/// time `comes` and may disappear at the time `goes`. The collider that carries the line does not move with the piece.
/// </summary>
public delegate void FloorMotion(SceneObject piece, double comes, double goes);

/// <summary>
/// Lays the floor along the path in slabs. A new slab begins at each corner and, for example, where the style changes. The slabs do not overlap
/// visibly.
/// </summary>
internal sealed class CourseFloor(CourseWay way, FloorStyle first)
{
    // The overlap of neighbouring slabs in world units. It closes the gap between them and is too small to be seen.
    private const float Seam = 0.002f;

    // A moving piece of the main path appears at least `Foresight` seconds before the line reaches it, except at the start of the level. It stays
    // for at least `Hindsight` seconds after the line has reached its end.
    private const double Foresight = 1.8;
    private const double Hindsight = 0.4;

    // The height above the floor of the strip that marks the middle of the path, in world units.
    private const float Above = 0.004f;

    private static readonly int Ground = Layers.Define("BACKGROUND");

    private readonly List<FloorStyle> styles = [first];
    private readonly List<(double From, double To)> gaps = [];
    private readonly List<Slope> slopes = [];
    private readonly List<RaisedPart> raised = [];

    public IReadOnlyList<FloorStyle> Styles => styles;

    public IReadOnlyList<Slope> Slopes => slopes;

    public IReadOnlyList<RaisedPart> Raised => raised;

    /// <summary>The parts of the path that the line leaves out when it collects a diamond, in their order.</summary>
    public IReadOnlyList<(double Leave, double Join)> Loops { get; init; } = [];

    public FloorStyle At(double time)
    {
        var style = styles.FindLast(style => style.From <= time + 1e-6) ?? styles[0];
        return slopes.Find(slope => time > slope.From && time < slope.To) is { } slope ? style with { Height = slope.HeightAt(time) } : style;
    }

    /// <summary>Returns the height of the floor. The square at a corner belongs to the part that leads to the corner.</summary>
    public float HeightAt(double time) => At(way.IsCorner(time) ? time - 0.01 : time).Height;

    public void Change(FloorStyle style)
    {
        style = style with { From = ToCorner(style.From, Math.Max(style.Width, styles[^1].Width)) };
        if (style.From < styles[^1].From) throw new ArgumentException($"The floor at {style.From:0.00} s was changed after that at {styles[^1].From:0.00} s.");
        if (style.From == styles[^1].From) styles.RemoveAt(styles.Count - 1);
        styles.Add(style);
    }

    /// <summary>Hides the floor between two times on a straight part. The collider remains, so a line that does not jump is still carried.</summary>
    public void Open(double from, double to) => gaps.Add((from, to));

    /// <summary>Replaces the floor between two times by a path in the air. `heights` are relative to the floor; the last one is the step of the floor at `to`.</summary>
    public void Raise(double from, double to, (double Time, float Height)[] heights)
    {
        var width = styles[^1].Width;
        var part = new RaisedPart(ToCorner(from, width), ToCorner(to, width), styles[^1].Height, heights);
        raised.Add(part);
        Change(styles[^1] with { From = part.To, Height = part.Base + heights[^1].Height });
    }

    public void Descend(double from, double to, float drop)
    {
        slopes.Add(new(from, to, styles[^1].Height, drop));
        Change(styles[^1] with { From = to, Height = styles[^1].Height - drop });
    }

    // Returns the time of the nearest corner, if the time lies so close to the corner that the floor cannot change there.
    private double ToCorner(double time, float width)
    {
        var reach = (width / 2 + 0.5) / Game.Hero.SPEED;
        var corner = way.Corners.MinBy(corner => Math.Abs(corner - time));
        return Math.Abs(corner - time) < reach ? corner : time;
    }

    /// <summary>
    /// Lays the floor along the whole path, except on slopes, on raised parts and on the first square, which a start pillar covers. On both sides of a jump aside, the
    /// floor is also laid where the player sees it across the jump.
    /// </summary>
    public void Lay(Func<double, SceneObject> parentAt)
    {
        double[] cuts = [.. way.Corners.Concat(styles.Select(style => style.From)).Concat(gaps.SelectMany(gap => new[] { gap.From, gap.To }))
            .Concat(way.Jumps.Select(static jump => jump.Time)).Concat(slopes.Select(static slope => slope.From))
            .Concat(raised.Select(static part => part.From)).Concat(ShortPieces()).Distinct().Order()];
        for (var i = 1; i < cuts.Length; i++)
        {
            if (slopes.Exists(slope => slope.From <= cuts[i - 1] && slope.To >= cuts[i])) continue;
            if (raised.Exists(part => part.From <= cuts[i - 1] && part.To >= cuts[i])) continue;
            LayPiece(i, cuts[i - 1]);
            foreach (var (time, _) in way.Jumps)
                if (CourseWay.EyeAcross(time, cuts[i - 1]) is { } eye) LayPiece(i, eye);
        }

        way.Eye = null;

        void LayPiece(int i, double eye)
        {
            way.Eye = eye;
            var (from, to, style) = (cuts[i - 1], cuts[i], At(cuts[i - 1]));
            var heading = way.Heading(way.LegAt(from));
            var behind = way.IsCorner(from) ? At(i > 1 ? cuts[i - 2] : 0).Width / 2 : 0;
            var ahead = i < cuts.Length - 1 && way.IsCorner(to) ? At(to).Width / 2 : 0;
            var slab = LaySlab(parentAt(from), way.At(from) + heading * behind, way.At(to) + heading * ahead, style);
            if (gaps.Exists(gap => gap.From <= from && gap.To >= to))
            {
                slab.Get<MeshRenderer>()!.RemoveNow();
                return;
            }

            var look = style.Motion is null ? slab : Detach(slab, style.Material);
            var (start, first) = (from, -slab.Transform.LocalScale.Z / 2 - behind);
            foreach (var (leave, join) in Loops.Append((to, to)))
            {
                if (leave > to || join < start) continue;
                if (leave > start) LayLane(look, first + (float)(start - from) * Game.Hero.SPEED, first + (float)(leave - from) * Game.Hero.SPEED);
                start = join;
            }

            var comes = style.Lead is { } lead ? Math.Max(from - lead, 0) : way.Corners.LastOrDefault(corner => corner <= from - Foresight);
            style.Motion?.Invoke(look, comes, to + Hindsight);
        }
    }

    // Returns the times at which the floor is cut because its style asks for short pieces. No cut lies so close to a corner that a piece would be
    // shorter than the floor is wide.
    private IEnumerable<double> ShortPieces()
    {
        for (var i = 0; i < styles.Count; i++)
        {
            if (styles[i].Every is not { } every) continue;
            var room = styles[i].Width / Game.Hero.SPEED;
            var end = i + 1 < styles.Count ? styles[i + 1].From : way.Corners[^1];
            double[] ends = [styles[i].From, .. way.Corners.Where(corner => corner > styles[i].From && corner < end), end];
            for (var leg = 1; leg < ends.Length; leg++)
            {
                var count = (int)((ends[leg] - ends[leg - 1]) / every);
                for (var n = 1; n < count; n++)
                {
                    var cut = double.Lerp(ends[leg - 1], ends[leg], (double)n / count);
                    if (cut - ends[leg - 1] > room && ends[leg] - cut > room) yield return cut;
                }
            }
        }
    }

    // Adds a part of the lane along the middle of the path. The lane is darker where the line has been. `from` and `to` are distances from the middle
    // of the slab along its length.
    private static void LayLane(SceneObject slab, float from, float to)
    {
        const float line = 1, steps = 4;
        var (size, length) = (slab.Transform.LocalScale, to - from + line);
        var sides = Math.Clamp((int)MathF.Round(length * steps), 3, 128);
        var lane = new SceneObject("Lane", slab);
        lane.Transform.LocalPosition = new(0, 0.5f + Above / size.Y, (from + to) / 2 / size.Z);
        lane.Transform.LocalScale = new Vector3(line, 1, length * steps / sides) / size;
        lane.Dress($"Lane {sides}", slab.Get<MeshRenderer>()!.SharedMaterial);
    }

    // Separates the visible part of a slab from the collider that carries the line.
    public static SceneObject Detach(SceneObject slab, Material material)
    {
        slab.Get<MeshRenderer>()!.RemoveNow();
        var look = new SceneObject("Look", slab.Parent);
        look.Transform.LocalPosition = slab.Transform.LocalPosition;
        look.Transform.LocalEulerAngles = slab.Transform.LocalEulerAngles;
        look.Transform.LocalScale = slab.Transform.LocalScale;
        return look.Dress("Cube", material);
    }

    public static SceneObject LaySlab(SceneObject parent, Vector3 from, Vector3 to, FloorStyle style)
    {
        var way = (to - from) with { Y = 0 };
        from -= Vector3.Normalize(way) * Seam;
        var slab = new SceneObject("Floor", parent) { Layer = Ground };
        slab.Transform.LocalPosition = ((from + to) / 2) with { Y = style.Height - style.Thickness / 2 };
        slab.Transform.LocalEulerAngles = new(0, MathF.Round(MathF.Atan2(way.X, way.Z) * Maths.Degrees), 0);
        slab.Transform.LocalScale = new(style.Width, style.Thickness, way.Length() + Seam);
        slab.Add<BoxCollider>();
        return slab.Dress("Cube", style.Material);
    }
}
