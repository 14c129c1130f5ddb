namespace Segno.Tools;

/// <summary>A narrow bridge over the keys of a piano.</summary>
internal static class PianoCourse
{
    public static void Build(CourseBuilder course)
    {
        var (white, black) = (CourseBuilder.Material("Ground"), CourseBuilder.Material("Obstacle"));
        course.Floor(0, width: 2.6f, thickness: 0.6f);
        course.Floor(course.Song.Crowns[0] + 0.4, width: 2.4f, drop: 1.5f);
        course.Floor(course.Song.Crowns[1] + 0.2, drop: 1.2f);

        foreach (var (key, time) in course.Beats(0, course.Song.End).Index())
        {
            course.Solid("Cube", course.Left(time, 7).Turned(45).Up(-6), new(6, 1, 4.6f), white);
            course.Solid("Cube", course.Right(time, 7).Turned(45).Up(-6), new(6, 1, 4.6f), white);
            if (key % 7 is 2 or 6) continue;
            course.Solid("Cube", course.Left(time, 5).Turned(45).Moved(0, 2.6f).Up(-5), new(3, 1, 2), black);
            course.Solid("Cube", course.Right(time, 5).Turned(45).Moved(0, 2.6f).Up(-5), new(3, 1, 2), black);
        }
    }
}
