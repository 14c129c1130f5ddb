using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// At the climax, both dragons lift the road together, and then they coil around the pearl.
internal sealed partial class ChinaCourse
{
    private SerpentWay LiftTheRoad(bool isGolden)
    {
        const double lead = 2.2, step = 0.3;
        var side = isGolden ? 1 : -1;
        var (from, leaves) = (course.Bar(43.3), course.Song.End - 3.2);
        var flank = course.Beats(from - 4, leaves + lead, step / beat).Select(time => Beside(time)).ToArray();
        Vector3[] coil = [.. Coil(side).Select(place => PearlPlace + place)];
        var first = (float)(4 / step);
        var way = Way(course.Root, [(from, first), (leaves, flank.Length - 1), (course.Song.End - 0.4, flank.Length + coil.Length - 1.4f), (course.Song.End + 40, flank.Length + coil.Length - 1.3f)],
            [.. flank, .. coil]);
        return way;

        Vector3 Beside(double time)
        {
            var wave = MathF.Sin((float)(time / bar) * MathF.Tau / 2);
            return new(MiddleAt(time) + side * (8 + 0.8f * wave), course.RaisedAt(time) - 1.2f + 1.2f * side * wave, CourseWay.Ahead(time));
        }
    }

    // Returns the places around the pearl, relative to its middle. At the top, the neck bends towards the player, so that the dragon's face is upright.
    private static Vector3[] Coil(int side) =>
    [
        new(10 * side, -4, -4), new(9.6f * side, 1, 1), new(7.5f * side, 6, 3), new(2 * side, 9.4f, 3), new(-3.5f * side, 10, 1), new(-5 * side, 9.4f, -3), new(-4.6f * side, 8.4f, -7),
        new(-3.8f * side, 7.4f, -11), new(-3 * side, 6.4f, -15),
    ];
}
