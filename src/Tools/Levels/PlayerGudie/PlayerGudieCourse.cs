using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Blue drawing paper: a pencil runs ahead and fills in the path, and notes turn drawings into real things.</summary>
internal sealed partial class PlayerGudieCourse
{
    // The first bar of each scene. A scene begins where a line of the song does, or where a new line answers the tune.
    private static readonly int[] SceneBars = [1, 5, 13, 21, 26, 31];

    // Seconds between the note that makes a drawing real and the moment at which the line passes the drawing.
    private const double Lead = 1.3;

    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;
    private readonly Flora flora;

    private PlayerGudieCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        flora = new(beat, paints.Leaf, paints.Roof, paints.Wall, paints.Sun, paints.Wood);
    }

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).Draw();

    private void Draw()
    {
        course.Depth = PathHeight;
        course.Zoom = 1.15f;
        course.Recess = 0.12f;
        course.Floor(0, width: 3.2f, thickness: PathHeight, motion: FillIn);
        course.SideMotion = FillIn;
        foreach (var (i, look) in paints.Scenes.Index()) course.Wear(look, Scene(i + 1));
        course.Wear(paints.Morning, Scene(2) + 0.01);
        course.Wear(paints.Scenes[1], course.Bar(8) + beat, 2.4f);
        // Evening falls when the castle becomes real.
        course.Wear(paints.Evening, course.Bar(31), 2);
        TurnTheView();
        course.Land(paints.Ground);
        course.Pattern(Motifs.Ripple, paints.Rise, 0, course.Song.End + 4, 6, turn: 40);
        // No paper plane flies through the octopus.
        foreach (var (from, to) in new[] { (course.Bar(6), Scene(4)), (course.Bar(23) + beat, course.Song.End) })
            course.CrossCorners(_ => Motifs.Dart(paints.Stone, paints.Rise), from, to);
        RuleTheSheet();
        plan.Add<StaticObjectsContainer>();
        course.Put(plan, course.On(0).Straight with { Place = default });
        ChartTheSea();
        AddPencil();
        AddGuidePoints();
        AddTitle();
        LayOutPaints();
        LayOutTools();
        AddPercents();
        AddDots();
        Finish();
        CrossRiver();
        SendRocket();
        SplashWithTaps();
        BuildLighthouse();
        RaiseOctopus();
        SetInRows(course.Bar(10), course.Bar(11) + 2 * beat);
        SetInRows(course.Bar(20) + 2 * beat, course.Bar(21) + beat);
        DrawSerpent();
        RaiseRange();
        RaiseBalloon();
        BringFriends();
        SettleAnimals();
        AddThings();
        LeaveUnfinished();
        SendPlane();
        Doodle();
        Colour();
        SpanRainbow();
    }

    // Returns the start of a scene in seconds. Scenes count from 1.
    private double Scene(int number) => course.Bar(SceneBars[number - 1]);

    private void RuleTheSheet()
    {
        const float square = 4, width = 200, stretch = 60;
        var sheet = new SceneObject("Sheet");
        sheet.Add<StaticObjectsContainer>();
        var (from, to) = (-stretch, CourseWay.Ahead(course.Song.End + 10));
        for (var z = from; z < to; z += square)
        {
            if (z % stretch == 0)
                for (var x = -width / 2; x <= width / 2; x += square)
                    sheet.Solid("Plane", new(x, 0, z + stretch / 2), new(Thickness(x), 1, stretch), paints.Grid);
            sheet.Solid("Plane", new(0, 0, z), new(width, 1, Thickness(z)), paints.Grid);
        }

        course.Put(sheet, course.On(0).Straight with { Place = new(0, 0.009f - PathHeight, 0) });

        static float Thickness(float place) => place % (5 * square) == 0 ? 0.16f : 0.06f;
    }
}
