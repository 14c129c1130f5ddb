using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Pages about a caterpillar whose hair hangs over its eyes, so that it does not see its open lace. The lace winds around it and becomes a cocoon. The line
/// pulls its end, and the cocoon becomes a bow, whose loops are the wings of a moth. At the end, this bow ties up the hair of a young caterpillar, which sees.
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
    private readonly Mop hero, young;
    private readonly LaceMoth moth;

    private SpringCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        (lace, cocoon) = (new(paints), new(paints));
        boot = new(paints, lace);
        hero = new(paints, paints.Violet);
        young = new(paints, paints.Coral);
        moth = new(lace, hero);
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
        const string mint = "8FE3C4 0B4F43 74CDAC", sky = "9EDBF7 0B4F43 80C5E6", rose = "FFB9CB 0B4F43 F59DB4", hair = "EF6A48 0B4F43 74CDAC";
        Add(StepOnTheLace, 1, 5, mint);
        Add(PileUp, 5, 9, rose, new(-30, 0, 0), 2.3f);
        Add(PullTheLace, 9, 13, sky, new(-24, 0, 0), 2.4f);
        Add(Spin, 13, 17, mint, new(-20, 0, 0), 2.4f);
        Add(WindUp, 17, 21, rose, new(-20, 0, 0), 2.4f);
        Add(LoseTheBoots, 21, 25, sky, new(-28, 0, 0), 2.4f);
        Add(LoseTheHair, 25, 29, mint, new(-30, 0, 0), 2.3f);
        Add(PullTheEnds, 29, 33, rose, new(-24, 0, 0), 2.3f);
        Add(TieTheBow, 33, 37, sky, new(-30, 0, 0), 2.3f);
        Add(OpenTheEyes, 37, 41, mint, new(-30, 0, 0), 2.3f);
        Add(Fly, 41, 45, rose, new(-30, 0, 0), 2.4f);
        Add(FindTheYoung, 45, 49, hair, new(-26, 0, 0), 2.4f);
        Add(LiftTheHair, 49, 53, sky, new(-26, 0, 0), 2.4f);
        Add(TieTheFringe, 53, 57, rose, new(-26, 0, 0), 2.4f);
        Add(TieTheBoot, 57, 0, mint, new(-22, 0, 0), 2.5f);
    }

    // Adds a page that is visible from a bar to another one, or to the end of the song if `to` is 0. `colors` are those of the page, the path and the field.
    private void Add(Action<SpringPage> draw, int from, int to, string colors, Vector3? view = null, float distance = 2)
    {
        var (start, end) = (course.Bar(from), to == 0 ? course.Song.End + 60 : course.Bar(to));
        var look = colors.Split(' ');
        course.Wear(paints.Write(look[0], look[1], look[2]), Pages.Appears(start), Pages.Cut);
        if (view is { } angles) course.Turn(start - 0.2, angles, ViewTurn, distance);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > start - 0.05 && tap < end - 0.05)];
        var page = course.AddPage(Pages.Appears(start), to == 0 ? end : Pages.Appears(end), paints.Page);
        // Pages have many layers, so the layers lie close together.
        var sheets = page.Part("Sheets", new(0, 0, -0.2f));
        sheets.Transform.LocalScale = new(1, 1, 0.12f);
        draw(new(sheets, from, taps));
        page.Within(start, end);
    }

    // Returns a time on a page, in bars after its start.
    private double After(SpringPage page, double bars) => course.Bar(page.Bar + bars);

    // Returns the first and the second picture of a page, which move a little at each tap. The second one replaces the first one after `bars` bars, and lands
    // with a short bounce.
    private (SceneObject First, SceneObject Second) Change(SpringPage page, double bars)
    {
        var time = After(page, bars);
        return (Pulses(page.Root.Shown(0, time)),
            Pulses(page.Root.Shown(time).Part("Lands", default).Stretches(time, new(1.16f, 0.84f, 1), 0.25f, Ease.OutBack)));

        SceneObject Pulses(SceneObject part) => part.Part("Pulses", default)
            .Answers(PlayedNote.At(page.Taps), static pulse => (pulse.stretch, pulse.release) = (new(1.03f, 0.96f, 1), 0.3f));
    }

    // A page, the number of its first bar, and the times of the taps on it.
    private readonly record struct SpringPage(SceneObject Root, int Bar, double[] Taps);
}
