using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about one open lace. The hero does not see it, because hair hangs over its eyes. The lace trips it, ties it up, spins it, and winds it up, until it is
/// the knot of a bow. The loops of the bow are wings. They come loose once more, and the line ties them.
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
    private readonly Lace lace;
    private readonly Cocoon cocoon;
    private readonly LacedBoot boot;
    private readonly Mop hero;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        (lace, cocoon, boot, hero) = (new(paints), new(paints), new(paints), new(paints));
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
        const string mint = "8FE3C4 74CDAC", sky = "9EDBF7 80C5E6", cream = "FFF0D2 F5DDB0";
        Add(Trip, 1, 5, mint);
        Add(Pull, 5, 13, cream, new(-26, 0, 0), 2.4f);
        Add(Spin, 13, 21, sky, new(-22, 0, 0), 2.4f);
        Add(WindUp, 21, 29, mint, new(-26, 0, 0), 2.4f);
        Add(Unfold, 29, 37, cream, new(-28, 0, 0), 2.4f);
        Add(See, 37, 45, sky, new(-26, 0, 0), 2.4f);
        Add(ComeLoose, 45, 53, mint, new(-28, 0, 0), 2.4f);
        Add(TieTheWings, 53, 0, cream, new(-24, 0, 0), 2.5f);
    }

    // Adds a page that is visible from a bar to another one, or to the end of the song if `to` is 0. `colors` are those of the page and its shadows.
    private void Add(Action<SpringPage> draw, int from, int to, string colors, Vector3? view = null, float distance = 2)
    {
        var (start, end) = (course.Bar(from), to == 0 ? course.Song.End + 60 : course.Bar(to));
        var look = colors.Split(' ');
        course.Wear(paints.Write(look[0], look[1]), Pages.Appears(start), Pages.Cut);
        if (view is { } angles) course.Turn(start - 0.2, angles, ViewTurn, distance);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > start - 0.05 && tap < end - 0.05)];
        var page = course.AddPage(Pages.Appears(start), to == 0 ? end : Pages.Appears(end), paints.Page);
        // Pages have many layers, so the layers lie close together.
        var sheets = page.Part("Sheets", new(0, 0, -0.2f));
        sheets.Transform.LocalScale = new(1, 1, 0.12f);
        draw(new(sheets, taps));
        page.Within(start, end);
    }

    // Returns the pictures of a page, which move a little at each tap. Each one replaces the one before it at a bar, and lands with a short bounce.
    private SceneObject[] Pictures(SpringPage page, params double[] bars)
    {
        double[] times = [0, .. bars.Select(course.Bar), double.MaxValue];
        return [.. times.SkipLast(1).Select((time, i) => page.Root.Shown(time, times[i + 1])
            .Part("Lands", default).Stretches(time, new(1.12f, 0.88f, 1), 0.25f, Ease.OutBack)
            .Part("Pulses", default).Answers(PlayedNote.At(page.Taps), static pulse => (pulse.stretch, pulse.release) = (new(1.02f, 0.97f, 1), 0.3f)))];
    }

    // A page, and the times of the taps on it.
    private readonly record struct SpringPage(SceneObject Root, double[] Taps);
}
