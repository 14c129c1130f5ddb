using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A sea in the style of old prints, seen from above: overlapping circles like scales.</summary>
internal sealed class PaperWaves(CourseBuilder course, BeginningColors colors, float depth)
{
    // Speed of the great wave towards the line, in units per second, and the seconds for which it rolls before it reaches the line.
    private const float Speed = 15, Approach = 4.6f;

    // Distance between two rows of the great wave, in world units.
    private const float Apart = 3.4f;

    private const float Radius = 12;

    // The great wave passes below the path. Then the water rises from this height to `Level`, within `Rising` seconds.
    private readonly float Low = 3 - depth;
    private const float Rising = 2.2f;

    // The outlines of the rings of each circle. Their radii are relative to the radius of the circle.
    private static readonly string[] Bands = [Band(1, 0.82f), Band(0.64f, 0.46f), Band(0.28f, 0.1f)];

    // The outline of a long, wavy line of foam.
    private static readonly string Ripple = Ink.Shape([.. Enumerable.Range(-28, 57).Select(static i => RippleAt(i, i % 2 == 0 ? 0.05f : 0.2f))
        .Concat(Enumerable.Range(-28, 57).Reverse().Select(static i => RippleAt(i, 0)))]);

    /// <summary>The height of the water, just below the path.</summary>
    public float Level { get; } = course.FloorAt(course.Phrase(6) + 4).Height - 1.7f;

    /// <summary>The time in seconds at which the water has risen.</summary>
    public double IsHigh => course.Phrase(6) + Rising;

    /// <summary>Returns the time in seconds at which the first row of the great wave reaches a position.</summary>
    public double Reaches(Vector3 place) => course.Phrase(6) + (course.On(course.Phrase(6)).Place.Z - 2 * Apart - place.Z) / Speed;

    /// <summary>Rolls a great wave from the horizon towards the line, and spreads the sea behind it.</summary>
    public void Spread()
    {
        // The sea appears at most this many seconds ahead of the line.
        const double sight = 9;
        var (from, to) = (course.Phrase(6), course.Phrase(8));
        var (near, far) = (CourseWay.Ahead(from - 3.4), CourseWay.Ahead(to + 4));
        var middle = course.On(from + 4).Straight;
        RollTheWave(from);
        for (var (row, ahead) = (0, far); ahead > near; row++, ahead -= Radius / 2)
        {
            var place = middle.Place with { Y = Level, Z = ahead };
            var waves = new SceneObject("Waves");
            var scales = waves.Part("Sinks", default).Leaves(to - 1.2 + 0.01 * row, new(0, -depth, 0), 1)
                .Part("Rises", default).Rises(from, new(0, Low, 0), Rising, Ease.InOutSine)
                .Part("Comes", default).Comes(Math.Max(Reaches(place), ahead / CourseWay.Ahead(1) - sight), new(0, -1.5f, 0), 0.15f, Ease.OutQuad);
            // A flat strip covers the land below the waves.
            scales.Solid("Cube", new(0, -0.1f, Radius / 2), new(20 * Radius, 0.05f, Radius), colors.Land);
            for (var column = -3; column <= 3; column++)
                // The innermost rings have a lighter colour.
                foreach (var (i, band) in Bands.Index())
                    scales.Solid("Plate " + band, new(2 * Radius * column + row % 2 * Radius, 0, 0), new(Radius, 0.03f, Radius), i == 2 ? colors.Peak : colors.Hill);
            course.Put(waves, middle with { Place = place });
        }
    }

