namespace Segno.Tools;

internal static class BeginningCourse
{
    public static void Build(CourseBuilder course)
    {
    }
}
