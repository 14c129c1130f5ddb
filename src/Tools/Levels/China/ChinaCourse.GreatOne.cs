using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The mother of the one that leads. One long flight, and for most of it she swims below the water.
internal sealed partial class ChinaCourse
{
    // Of the ring that she makes of herself around the finish.
    private const float RingRadius = 9.8f;

    private static Quaternion FeastTurn => Maths.FromEuler(new(0, FeastView, 0));

    private void RaiseTheGreatOne()
    {
        var rises = course.Bar(22);
        List<(double Time, Vector3 Place)> flight = [.. Greet(), .. Soar(rises), .. Coil(), .. Dance(rises), .. Ring()];
        var way = CourseBuilder.Trace(new SceneObject("Way of the great one", course.Root), [.. flight.Select(static point => point.Time)], time =>
        {
            var next = Math.Clamp(flight.FindIndex(point => point.Time > time), 1, flight.Count - 1);
            var (start, end) = (flight[next - 1], flight[next]);
            return Vector3.Lerp(start.Place, end.Place, (float)((time - start.Time) / (end.Time - start.Time)));
        });
        GreatDragon.Build(way, rises + 8.9, paints).SetParent(course.Root);
    }

    // Her back stands out of the water before the moon; with the first bars she leaps over the path, and dives.
    private static IEnumerable<(double Time, Vector3 Place)> Greet() =>
    [
        (-2.6, new(38, -6, 52)), (-2.2, new(33, 4, 51)), (-1.8, new(28, -5, 50)), (-1.3, new(22, 6.5f, 48)), (-0.8, new(16, -3, 46)),
        (-0.4, new(14, 2, 43)), (0, new(14.5f, 8.5f, 40)), (0.6, new(16, 12, 40)), (1.2, new(13, 11.5f, 43)), (1.8, new(7, 5, 46)), (2.2, new(4, -7, 49)),
        (3.2, new(9, -7, 74)), (3.9, new(12, 7, 78)), (4.6, new(16, 11, 82)), (5.3, new(21, 6, 85)), (5.9, new(26, -8, 88)), (7, new(34, -20, 96)),
    ];

    // She leaps over the path, rises before the moon, and comes back close over whoever looks.
    private IEnumerable<(double Time, Vector3 Place)> Soar(double from) => SeenFromTheLine(from,
        (-4, new(34, -20, 36)), (-0.8, new(34, -12, 36)), (0.6, new(19, -3, 33)), (1.7, new(7, 9, 31)), (2.9, new(-8, 7, 30)),
        (4, new(-19, -5, 31)), (5, new(-18, -12, 38)),
        (5.7, new(-9, -4, 42)), (6.6, new(-1, 9, 43)), (7.5, new(6, 15, 39)), (8.3, new(5, 12.5f, 28)), (9.1, new(1.5f, 14.5f, 9)),
        (9.7, new(-0.8f, 18.5f, -6)), (10, new(-1, 21.5f, -13.5f)), (10.3, new(-1, 26, -21)),
        (11.1, new(-2, 29, -46)), (12.1, new(-8, 24, -80)), (13.5, new(-12, -14, -104)));

    // Arch after arch over the path; they stand still while she glides through them, and the line comes after her.
    private IEnumerable<(double Time, Vector3 Place)> Coil()
    {
        const float broad = 9.6f, top = 11, foot = -5, step = 0.125f;
        const double ahead = 2.5;
        var (from, to, arch) = (course.Phrase(6) + 2 * beat, course.Phrase(7) - 2 * beat, 3 * beat);
        yield return (from - 2, FromTheLine(from - 2, new(-20, -20, 40)));
        for (var i = 0; from + i * step * arch < to; i++)
        {
            var time = from + i * step * arch;
            var (sin, place) = (MathF.Sin(MathF.PI * (step * i - 0.5f)), time + ahead);
            yield return (time, new(MiddleAt(place) + broad * sin, float.Lerp(top, foot, sin * sin), CourseWay.Ahead(place)));
        }

        yield return (to + 1, FromTheLine(to + 1, new(30, -20, 40)));
    }

    // Once more back and forth, at the height of the feast.
    private IEnumerable<(double Time, Vector3 Place)> Dance(double from) => SeenFromTheLine(from, [.. new (double Time, Vector3 Place)[]
    {
        (36.4, new(34, -12, 46)), (37.6, new(20, -2, 46)), (38.8, new(7, 11, 45)), (40, new(-8, 9, 45)), (41.2, new(-20, -8, 46)),
    }.Select(static point => (point.Time, Vector3.Transform(point.Place, FeastTurn)))]);

    // Then she lies around the finish, and the line runs through her.
    private IEnumerable<(double Time, Vector3 Place)> Ring()
    {
        const float round = 2.9f, step = 0.1f;
        var (from, middle) = (course.Song.End - 4.4, course.On(course.Song.End).Place + new Vector3(0, 5.6f, 12));
        for (var i = 0; i * step < 24; i++)
        {
            var (sin, cos) = MathF.SinCos(i * step / round * MathF.Tau - 2.4f);
            yield return (from + i * step, middle + new Vector3(RingRadius * sin, RingRadius * cos, 0));
        }
    }

    private IEnumerable<(double Time, Vector3 Place)> SeenFromTheLine(double from, params (double Time, Vector3 Place)[] flight) =>
        flight.Select(point => (from + point.Time, FromTheLine(from + point.Time, point.Place)));

    private Vector3 FromTheLine(double time, Vector3 place) => place + new Vector3(MiddleAt(time), 0, CourseWay.Ahead(time));
}
