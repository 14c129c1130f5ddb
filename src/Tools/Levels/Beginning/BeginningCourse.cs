using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A sheet of paper with one bent corner wants to fly. It folds itself into a plane, a hare and a pinwheel, and fails each time. Then it bends the other
/// corner, too, and has two wings.
/// </summary>
internal sealed class BeginningCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    // Seconds after a beat at which a fold that belongs to this beat ends.
    private const double Late = 0.1;

    // The way of the bird from far away to the player, in units of the page. The turns are in degrees.
    private static readonly (double Bar, float X, float Y, float Size, float Turn)[] Loop =
    [
        (33, -3, 7.2f, 0.6f, 30), (33.5, -0.6f, 8, 0.6f, -20), (34, 2.6f, 7, 0.7f, -50), (34.5, 2.8f, 5, 0.9f, -20),
        (35, -0.8f, 5, 1, 30), (35.5, -2.6f, 6.4f, 1.2f, 10), (36, 0.4f, 5.6f, 1.5f, -12), (36.5, 0.6f, 5, 1.9f, 10),
    ];

    private readonly CourseBuilder course;
    private readonly BeginningPaints paints = new();

    private BeginningCourse(CourseBuilder course) => this.course = course;

    // The time just before the sheet bends its other corner.
    private double SecondCorner => course.Phrase(6) - 0.4;

    public static void Build(CourseBuilder course) => new BeginningCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Wear(paints.Phrases, Pages.Cut);
        course.Wear(paints.Crumpled, course.Bar(19), Pages.Cut);
        course.UsesCameraView = true;
        TurnTheView();
        TurnThePages();
        Try();
        Fly();
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2, new(-18, 24, 0));
        foreach (var (bar, angles, distance) in new (int, Vector3, float)[]
        {
            (3, new(-24, 0, 0), 2), (9, new(-25, 0, 0), 2), (13, new(-24, 0, 0), 2), (21, new(-20, 0, 0), 2),
            (25, new(-25, 0, 0), 2), (37, new(-24, 0, 0), 2.1f),
        })
            course.Turn(course.Bar(bar) - 0.2, angles, ViewTurn, distance);
    }

    // The paper behind the sheet turns over at the start of each phrase, and when the sheet is crumpled. Each time, three parts of it follow each other.
    private void TurnThePages()
    {
        const int parts = 3;
        const float far = 90, apart = 0.15f;
        var (screen, end) = (AddScreen(0, course.Song.End + 60), course.Song.End + 90);
        (double Time, PaperPaint Paper)[] pages =
        [
            (0, paints.Sky), (course.Phrase(2), paints.Sun), (course.Phrase(3), paints.Sky), (course.Phrase(4), paints.Sun), (course.Phrase(5), paints.Sky),
            (course.Bar(19), paints.Evening), (course.Phrase(6), paints.Sun), (course.Phrase(7), paints.Sky), (course.Phrase(8), paints.Evening),
            (course.Phrase(9), paints.Sun), (course.Phrase(10), paints.Sky), (end, paints.Sky),
        ];
        for (var page = 0; page < pages.Length - 1; page++)
        {
            Vector3 middle = new(page % 2 == 0 ? -3 : 3, 4 - page % 3, 0);
            for (var part = 0; part < parts; part++)
            {
                var angle = 360 * part / parts + 47 * page;
                // The parts overlap slightly.
                Vector3 one = At(angle - 1), crease = At(angle + 60) / 2, other = At(angle + 121);
                var hinge = Vector3.Normalize(one + other);
                var tip = middle - 0.3f * hinge;
                var (open, closed) = (Corners(tip + 2 * Vector3.Dot(one - tip, hinge) * hinge), Corners(tip));
                var (time, paper) = pages[page];
                (double, Vector3[])[] lands = page == 0 ? [(0, closed)] : [(0, open), (time - (parts - 1 - part) * apart, closed)];
                // The part leaves when the next page covers it.
                paper.Fold(screen.Part("Part", new(0, 0, 4 - 0.3f * page - 0.05f * part)), [.. lands, (pages[page + 1].Time + 1, open)]);

                Vector3[] Corners(Vector3 tip) => [tip, crease, one, tip, other, crease];
            }
        }

        static Vector3 At(float angle) => far * new Vector3(MathF.Cos(angle * Maths.Radians), MathF.Sin(angle * Maths.Radians), 0);
    }

    // The sheet tries to fly with one bent corner. It fails, turns red with anger, and crumples itself.
    private void Try() => Fold(0, SecondCorner,
    [
        (1, SheetForms.Draft), (3, SheetForms.Patch), (4, SheetForms.Doubt), (5, SheetForms.Plane),
        (7, SheetForms.Put(SheetForms.Plane, -0.7f, 6.6f, 0.66f, -122)), (9, SheetForms.Hare), (11, SheetForms.Put(SheetForms.Leap, -0.6f, 2.2f, 0.78f, -10)),
        // The pinwheel turns with every second beat, and comes nearer in the middle of the phrase.
        .. Enumerable.Range(0, 4).Select(static turn => (13 + turn / 2.0, SheetForms.Put(SheetForms.Wheel(45 * turn), 0.2f, 3.9f))),
        .. Enumerable.Range(4, 4).Select(static turn => (13 + turn / 2.0, SheetForms.Put(SheetForms.Wheel(45 * turn), -1.6f, 5.6f, 1.6f))),
        (17, SheetForms.Fury), (18.5, SheetForms.Crush), (19, SheetForms.Ball), (20, SheetForms.Peek), (20.75, SheetForms.Upright),
    ]);

    // The sheet bends the other corner, too, and flies. At the end, it comes nearer from far away, until its wing fills the page.
    private void Fly()
    {
        var (right, left) = (SheetForms.Below, SheetForms.Put(SheetForms.Below, 0, 0, isMirrored: true));
        Fold(SecondCorner, course.Song.End + 60,
        [
            (20.75, SheetForms.Upright), (21, SheetForms.Second), (22, SheetForms.WingsUp), (23, SheetForms.WingsDown), (24, SheetForms.WingsUp),
            (25, SheetForms.Soar), (27, SheetForms.Sweep), (28.5, SheetForms.Soar),
            (29, right), (29.5, left), (30, right), (30.5, left), (31, right), (32, left),
            .. Loop.Select(static step => (step.Bar, SheetForms.Put(SheetForms.Distant, step.X, step.Y, step.Size, step.Turn))),
            (37, SheetForms.Home), (39, SheetForms.Content),
        ]);
        CastTheShadow();
    }

    // The distant bird has a large shadow.
    private void CastTheShadow() => Fold(AddScreen(course.Phrase(9), course.Phrase(10) - 0.1).Part("Shadow", new(0, 0, 0.6f)), paints.Shadow, paints.Shadow,
        Loop.Select(static step => (step.Bar, SheetForms.Put(SheetForms.Distant, -0.3f * step.X, -4.6f, 1.5f, step.Turn))));

    // Shows the sheet between two times. It reaches each form at the given bar.
    private void Fold(double from, double to, IEnumerable<(double Bar, string Form)> forms) => Fold(AddScreen(from, to), paints.Sheet, paints.Hole, forms);

    private void Fold(SceneObject screen, PaperPaint sheet, PaperPaint hole, IEnumerable<(double Bar, string Form)> forms) =>
        FoldedSheet.Fold(screen, sheet, hole, [.. forms.Select((step, i) => (i > 0 ? course.Bar(step.Bar) + Late : 0, step.Form))]);

    private SceneObject AddScreen(double from, double to) => course.AddClearPage(from, to, default, Pages.Distance);
}
