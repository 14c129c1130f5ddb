using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A fly drags a white thread, which is the line. A swordsman strikes at the fly, but he cuts his hat, the moon, his trousers, and each picture of this level
/// instead. When he finally catches the fly, it leaves a wing behind and escapes. At the end, the line becomes its new wing.
/// </summary>
internal sealed partial class SamuraiCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Distance of the camera as a multiple of its default.
    private const float Away = 2.4f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly SamuraiPaints paints = new();
    private readonly InkFigures figures;

    // Time at which the fly escapes from the chopsticks.
    private readonly double escapes;

    private SamuraiCourse(CourseBuilder course) =>
        (this.course, figures, escapes) = (course, paints.Figures(isNear: false), course.Bar(30.625));

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        (course.IsPrint, course.HasGoldenGate, course.FinishLead) = (true, false, Lead);
        course.Ground = paints.Ground;
        course.LayGrowingPath(3, Lead);
        course.Floor(course.Phrase(4), width: 2.5f);
        course.Floor(course.Phrase(7), width: 3);
        course.Floor(course.Phrase(8), width: 2.3f);
        course.UsesCameraView = true;
        TurnTheView();
        ShowThePictures();
        AddFly();
    }

    // Adds the fly, which drags the line. While the fly is in a picture, it is not on the line.
    private void AddFly()
    {
        // The fly lies over the end of the line, so that it never hides the path ahead.
        const float share = 0.3f, size = 1.4f, behind = 1.78f;
        var near = paints.Figures(isNear: true);
        var fly = new SceneObject("Fly", course.Root);
        fly.Add<LineFigure>(static fly => fly.Share = share);
        var sheet = fly.Sized(size).Part("Sheet", new(0, -behind, 0));
        foreach (var (from, to) in new[] { (3, 4), (5, 9), (10.75, 24), (26.75, 29) }) Fly(course.Bar(from), course.Bar(to), -1, 1);
        Fly(escapes, course.Bar(33), -1);

        void Fly(double from, double to, params ReadOnlySpan<int> wings)
        {
            const float beat = 0.06f, sweep = 20;
            var (part, body) = (sheet.Shown(from, to), new InkPrint());
            foreach (var side in wings)
            {
                var wing = new InkPrint();
                near.DrawWing(wing.At(0, 0, side, -sweep * side));
                wing.Show(part.Part("Wing", default).Sways(from, beat, (int)((to - from) / beat), new(0, 0, 8)));
            }

            near.DrawFlyBody(body);
            body.Show(part.Part("Body", new(0, 0, -0.3f)));
        }
    }

    private void TurnTheView()
    {
        (course.CameraShift, course.Zoom, course.View) = (new(0, 12, 0), Away, new(-20, 20, 0));
        // The angle in degrees by which the camera looks down from each bar on.
        foreach (var (bar, down) in new[] { (2, 24), (7, 25), (9, 25), (12, 24), (24, 22), (31, 25) })
            course.Turn(course.Bar(bar) - 0.2, new(-down, 0, 0), ViewTurn, Away);
    }
}
