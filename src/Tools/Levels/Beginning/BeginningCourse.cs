using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A teacher marks the sum 1 + 1 = 3 with a red pencil. The sheet folds itself into a plane, a boat and a whale to escape, but the teacher crumples it. It
/// opens and becomes a crane, which folds a heart from a pink sheet. The heart becomes a second crane. The red ring around the 3 is an egg, and a third crane
/// hatches: the sum was right.
/// </summary>
internal sealed partial class BeginningCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and their paths appear before the line reaches them.
    private const double Lead = 2.2;

    // Seconds from a beat to the end of its fold.
    private const double Late = 0.1;

    private readonly CourseBuilder course;
    private readonly BeginningPaints paints = new();

    private BeginningCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new BeginningCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.CameraShift = new(0, 10, 0);
        course.LayGrowingPath(3.1f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Wear(paints.Phrases, Pages.Cut);
        course.UsesCameraView = true;
        TurnTheView();
        FoldPlane();
        FoldBoat();
        FoldWhale();
        Crumple();
        FoldCrane();
        FoldHeart();
        Meet();
        Brood();
        Hatch();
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

    // The pencil has marked the sum. The sheet becomes a plane, which the pencil pushes down.
    private void FoldPlane()
    {
        var (page, sheet) = (AddPage(1, 9, paints.Day), ExerciseSheet.Create(paints));
        ShowOthers(page, 6, static side => Put(26 * side, 16, 1.12f, -60 * side));
        var forms = ExerciseSheet.FoldPlane(sheet);
        var desk = Put(0, 1.7f, 1.12f, 1.5f);
        Show(page, sheet, paints.Sheet, (0, forms[0], desk), (3, forms[1], desk), (4, forms[2], desk), (5, forms[3], desk), (5.5, forms[4], desk),
            (6, forms[5], Put(1.2f, 4.2f, 1, 8)), (7, forms[5], Put(1, 5, 0.9f, 50)), (7.5, forms[5], Put(1, 5.4f, 0.9f, 0)),
            (7.75, forms[5], Put(1, 5, 1, -50)), (8, forms[5], Put(1.2f, 2.6f, 1, -100)));
        ShowPencil(page, (0, Put(3, 6.2f, 1, -150)), (3, Put(3.2f, 3.4f, 1, -158)), (4, Put(2.4f, 4.6f, 1, -150)), (5, Put(3.4f, 2, 1, -158)),
            (6, Put(-2.6f, 5, 1, 16)), (7, Put(-2.4f, 7, 1, 16)), (8, Put(-0.8f, 4.9f, 1, 16)));
        ShowSea(page, 3, 8, 8, 8.5);
    }

    // Shows the sheets of other pupils in wide windows. At the given bar, they go to the places that `end` returns for the left side and the right one.
    private void ShowOthers(SceneObject page, double bar, Func<int, Func<Vector2, Vector2>> end)
    {
        foreach (var side in Pages.Sides)
        {
            var sheet = ExerciseSheet.CreateRight(paints);
            var form = sheet.Keep();
            Show(page, sheet, paints.Sea, (0, form, Put(13.4f * side, 0.4f, 1.12f, -4 * side)), (bar, form, end(side)));
        }
    }

    // The plane has become a boat. The pencil pierces it, and it sinks.
    private void FoldBoat()
    {
        var (page, sheet) = (AddPage(9, 13, paints.Evening), ExerciseSheet.Create(paints));
        var forms = ExerciseSheet.FoldHat(sheet);
        var hat = Put(0, 8, 1.05f);
        Show(page, sheet, paints.Sheet, (0, forms[1], hat), (9, forms[3], hat), (9.25, forms[4], hat), (9.5, forms[4], Pull(0, 2.8f, 1, 0)),
            (10, forms[4], Pull(0, 2.4f, 1, 6)), (10.5, forms[4], Pull(0, 2.8f, 1, -6)), (11, forms[4], Pull(0.4f, 2, 1.15f, 38)),
            (12, forms[4], Pull(0.6f, -0.4f, 1.15f, 62)));
        ShowPencil(page, (0, Put(-4, 16, 1, 20)), (10.5, Put(-3, 11, 1, 20)), (11, Put(-2.4f, 4, 1, 20)), (12, Put(-2.4f, 2, 1, 20)));
        ShowSea(page, 4.4f, 9.5, 9.5, 10, 10.5, 11, 11.5, 12, 12.5);

        // Pulls the ends of the brim apart, so that the hat becomes a boat.
        static Func<Vector2, Vector2> Pull(float x, float y, float size, float turn)
        {
            const float bottom = -6, height = 3.05f;
            var move = Put(x, y, size, turn);
            return place =>
            {
                var (share, up) = (Math.Clamp((place.Y - bottom) / height, 0, 1), Math.Max(place.Y - bottom - height, 0));
                return move(new(place.X * float.Lerp(0.62f, 1.08f, share), height * share + 2.1f * up + 0.14f * share * MathF.Abs(place.X)));
            };
        }
    }

    // The boat has become a whale. It breaks the pencil with its tail.
    private void FoldWhale()
    {
        var page = AddPage(13, 17, paints.NightSky);
        var (whale, tail) = (PaperThings.Whale(paints), PaperThings.Tail(paints));
        var (swims, dives) = (whale.Keep(), tail.Keep());
        var sea = Put(-0.6f, 1.8f, 0.9f);
        Show(page, whale, paints.WhitePaper, (0, swims, sea), (13.5, swims, Put(-0.6f, 2.4f, 0.9f, -5)), (14, swims, sea),
            (14.5, swims, Put(-0.6f, 0.9f, 0.9f, 4)), (15, swims, Put(0, 1, 1, 10)), (15.5, swims, Put(-2, -12, 1, 50)));
        Show(page, tail, paints.WhitePaper, (0, dives, Put(0, -12)), (15.5, dives, Put(0, -0.6f)), (16, dives, Put(0, 0.4f)),
            (16.5, dives, Put(0, -0.4f, 1, -8)));
        ShowPencil(page, (0, Put(6, 16, 1, -20)), (14, Put(4, 10, 1, -16)), (14.5, Put(-1.3f, 5.5f, 1, -16)), (15.5, Put(-4.7f, 7.6f, 0.72f, -90)),
            (16, Snap(Put(-5.2f, 6.9f, 0.68f, -74), Put(2.7f, 7.7f, 0.68f, -106))));
        ShowSea(page, 8, 0, 13, 13.5, 14, 14.5, 15, 15.5, 16, 16.5);
    }

    // The teacher crumples the sheet. While the music pauses, it opens.
    private void Crumple()
    {
        const int ball = CrumpledSheet.Crumpled, open = CrumpledSheet.Open;
        var (page, sheet) = (AddPage(17, 21, paints.Day), CrumpledSheet.Create(paints));
        Show(page, sheet, paints.CrumpledPaper, (0, open, Put(0, 1, 1.1f)), (17.5, ball, Put(0, 4, 1.1f)), (18, ball, Put(0, 3.6f, 1.1f, -20)),
            (18.5, ball, Put(0, 4.6f, 1.1f, 20)), (19, ball, Put(0, 3.6f, 1.1f)), (19.5, open, Put(0, 1.4f, 0.94f, -12)), (20, open, Put(0, 0.6f, 1.1f, -4)));
        ShowPencil(page, (0, Snap(Put(-11, -2, 1.3f, 60), Put(11, 1, 1.3f, -50))));
    }

    // The crane rises above the mountains.
    private void FoldCrane()
    {
        var page = AddPage(21, 25, paints.Evening);
        var crane = new PaperCrane(paints.Rule, paints.Eye, paints.Writing);
        var (folded, up, down, tall) = (crane.Keep(new(80, 80, 80, 80), new(0, 16, 0)), Keep(Pose.Up), Keep(Pose.Down), Keep(Pose.Tall));
        Show(page, crane.Sheet, paints.WhitePaper, (0, folded, Put(0, 1.6f, 1)), (21.25, up, Put(-0.6f, 2, 0.9f)), (22, up, Put(-0.6f, 3, 0.9f)),
            (22.5, down, Put(0.2f, 3.4f, 0.92f)), (24, tall, Put(-0.9f, -1.2f, 1.24f)));
        var valley = PaperLand.Valley(paints.LandRule);
        var land = valley.Keep();
        Show(Behind(page), valley, paints.Land, (0, land, Stretch(0.6f, 0)), (22.5, land, Stretch(0.8f, -3)), (24, land, Stretch(1, -5)));

        int Keep(Pose pose) => crane.Keep(Poses[(int)pose].Posture, Poses[(int)pose].Turn);

        static Func<Vector2, Vector2> Stretch(float width, float height) => place => new(width * place.X, place.Y + height);
    }

    private void ShowPencil(SceneObject page, params (double Bar, Func<Vector2, Vector2> Place)[] steps)
    {
        var pencil = PaperThings.Pencil(paints);
        var form = pencil.Keep();
        Show(page.Part("Pencil", new(0, 0, -0.7f)), pencil, paints.RedPaper, [.. steps.Select(step => (step.Bar, form, step.Place))]);
    }

    // Shows a sea that rises at the bar `rises`, or is there from the start if this is 0. At each of the other bars, the ridges of its folds become valleys.
    private void ShowSea(SceneObject page, float fold, double rises, params ReadOnlySpan<double> bars)
    {
        foreach (var (row, (width, height, depth)) in new[] { (fold, 0.6f, 1f), (1.4f * fold, -4.6f, 1.2f) }.Index())
        {
            var sea = PaperLand.Folds(paints.SeaRule, width);
            var form = sea.Keep();
            var steps = new List<(double, int, Func<Vector2, Vector2>)> { (0, form, Fold(width, rises > 0 ? -14 : height, 1)) };
            foreach (var (i, bar) in bars.ToArray().Index()) steps.Add((bar, form, Fold(width, height, (i + row) % 2 == 0 ? 1 : -1)));
            Show(page.Part("Sea", new(0, 0, -depth)), sea, paints.Sea, [.. steps]);
        }

        // Moves each fold up or down, so that its ridge becomes a valley if `up` is -1.
        static Func<Vector2, Vector2> Fold(float width, float height, float up) =>
            place => new(place.X, place.Y + height + (up - 1) * PaperLand.Ridge(place.X / width));
    }

    // Returns a part of the page behind the others.
    private static SceneObject Behind(SceneObject page) => page.Part("Behind", new(0, 0, 0.12f));

    private void Show(SceneObject page, FoldedSheet sheet, SheetPaints paper, params (double Bar, int Form, Func<Vector2, Vector2> Place)[] steps) =>
        sheet.Show(page, paper, [.. steps.Select((step, i) => (i > 0 ? course.Bar(step.Bar) + Late : 0, step.Form, step.Place))]);

    // Adds a page with printed squares, from the start of a bar to the start of another one, or to the end if `to` is 0.
    private SceneObject AddPage(int from, int to, (Material Page, Material Squares) paint)
    {
        const float apart = 1.9f, half = 0.04f, far = 40;
        var page = course.AddPage(Pages.Appears(course.Bar(from)), to == 0 ? course.Song.End + 60 : Pages.Appears(course.Bar(to)), paint.Page);
        var lines = Enumerable.Range(-10, 21).Select(static i => apart * i).ToList();
        page.DrawAll(0, paint.Squares, [.. lines.Select(static line => Outlines.Box(line - half, line + half, -far, far)),
            .. lines.Where(static line => MathF.Abs(line) < 13).Select(static line => Outlines.Box(-far, far, line - half, line + half))]);
        return page.Part("Front", new(0, 0, -0.2f));
    }

    // Returns a function that scales a form, rotates it counterclockwise by `turn` degrees, and moves it to a place.
    private static Func<Vector2, Vector2> Put(float x, float y, float size = 1, float turn = 0)
    {
        var move = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn * Maths.Radians) * Matrix3x2.CreateTranslation(x, y);
        return place => Vector2.Transform(place, move);
    }

    // Returns a function that moves the lower part of the broken pencil. The upper part is below the screen.
    private static Func<Vector2, Vector2> Stub(float x, float y, float turn) => Snap(Put(x, y, 1, turn), Put(0, -30));

    // Returns a function that breaks the pencil and moves both parts. The origin of the upper part is its middle.
    private static Func<Vector2, Vector2> Snap(Func<Vector2, Vector2> lower, Func<Vector2, Vector2> upper) =>
        place => place.Y > PaperThings.Break ? upper(place - new Vector2(0, PaperThings.Break + 3)) : lower(place);
}
