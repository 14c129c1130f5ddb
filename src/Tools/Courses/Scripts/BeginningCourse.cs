/*
 * Lays the stepped floors, then puts a stone beyond every tap of the song, rising from 6 units
 * below, and columns along every second beat, on alternating sides.
 */
using System.Numerics;

namespace Segno.Tools;

/// <summary>Broad steps that lead down into the valley, a stone behind every turn.</summary>
internal static class BeginningCourse
{
    public static void Build(CourseBuilder course)
    {
        var stone = CourseBuilder.Material("Obstacle");
        course.Floor(0, width: 3);
        course.Floor(course.Bar(8), drop: 1.2f);
        course.Floor(course.Bar(12), width: 2.6f, drop: 1.5f);
        course.Floor(course.Bar(20), width: 2.8f, drop: 1.2f);
        course.Floor(course.Bar(23), drop: 1.2f);
        course.Floor(course.Bar(25) + 0.3, width: 2.6f, drop: 1.5f);

        foreach (var tap in course.Song.Taps)
            course.Solid("Cube", course.Beyond(tap, 1.2f), new(1.2f, 0.6f, 1.2f), stone).ArriveAt(tap - 1.5, from: new(0, -6, 0));
        foreach (var (beat, time) in course.Beats(0, course.Song.End, every: 2).Index())
        {
            // Remainders of the running number vary the size without chance: number 3 gives 2 wide
            // and 4 + 15 % 7 = 5 high.
            var size = new Vector3(2 + beat % 3, 4 + beat * 5 % 7, 2 + beat % 3);
            course.Solid("Cube", course.Side(time, beat % 2 == 0, 9 + beat * 3 % 5).Up(-size.Y - 3), size, stone);
        }
    }
}