    /// <summary>With each of the given notes, a line of foam runs from the player to the horizon.</summary>
    public void SendFoam(IReadOnlyList<double> notes, double ends)
    {
        const float seconds = 4.5f;
        const float behind = 48;
        var start = course.On(notes[0]).Straight;
        var foam = course.Root.Part("Foam", start.Place with { Y = Level + 0.25f, Z = start.Place.Z - behind });
        var sinks = foam.Part("Sinks", default).Leaves(ends - 1.2, new(0, -depth, 0), 1);
        foreach (var note in notes)
        {
            // Each line has a component of its own. Otherwise a run could begin with another line than the run before.
            var line = sinks.Part("Comes", default).Comes(note, default, 0.05f).Part("Line", default);
            line.Solid("Plate " + Ripple, default, new(7, 0.02f, 3.2f), colors.Foam);
            foam.CallsOnce(note, line.Add<GroundWave>(static wave => wave.duration = seconds), nameof(GroundWave.Animate));
        }
    }

    // Three rows of paper waves with foam on their crests roll towards the line and pass below the path.
    private void RollTheWave(double time)
    {
        const int crests = 9;
        const float width = 13, behind = 2.4f;
        var piece = new SceneObject("Great wave");
        var rolls = piece.Part("Rolls", default).Passes(time, new(0, 0, -Speed), Approach, behind).Part("Sinks", default).Leaves(time + 0.1, new(0, 0.6f * Low - 4, 0), 0.7f)
            .Part("Rises", default).Flows(time - Approach, 1.2f, isUpwards: true);
        foreach (var (row, (height, paint)) in new[] { (7.6f, colors.Swell), (5.4f, colors.Hill), (3.2f, colors.Land) }.Index())
        {
            var side = row % 2 == 0 ? 1 : -1;
            var wave = rolls.Part("Wave", new(4.2f * row, -1, -Apart * row), new(22, 0, 0)).Floats(time - Approach, 1.1f, 6, new(2.4f * side, 0.7f, 0));
            wave.Board(Crest(crests), new(0, 0, 0.2f), side * width, height + 0.9f, 0.1f, colors.Foam);
            wave.Board(Crest(crests), default, side * width, height, 0.1f, paint);
        }

        course.Put(piece, course.On(time).Straight with { Place = course.On(time).Place with { Y = Level + Low } });
    }

    private static Vector2 RippleAt(int number, float above) => new(number / 2f, 0.3f * MathF.Sin(number * 1.3f) + above);

    // Returns the outline of a long wave whose crests curl over. The crests are one unit apart.
    private static string Crest(int crests)
    {
        Vector2[] curl = [new(0, 0.5f), new(0.2f, 0.54f), new(0.42f, 0.68f), new(0.6f, 0.88f), new(0.78f, 0.99f), new(0.96f, 1), new(1.12f, 0.9f),
            new(1.2f, 0.74f), new(1.1f, 0.8f), new(1.06f, 0.68f), new(0.98f, 0.78f), new(0.9f, 0.62f)];
        var top = Enumerable.Range(-crests, 2 * crests).SelectMany(crest => curl.Select(corner => corner + new Vector2(crest, 0)));
        Vector2[] foot = [new(crests, 0.5f), new(crests, 0), new(-crests, 0)];
        return string.Join(' ', top.Concat(foot).Select(static corner => FormattableString.Invariant($"{corner.X:0.##},{corner.Y:0.##}")));
    }

    // Returns the outline of a ring without the parts that the nearer circles cover.
    private static string Band(float outer, float inner)
    {
        const int pieces = 10;
        Vector2[] nearer = [new(1, -0.5f), new(-1, -0.5f), new(0, -1)];
        var corners = Arc(outer).Concat(Arc(inner).Reverse());
        return string.Join(' ', corners.Select(static corner => FormattableString.Invariant($"{corner.X:0.###},{corner.Y:0.###}")));

        IEnumerable<Vector2> Arc(float radius)
        {
            var lowest = Enumerable.Range(0, 180).Select(static step => MathF.PI / 2 - step * 0.01f)
                .TakeWhile(angle => nearer.All(middle => Vector2.Distance(At(angle), middle) >= 1)).Last();
            return Enumerable.Range(0, pieces + 1).Select(i => At(lowest + (MathF.PI - 2 * lowest) * i / pieces));

            Vector2 At(float angle) => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }
    }
}
