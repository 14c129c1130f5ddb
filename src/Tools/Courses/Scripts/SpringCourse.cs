namespace Segno.Tools;

/// <summary>A path through a young wood.</summary>
internal static class SpringCourse
{
    public static void Build(CourseBuilder course)
    {
        var (trunk, leaves) = (CourseBuilder.Material("Obstacle"), CourseBuilder.Material("Ground"));
        course.Floor(0, width: 2.8f);
        course.Floor(course.Song.Crowns[0] + 0.3, width: 2.6f, drop: 1.5f);
        course.Floor(course.Song.Crowns[1] + 0.3, drop: 1.5f);

        foreach (var (tree, time) in course.Beats(0, course.Song.End, every: 2).Index())
        {
            var height = 3 + tree * 3 % 4;
            var spot = course.Side(time, tree % 2 == 0, 7.5f + tree * 2 % 5).Up(-3);
            course.Solid("Prism 6", spot, new(0.6f, height, 0.6f), trunk);
            course.Solid("Cone 7", spot.Up(height - 1), new(3.4f, 4, 3.4f), leaves);
        }
    }
}
