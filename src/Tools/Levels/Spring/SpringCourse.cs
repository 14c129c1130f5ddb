using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pages about a caterpillar in rubber boots. The rain fills the boots, and when the caterpillar has become a butterfly, they are too heavy to fly with.
/// It turns upside down, pours out the water, and flies.
/// </summary>
internal sealed partial class SpringCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly SpringPaints paints = new();
    private readonly float beat;
    private readonly BootedCreature hero;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        hero = new(paints, beat);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.Zoom, course.View) = (2, new(-34, 0, 0));
        Add(LookOutOfTheBoot, 1, 5, "FFC93C 12372F F0A92C");
        Add(MarchPast, 5, 9, "A6E0EA 12372F 4BA67C", new(-34, 0, 0));
        Add(StampSoles, 9, 13, "FFE9CB 12372F F3D2A6", new(-20, 0, 0));
        Add(LookIntoTheBoot, 13, 17, "8E1620 F0A03C 6E0F1B", new(-30, 0, 0));
        Add(WaitForTheDrop, 17, 21, "FFC4BC 12372F F0A59E", new(-36, 0, 0));
        Add(StandInTheFlood, 21, 25, "FFC93C 12372F F0A92C", new(-34, 0, 0));
        Add(Submerge, 25, 29, "FFC93C 12372F F0A92C", new(-36, 0, 0));
        Add(FillTheBoots, 29, 33, "17376E 5FA8E0 3564B8", new(-14, 0, 0), 2.2f);
        Add(HangInTheRain, 33, 37, "17376E 5FA8E0 3564B8", new(-36, 0, 0));
        Add(Hatch, 37, 41, "BFE8C4 12372F 93D0A4", new(-34, 0, 0));
        Add(PullAtTheBoots, 41, 45, "FFC93C 12372F F0A92C", new(-34, 0, 0));
        Add(PourOut, 45, 49, "FFC4BC 12372F F0A59E", new(-30, 0, 0));
        Add(Fly, 49, 54, "A6E0EA 12372F 7CCBDD", new(-32, 0, 0));
        Add(FlyNearer, 54, 57, "FFE9CB 12372F F3D2A6", new(-34, 0, 0));
        Add(JumpIntoThePuddle, 57, 0, "FFC93C 12372F 4BA67C", new(-36, 0, 0));
    }

    // Adds a page that is visible from a bar to another one, or to the end of the song if `to` is 0. `colors` are those of the page, the path and the land.
    private void Add(Action<SpringPage> draw, int from, int to, string colors, Vector3? view = null, float distance = 2)
    {
        var (start, end) = (course.Bar(from), to == 0 ? course.Song.End + 60 : course.Bar(to));
        var look = colors.Split(' ');
        course.Wear(paints.Write(look[0], look[1], look[2]), Pages.Appears(start), Pages.Cut);
        if (view is { } angles) course.Turn(start - 0.2, angles, ViewTurn, distance);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > start - 0.05 && tap < end - 0.05)];
        var page = course.AddPage(Pages.Appears(start), to == 0 ? end : Pages.Appears(end), paints.Page);
        draw(new(page, from, taps));
        page.Within(start - 1, end);
    }

    // A page, the number of its first bar, and the times of the taps on it.
    private readonly record struct SpringPage(SceneObject Root, int Bar, double[] Taps);
}
