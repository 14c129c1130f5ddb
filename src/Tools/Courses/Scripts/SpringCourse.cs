namespace Segno.Tools;

internal static class SpringCourse
{
    public static void Build(CourseBuilder course)
    {
    }
}
