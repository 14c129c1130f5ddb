using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sundials, the kings with long shadows, and the gorge.
internal sealed partial class DesertCourse
{
    private const float DialSize = 30;

    // The line starts on a sundial and finishes on another one.
    private void SetUpTheClocks()
    {
        SetUp(0.01, 0, 0, 1);
        SetUp(course.Song.End, 12, course.Phrase(8), 1.5f);

        void SetUp(double time, float ahead, double from, float size)
        {
            var middle = course.On(time).Straight.Moved(0, ahead).Up(-course.Depth);
            var dial = new SceneObject("Sundial");
            foreach (var (i, (share, paint)) in new[] { (1, paints.Accent), (0.95f, paints.Pale), (0.6f, paints.Accent), (0.58f, paints.Rise) }.Index())
                dial.Solid("Cylinder 48", new(0, 0.04f * (i + 1), 0), new Vector3(DialSize * share, 0.01f, DialSize * share) * size, paint);
            for (var hour = 0; hour < 12; hour++)
            {
                var (sin, cos) = MathF.SinCos(hour * MathF.Tau / 12);
                var length = hour % 3 == 0 ? 4.4f : 2.6f;
                dial.Solid("Cube", new Vector3(sin, 0, cos) * (0.45f * DialSize - length / 2) * size + new Vector3(0, 0.17f, 0),
                    new Vector3(hour % 3 == 0 ? 1.5f : 0.7f, 0.04f, length) * size, hour == 0 ? paints.Path : paints.Dark, new(0, hour * 30, 0));
                var stone = middle.Moved(0.58f * DialSize * size * sin, 0.58f * DialSize * size * cos);
                // At the finish, stones stand only on the far side of the dial.
                if ((time < 1 || cos > 0.2f) && course.TryTake(stone.Place, size, 3, time)) course.Put(DesertRocks.Mesa(hour, 1.7f * size, 3 * size, paints, layers: 2), stone);
            }

            // The hand of the sundial turns with the song.
            dial.Part("Hand", new(0, 0.2f, 0), new(0, time < 1 ? -36 : -104, 0)).Ticks(from, 3.5f * beat, 6, new(0, time < 1 ? -15 : 15, 0))
                .Take(DesertGiants.Shadow(0.62f * DialSize * size, paints.Deep));
            course.Put(dial, middle);
        }
    }

    // Stone kings rise out of the sand, and their shadows sweep over the path.
    private void CastLongShadows()
    {
        const float size = 10, length = 23;
        var from = shimmer + 0.1;
        foreach (var (i, time) in course.Beats(from + 0.9, course.Phrase(4) - 0.8, every: 5.5).Index())
        {
            var middle = course.Way.MeanX(time, 6, 0.1);
            // Only the first king of each row is near the path. The others fill wide windows.
            foreach (var aside in new[] { 10.5f, -18, 33, 55 })
            {
                var spot = course.On(time).Straight.Up(-course.Depth);
                spot = spot with { Place = spot.Place with { X = middle + aside } };
                course.TryTake(spot.Place, 2, size, time);
                var king = new SceneObject("King with a shadow");
                var comes = from + 2 * beat * i;
                king.Part("Sink", default).Leaves(Nightfall, new(0, -size, 0)).Part("Rise", default).Comes(comes, new(0, -size, 0), 0.8f).Take(DesertGiants.King(size, paints.Giant, paints.Accent))
                    // The star on his head makes the king recognisable from above.
                    .Solid("Star 5", new(0, 1.07f * size, 0), new(2.8f, 0.3f, 2.8f), paints.Accent);
                king.Part("Hand", new(0, 0.07f, 0), new(0, 286, 0)).Ticks(from + 3.5f * beat, 3.5f * beat, 7, new(0, -8, 0))
                    .Part("Fade", default).Swells(Nightfall, 1, 1, new(0.001f, 1, 0.001f)).Part("Shadow", default).Flows(comes, 1.6f, ease: Ease.OutCubic).Take(DesertGiants.Shadow(length, paints.Dusk));
                course.Put(king, spot);
            }
        }
    }

    // Layered rock stands on both sides of the path.
    private void CutTheGorge()
    {
        const float step = 8, room = 9;
        var (from, to) = (course.On(course.Bar(45.6)).Place.Z, course.On(course.Bar(49)).Place.Z);
        var gorge = new SceneObject("Gorge", course.Root);
        for (var (i, z) = (0, from); z < to; (i, z) = (i + 1, z + step))
            foreach (var side in new[] { -1, 1 })
            {
                var time = z / CourseWay.Ahead(1);
                var edge = side * Enumerable.Range(-12, 25).Max(near => side * course.On(time + 0.1 * near).Place.X);
                var (number, width) = (2 * i + side, 15 + 4 * Any(2 * i + side, 91));
                var height = 18 + 6 * Any(number, 92);
                var place = new Vector3(edge + side * (room + width / 2), course.On(time).Place.Y - course.Depth, z);
                course.TryTake(place, width / 2, 0, time);
                // The wall sinks after the line has passed, because it would fill the sides of a wide window.
                gorge.Part("Wall", place).Part("Sinks", default).Floats(time + 1.2, 1.8f, 1, new(0, 3 - height, 0))
                    .Take(DesertRocks.Mesa(number, width, height, paints, paints.Gorge));
                if (i % 2 == 0 && time < course.Bar(48.9)) Guard(time, edge, side);
            }

        // Adds a king of stone before the wall. He lifts his arms before the line passes, and then sinks.
        void Guard(double time, float edge, int side)
        {
            const float size = 15;
            var king = new SceneObject("Guard");
            king.Part("Sinks", default).Leaves(time + 0.3, new(0, -1.3f * size, 0), 1)
                .Take(DesertGiants.King(size, paints.Giant, paints.Accent, time - 2, time));
            var spot = course.On(time).Straight.Up(-course.Depth);
            course.Put(king, spot with { Place = spot.Place with { X = edge + side * 7.8f } });
        }
    }
}
