using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages of cut paper about a caterpillar that has many boots, but only one lace: the white line. The caterpillar ties its own boots together, falls, and gets
/// tangled up in a cocoon. The cocoon is the knot of a bow, and the bow is a butterfly.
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
    private readonly LacedCaterpillar hero;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        hero = new(paints);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        // The path lies in the lower part of the window, below the figures.
        course.CameraShift = new(0, 17, 0);
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        (course.Zoom, course.View) = (2.3f, new(-23, 0, 0));
        const string lilac = "C9B4EA 2B1740 7E5240", green = "DDEBB0 2B1740 7E5240", red = "D42E2A 2B1740 A81C2C", rain = "7257AB 23133A 9A82CE";
        Add(TightenTheLace, 1, 5, lilac);
        Add(Stumble, 5, 9, green, new(-30, 0, 0), 2.3f);
        Add(LookThroughTheEyelet, 9, 13, red, new(-24, 0, 0), 2.4f);
        Add(ChaseTheEnd, 13, 17, lilac, new(-20, 0, 0), 2.4f);
        Add(LaceTheBelly, 17, 21, "8C5B45 2B1740 3A2220", new(-20, 0, 0), 2.4f);
        Add(KnotItself, 21, 25, lilac, new(-28, 0, 0), 2.4f);
        Add(RollDownhill, 25, 29, "DDEBB0 2B1740 7FA83A", new(-30, 0, 0), 2.3f);
        Add(RainBoots, 29, 33, rain, new(-24, 0, 0), 2.3f);
        Add(SpinTheCocoon, 33, 37, rain, new(-30, 0, 0), 2.3f);
        Add(Wink, 37, 41, "8E76BD 23133A 5A4390", new(-30, 0, 0), 2.3f);
        Add(TieTheBow, 41, 45, "A9CB58 2B1740 7E5240", new(-30, 0, 0), 2.4f);
        Add(TakeOff, 45, 49, lilac, new(-26, 0, 0), 2.4f);
        Add(PullOutTheLace, 49, 53, green, new(-28, 0, 0), 2.4f);
        Add(FillTheSky, 53, 57, "8A63C4 2B1740 4F2F2A", new(-28, 0, 0), 2.3f);
        Add(LeaveTheBoots, 57, 0, lilac, new(-22, 0, 0), 2.5f);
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
        // Pages have many layers of paper, so the layers lie close together.
        var papers = page.Part("Papers", default);
        papers.Transform.LocalScale = new(1, 1, 0.3f);
        draw(new(papers, from, taps));
        page.Within(start - 1, end);
    }

    // Returns the starts of the second, the third and the fourth bar of a page.
    private double[] Later(SpringPage page) => [.. Enumerable.Range(1, 3).Select(i => course.Bar(page.Bar + i))];

    // A page, the number of its first bar, and the times of the taps on it.
    private readonly record struct SpringPage(SceneObject Root, int Bar, double[] Taps);
}
