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
            if (IsAtSea(time) || IsAmongRivers(time) || IsInTunnel(time)) continue;
            var z = CourseWay.Ahead(time);
            foreach (var side in new[] { -1, 1 })
            {
                // No lamps or houses stand near the finish.
                if (time > course.Song.End - 6 && time < course.Song.End + 6) continue;
                // No lamps or houses stand on the right while the moon is visible there.
                if (side > 0 && time > alights && time < course.Phrase(6) + 6) continue;
                var x = side < 0 ? Edge - 1.6f : RightEdge + 1.6f;
                Stand(Motorway.Lamp(9, -2.4f * side, paints.Steel, paints.Lamp), new(x, -Depth, z));
                // Near the start, lamps on the left have no pool of light.
                if (side > 0 || MathF.Abs(z) > 12) course.Root.Glow(new(x - 2.4f * side, 0.03f - Depth, z), 11, paints.Halo, new(0.5f, 0.3f, 0.12f), tilt: 90);
                // There are no houses near the start.
                if (time < 9) continue;
                var (width, height) = (7 + 5 * Any(i, side + 3), 7 + 17 * Any(i, side + 5));
                Stand(Motorway.Tower(i * 2 + side, width, height, side < 0, paints.Walls, paints.Windows),
                    new(x + side * (3 + width / 2 + 6 * Any(i, side + 7)), -Depth, z + 8), isReflected: false);
            }
        }

        CrossTheBridge();
    }
}
