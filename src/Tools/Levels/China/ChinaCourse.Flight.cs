using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// At the climax, both dragons lift the road together, and then they coil around the pearl.
internal sealed partial class ChinaCourse
{
    // Keeps other scenery out of the way of the dragons.
    private void KeepFlanksFree()
    {
        foreach (var time in course.Beats(Flight.From, Flight.To))
            foreach (var side in new[] { -1, 1 }) course.KeepFree(new(MiddleAt(time) + 9.4f * side, -Depth, CourseWay.Ahead(time)), 3.4f, time);
    }

    private SerpentWay LiftTheRoad(bool isGolden)
    {
        const double step = 0.3, before = 4;
        var side = isGolden ? 1 : -1;
        var from = Flight.From;
        var leaves = course.Song.End - 3.2;
        var end = course.Song.End;
        Vector3[] flank = [.. course.Beats(from - before, leaves + 2.4, step / beat).Select(BesideTheRoad)];
        Vector3[] coil = [.. Coil(side).Select(place => PearlPlace + place)];
        // The heads come from behind the line and overtake it.
        var rest = flank.Length + coil.Length - 1.4f;
        return Way(course.Root, [(from, (float)((before + 0.6) / step)), (leaves, flank.Length - 1), (end - 0.5, rest), (end + 40, rest + 0.1f)], [.. flank, .. coil]);

        Vector3 BesideTheRoad(double time)
        {
            var wave = MathF.Sin((float)(time / bar) * MathF.PI);
            var depth = 9 * (float)Math.Clamp((from + 1.3 - time) / 1.2, 0, 1);
            // At the end, the dragons swim around the flowers.
            var around = 5.2f * (float)Math.Clamp((time - end + 3.6) / 1.4, 0, 1);
            var aside = side * (9.4f + 0.8f * wave + around);
            return new(MiddleAt(Math.Min(time, end)) + aside, course.RaisedAt(time) - 1.2f + 1.2f * side * wave - depth, CourseWay.Ahead(time));
        }
    }

    // Returns the places around the pearl, relative to its middle. At the top, the neck bends towards the player, so that the dragon's face is upright.
    private static Vector3[] Coil(int side) =>
    [
        new(11 * side, -5, -3), new(10 * side, 0, 1), new(8.4f * side, 5.5f, 3), new(4 * side, 9.6f, 4), new(-1.5f * side, 11.6f, 3),
        new(-5 * side, 12.4f, -1), new(-4.9f * side, 11.4f, -5), new(-4.1f * side, 10, -9), new(-3.2f * side, 8.6f, -13),
    ];
}
