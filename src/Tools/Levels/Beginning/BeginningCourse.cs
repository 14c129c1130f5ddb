using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A teacher marks the sum 1 + 1 = 3. The sheet folds itself into a plane, a boat, a whale and a kite, but the red pen follows it everywhere. As a crane, it
/// meets another crane. At the end, the red line folds itself into a third one, so the sum was right.
/// </summary>
internal sealed class BeginningCourse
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
        FlyKite();
        FoldCrane();
        Soar();
        Meet();
        Add();
        Solve();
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

    // The sheet lies between those of the other pupils, becomes a plane, and flies away.
    private void FoldPlane()
    {
        var (page, sheet) = (AddPage(1, 9, paints.Day), ExerciseSheet.Create(paints));
        ShowOthers(page, paints.BlueSheet, paints.FaintBlue, 1.1f, (-12.2f, 1.9f, -3), (12.6f, 1.2f, 5), (1.5f, -15, -7), (-11.6f, -14.6f, 4), (14, -15, 0));
        var forms = ExerciseSheet.FoldPlane(sheet);
        var desk = Put(0, 1.7f, 1.12f, 1.5f);
        Show(page, sheet, paints.Sheet, (0, forms[0], desk), (3, forms[1], desk), (4, forms[2], desk), (5, forms[3], desk), (5.5, forms[4], desk),
            (6, forms[5], Put(-0.4f, 2.8f, 1.25f, 12)), (7, forms[5], Put(-0.6f, 5, 0.8f, 50)), (7.5, forms[5], Put(1, 5.4f, 0.8f, 0)),
            (7.75, forms[5], Put(1, 5, 1, -50)), (8, forms[5], Put(0.6f, 4, 1.2f, -100)));
    }

    // The hat becomes a boat. At first the sea is calm, then a wave rises.
    private void FoldBoat()
    {
        var (page, sheet) = (AddPage(9, 13, paints.Evening), ExerciseSheet.Create(paints));
        var forms = ExerciseSheet.FoldHat(sheet);
        var hat = Put(0, 8, 1.05f);
        Show(page, sheet, paints.Sheet, (0, forms[1], hat), (9, forms[3], hat), (9.25, forms[4], hat), (9.5, forms[4], Pull(0, 1.8f, 1, 0)),
            (10, forms[4], Pull(0, 1.6f, 1, 6)), (10.5, forms[4], Pull(0, 1.8f, 1, -6)), (11, forms[4], Pull(-2.3f, 1.1f, 0.5f, 20)),
            (11.5, forms[4], Pull(-1.6f, 2.2f, 0.5f, 34)), (12, forms[4], Pull(-2.3f, 1.1f, 0.5f, 20)), (12.5, forms[4], Pull(-1.6f, 2.2f, 0.5f, 34)));
        AddWaves(page, course.Bar(9.5), 0.6f);
        var wave = page.Part("Wave", new(0, 0, -2.2f)).Comes(course.Bar(11) - 0.2, new(0, -24, 0), 0.3f, Ease.OutCubic);
        wave.Draw(0, paints.Sea, "-40,-30 -40,3 -30,0 -20,2 -12,-1.4 -5.6,-0.6 -2.6,0.4 -0.4,2.4 0.8,5 0.6,7 -0.6,8 -2.6,7.6 -1.4,9 "
            + "1.8,9.5 4.4,8 6.6,4.4 11,1.4 15,0.4 20,3 28,0.4 40,4 40,-30");
        wave.Draw(1, paints.DeepSea, "1.8,9.5 4.4,8 6.6,4.4 11,1.4 15,0.4 9,-30 3,-30 0.8,5 0.6,7");
        wave.Draw(1, paints.Day.Squares, "-5.6,-0.6 -2.6,0.4 -0.4,2.4 0.8,5 3,-30 -9,-30");
        foreach (var foam in new[] { "-2.6,7.6 -1.4,9 -0.6,8", "-1.4,9 1.8,9.5 -0.6,8", "1.8,9.5 0.6,7 -0.6,8", "-3.6,7.2 -3.1,6.4 -2.8,7.2",
            "-2.2,6.6 -1.6,5.9 -1.5,6.8" })
            wave.Draw(2, paints.Chalk, foam);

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

    // The whale swims, leaps and dives.
    private void FoldWhale()
    {
        var (page, sheet) = (AddPage(13, 17, paints.NightSky), ExerciseSheet.CreateWhale(paints));
        var (kite, whale) = (ExerciseSheet.FoldKite(sheet), ExerciseSheet.FoldWhale(sheet));
        var (swims, rises) = (Put(0, 3.4f, 1.04f, 90), Put(0, 4, 1.04f, 85));
        Show(page, sheet, paints.TurnedSheet, (0, whale[2], swims), (13, whale[3], swims), (13.5, whale[3], rises), (14, whale[3], swims),
            (14.5, whale[3], Put(0.2f, 5, 1.1f, 48)), (15, whale[3], swims), (15.5, whale[3], rises), (16, whale[3], Put(-5.2f, -0.9f, 1.9f, 122)));
        AddWaves(page, 0, 1.2f);

        // Returns a function that moves the middle of the whale to a place.
        static Func<Vector2, Vector2> Put(float x, float y, float size, float turn)
        {
            var put = BeginningCourse.Put(x, y, size, turn);
            return place => put(place - new Vector2(2, 0));
        }
    }

    // The path is the string of the kite. While the music pauses, the sheet lies open.
    private void FlyKite()
    {
        var (page, sheet) = (AddPage(17, 21, paints.Evening), ExerciseSheet.Create(paints));
        ShowClass(page, paints.PinkSheet, paints.FaintPink);
        var kite = ExerciseSheet.FoldKite(sheet);
        var open = sheet.Return(kite[0]).Keep();
        Show(page, sheet, paints.Sheet, (0, kite[3], Put(0.4f, 4.2f, 0.78f, -12)), (18, kite[3], Put(-0.2f, 4.2f, 0.78f, 14)),
            (19, kite[3], Put(1.4f, 4.5f, 0.78f, 36)), (19.5, kite[3], Put(-0.6f, 4.5f, 0.78f, -36)),
            (20, open, Put(0, 0.6f, 0.9f, -14)), (20.75, open, Put(0, -1, 0.9f, -4)));
    }

    private void FoldCrane()
    {
        var page = AddPage(21, 25, paints.Day);
        ShowClass(page, paints.BlueSheet, paints.FaintBlue);
        var crane = new PaperCrane(paints.Rule, paints.Writing);
        var (closed, up) = (crane.Keep(new(80, 80, -75, -75), new(-12, 16, 0)), crane.Keep(new(35, 35), new(20, 30, 0)));
        var down = crane.Keep(new(-30, -30), new(-15, 40, 0));
        var (place, near) = (Put(-1, 1.6f, 0.94f), Put(-1, -0.6f, 1.5f));
        Show(page, crane.Sheet, paints.WhiteCrane, (0, closed, Put(0, 2, 1.1f)), (21.25, up, place), (22, down, place), (22.5, up, place),
            (23, up, near), (24, up, place), (24.5, down, Put(-0.6f, 2.4f, 1.08f)));
    }

    // The crane flies, seen from above. Then it is far above the sheets of the others, where one place is empty.
    private void Soar()
    {
        const int columns = 13, rows = 6;
        var page = AddPage(25, 29, paints.Evening);
        var below = page.Part("Below", new(0, 0, 0.12f)).Comes(course.Bar(27.5) - 0.02, new(0, 0, 0.1f), 0.02f);
        for (var i = 0; i < columns * rows; i++)
        {
            if (i == columns / 2 + 2 * columns) continue;
            Vector2 place = new(2.8f * (i % columns - columns / 2), 8.6f - 3.6f * (i / columns));
            var turn = 9 * Parts.Any(i, 0) - 4.5f;
            below.DrawAt(0, paints.PinkSheet.Light.Front, Outlines.Box(-1.1f, 1.1f, -1.5f, 1.5f), place, 1, turn);
            below.DrawAt(1, paints.FaintPink.Front, Outlines.Box(-0.8f, 0.8f, 0.8f, 1.1f), place, 1, turn);
        }

        var crane = new PaperCrane(paints.Rule, paints.Writing);
        var (up, down) = (crane.Keep(new(35, 35), new(0, -116, 90)), crane.Keep(new(-30, -30), new(0, -116, 90)));
        var (near, far) = (Put(0, 1, 1.12f), Put(1.4f, 4.6f, 0.42f));
        Show(page, crane.Sheet, paints.WhiteCrane, (0, up, near), (25.5, down, near), (26, up, near), (26.5, down, near), (27, up, near),
            (27.5, down, Put(0, 3, 0.6f)), (28, up, far), (28.5, down, far));
    }

    // A pink crane comes.
    private void Meet()
    {
        var page = AddPage(29, 33, paints.NightSky);
        var (left, right) = (Put(-7.8f, 0.4f, 1.2f), Put(6.6f, 0.4f, 1.2f));
        ShowCrane(page, isFirst: true, (0, Pose.Up, Put(-2.4f, 1, 0.9f)), (30, Pose.Down, Put(-2.4f, 2, 0.9f)), (31, Pose.Up, left), (32, Pose.Down, left),
            (32.5, Pose.Up, left));
        ShowCrane(page, isFirst: false, (0, Pose.Up, Put(14, 6, 1.2f)), (29.5, Pose.Up, Put(9, 4, 1.2f)), (30.5, Pose.Down, Put(9, 4, 1.2f)),
            (31, Pose.Up, right), (32, Pose.Down, right), (32.5, Pose.Up, right));
    }

    // The cranes are added like numbers, one below the other.
    private void Add()
    {
        var page = AddPage(33, 37, paints.Day);
        ShowOthers(page, paints.BlueSheet, paints.FaintBlue, 1.1f, (-12.4f, 1.6f, 3), (12.6f, 0.6f, -4), (-11.6f, -15, -3), (14, -16, 2));
        var (upper, lower) = (Put(0.9f, 5.4f, 0.56f), Put(1.2f, 0.6f, 0.56f));
        ShowCrane(page, isFirst: true, (0, Pose.Up, upper), (34, Pose.Down, upper), (35, Pose.Up, upper), (36, Pose.Down, upper), (36.5, Pose.Up, upper));
        ShowCrane(page, isFirst: false, (0, Pose.Up, Put(24, 0.6f, 0.56f)), (34, Pose.Up, lower), (35, Pose.Down, lower), (36, Pose.Up, lower),
            (36.5, Pose.Down, lower));
        Write(33, "-5,1.8 -5,1.2 -2.8,1.3 -2.8,1.9", "-4.2,2.6 -3.6,2.6 -3.6,0.4 -4.2,0.4");
        Write(35, "-5.2,-1.3 -5.2,-1.8 5.2,-1.5 5.2,-1");

        void Write(double bar, params string[] strokes)
        {
            var sign = page.Part("Sign", new(0, 0, -1)).Comes(course.Bar(bar) - 0.02, new(0, 0, 0.1f), 0.02f);
            foreach (var stroke in strokes) sign.Draw(0, paints.Chalk, stroke);
        }
    }

    // The end of the red line folds itself into a third crane.
    private void Solve()
    {
        var page = AddPage(37, 0, paints.Evening);
        ShowOthers(page, paints.PinkSheet, paints.FaintPink, 1.1f, (-13.6f, 1.9f, -3), (13.8f, 1.2f, 5), (-12.6f, -14.6f, 4), (14, -15, 0));
        var (left, right) = (Put(-3.75f, 4.6f, 0.58f), Put(3.15f, 4.6f, 0.58f));
        ShowCrane(page, isFirst: true, (0, Pose.Look, Put(-3.8f, 4.8f, 0.5f)), (38.5, Pose.Down, left), (39, Pose.Up, left));
        ShowCrane(page, isFirst: false, (0, Pose.Look, Put(3.3f, 4.8f, 0.5f)), (38.5, Pose.Down, right), (39, Pose.Up, right));
        var crane = new PaperCrane(paints.RedRule);
        var (closed, open) = (crane.Keep(new(80, 80, -75, -75), new(-12, 16, 0)), crane.Keep(new(35, 35), new(20, 30, 0)));
        Show(page, crane.Sheet, paints.RedCrane, (0, closed, Put(-0.5f, -1.5f, 0)), (38.5, closed, Put(-0.5f, -0.2f, 0.36f)),
            (39, open, Put(-0.5f, -0.2f, 0.5f)));
    }

    // Shows the white crane, which faces to the right, or the pink one, which faces to the left.
    private void ShowCrane(SceneObject page, bool isFirst, params (double Bar, Pose Pose, Func<Vector2, Vector2> Place)[] steps)
    {
        var crane = isFirst ? new PaperCrane(paints.Rule, paints.Writing) : new(paints.PinkRule);
        Vector3 turn = new(20, isFirst ? 30 : 150, 0);
        // The forms have the order of the poses.
        foreach (var posture in new PaperCrane.Posture[] { new(35, 35), new(-20, -20, 44), new(30, 30, 32) }) crane.Keep(posture, turn);
        Show(page, crane.Sheet, isFirst ? paints.WhiteCrane : paints.PinkCrane, [.. steps.Select(static step => (step.Bar, (int)step.Pose, step.Place))]);
    }

    // Shows a row of other sheets far below.
    private void ShowClass(SceneObject page, SheetPaints paper, PaperPaint ink) =>
        ShowOthers(page, paper, ink, 0.6f, (-15, -8, -3), (-8.7f, -9, 2), (-2.1f, -8.4f, -2), (4.6f, -9.2f, 3), (11.2f, -8.2f, -4), (17.6f, -9, 2));

    // Shows sheets of other pupils, each with its middle and its rotation in degrees.
    private void ShowOthers(SceneObject page, SheetPaints paper, PaperPaint ink, float size, params ReadOnlySpan<(float X, float Y, float Turn)> places)
    {
        foreach (var (x, y, turn) in places)
        {
            var sheet = ExerciseSheet.CreateOther(ink);
            Show(page, sheet, paper, (0, sheet.Keep(), Put(x, y, size, turn)));
        }
    }

    private void Show(SceneObject page, FoldedSheet sheet, SheetPaints paper, params (double Bar, int Form, Func<Vector2, Vector2> Place)[] steps) =>
        sheet.Show(page, paper, [.. steps.Select((step, i) => (i > 0 ? course.Bar(step.Bar) + Late : 0, step.Form, step.Place))]);

    // Adds a sea of folded waves in front of the sheet. It rises at a time.
    private void AddWaves(SceneObject page, double time, float height)
    {
        var sea = page.Part("Sea", new(0, height, -2)).Comes(time - 0.2, new(0, -16, 0), 0.3f, Ease.OutCubic);
        sea.Draw(0, paints.Sea, "-40,-30 -40,0 -34,1.4 -26,-0.2 -19,1.5 -12.5,0 -8.5,1.3 "
            + "-4.4,-0.1 -0.6,1.3 3.6,-0.2 7.6,1.3 12,0 17.5,1.4 24,-0.1 31,1.4 40,0 40,-30");
        foreach (var x in new[] { -19, -8.5f, -0.6f, 7.6f, 17.5f })
            sea.Draw(1, paints.Day.Squares, [new(x, 1.35f), new(x + 2.2f, 0.4f), new(x + 0.6f, -4), new(x - 2.6f, -1.6f)]);
    }

    // Adds a page with printed squares, from the start of a bar to the start of another one, or to the end if `to` is 0.
    private SceneObject AddPage(int from, int to, (Material Page, Material Squares) paint)
    {
        const float apart = 1.9f, half = 0.04f, far = 40;
        var page = course.AddPage(Pages.Appears(course.Bar(from)), to == 0 ? course.Song.End + 60 : Pages.Appears(course.Bar(to)), paint.Page);
        for (var i = -10; i <= 10; i++)
        {
            page.Draw(0, paint.Squares, Outlines.Box(apart * i - half, apart * i + half, -far, far));
            if (i is > -7 and < 7) page.Draw(0, paint.Squares, Outlines.Box(-far, far, apart * i - half, apart * i + half));
        }

        return page.Part("Front", new(0, 0, -0.2f));
    }

    // Returns a function that scales a form, rotates it counterclockwise by `turn` degrees, and moves it to a place.
    private static Func<Vector2, Vector2> Put(float x, float y, float size = 1, float turn = 0)
    {
        var move = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn * Maths.Radians) * Matrix3x2.CreateTranslation(x, y);
        return place => Vector2.Transform(place, move);
    }

    // The wings are up or down, or the crane bends its neck.
    private enum Pose { Up, Down, Look }
}
