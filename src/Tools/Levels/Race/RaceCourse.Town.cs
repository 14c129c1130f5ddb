using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The town beside the road.
internal sealed partial class RaceCourse
{
    private static float RightEdge => Edge + Lanes * LaneWidth;

    private void BuildTown()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 12, every: 4).Index())
        {
            if (IsAtSea(time) || IsAmongRivers(time) || IsInCanyon(time)) continue;
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                // No street lamps or houses stand near the finish.
                if (time > course.Song.End - 6 && time < course.Song.End + 6) continue;
                // No street lamps or houses stand on the right near the two ends of the bridge.
                if (side > 0 && time > alights && time < course.Phrase(6) + 6) continue;
                // On the left near the start, a street lamp would stand before the path.
                if (side < 0 && z < 24) continue;
                var x = side < 0 ? Edge - 1.6f : RightEdge + 1.6f;
                Stand(Motorway.Lamp(9, -2.4f * side, paints.Steel, paints.Lamp), new(x, -Depth, z));
                course.Root.Glow(new(x - 2.4f * side, 0.03f - Depth, z), 11, paints.Halo, new(0.5f, 0.3f, 0.12f), tilt: 90);
                // There are no houses near the start.
                if (time < 9) continue;
                var (width, height) = (7 + 5 * Any(i, side + 3), 7 + 17 * Any(i, side + 5));
                Stand(Motorway.Tower(i * 2 + side, width, height, side < 0, paints.Walls, paints.Windows),
                    new(x + side * (3 + width / 2 + 6 * Any(i, side + 7)), -Depth, z + 8), isReflected: false);
            }
        }

        PlantPalms();
        CrossTheBridge();
    }

    // Plants dark palms along the road into the sunrise and beside the finish.
    private void PlantPalms()
    {
        var end = course.Song.End;
        // On the left they would cover the snail.
        foreach (var (i, time) in course.Beats(course.Phrase(6) + 1.5, end - 4, every: 5).Index())
            Plant(i, RightEdge + 2, time, 9);
        // The palms at the finish shoot up when the snail in the sun has set.
        foreach (var (i, (aside, late)) in new[] { (-27, -0.6), (-36, 0.8), (-46, -1.4), (26, -0.2), (35, 1), (45, -0.8) }.Index())
            Plant(i, course.On(end).Place.X + aside, end + late, 12, course.Bar(46.5) + 0.06 * i);

        void Plant(int number, float x, double time, float height, double comes = 0)
        {
            var palm = new SceneObject("Palm");
            palm.Transform.LocalEulerAngles = new(0, 360 * Any(number, 81), 0);
            palm.Part("Shoots up", default).Grows(comes, 0.6f)
                .Take(Woods.Palm(0, course.Beat, height + 3 * Any(number, 80), paints.Vault, paints.Vault).Within(time - 8, time + 5));
            course.Put(palm, course.On(Math.Min(time, end)).Straight with { Place = new(x, -Depth, CourseWay.Ahead(time)) });
        }
    }
}
