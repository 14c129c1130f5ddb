namespace Segno.Tools;

internal static class PianoCourse
{
    public static void Build(CourseBuilder course)
    {
    }
}
