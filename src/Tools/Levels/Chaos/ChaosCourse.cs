using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A comic in sixteen pictures. A clock, whose moustache is its hands, eats all notes but one. At midnight, the last note turns the hands back, and the clock
/// has to give back all others. In the end, the note wears the moustache.
/// </summary>
internal sealed partial class ChaosCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    private static readonly int[] sides = [-1, 1];

    private readonly CourseBuilder course;
    private readonly ChaosPaints paints = new();
    private readonly GreedyClock clock;
    private readonly LivelyNote note;
    private readonly ComicPen pen;

    private ChaosCourse(CourseBuilder course)
    {
        this.course = course;
        (clock, note, pen) = (new(paints), new(paints), new(paints.Ink, GreedyClock.Line));
    }

    // The pictures: the bar in which each one begins, its colours, what it shows, and the angles of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View)> Pictures =>
    [
        (1, paints.OnLime, OpenTheMouth, new(-34, 0, 0)),
        (5, paints.OnLilac, ReachForANote, new(-34, 22, 0)),
        (9, paints.OnThroat, LookOutOfTheMouth, new(-30, 0, 0)),
        (13, paints.OnIvory, HideBehindTheBack, new(-30, 0, 0)),
        (17, paints.OnLilac, Swallow, new(-34, -22, 0)),
        (21, paints.OnLime, GrowFat, new(-30, 0, 0)),
        (25, paints.OnInk, StrikeTwelve, new(-32, 0, 0)),
        (29, paints.RedOnIvory, ClimbTheMoustache, new(-12, -58, 0)),
        (31, paints.RedOnInk, PullTheMoustache, new(-20, -180, 0)),
        (33, paints.OnLime, RideBack, new(-28, -180, 0)),
        (37, paints.OnWood, Burst, new(-30, -180, 0)),
        (41, paints.OnIvory, WringItOut, new(-30, -180, 0)),
        (45, paints.OnLime, ChaseTheClock, new(-28, 0, 0)),
        (49, paints.OnLilac, PullFromBothSides, new(-32, 0, 0)),
        (53, paints.OnIvory, MissTheMoustache, new(-34, 0, 0)),
        (57, paints.OnLime, WearTheMoustache, new(-34, -16, 0)),
    ];

    private float Bar => (float)course.Song.BarLength;

    public static void Build(CourseBuilder course) => new ChaosCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        var pictures = Pictures;
        (course.Zoom, course.View) = (2, pictures[0].View);
        foreach (var picture in pictures.Skip(1)) course.Turn(course.Bar(picture.Bar) - 0.2, picture.View, ViewTurn);
        // The line runs far to one side before it turns round again.
        course.Turn(course.Bar(42) - 0.1, new(-12, -122, 0), ViewTurn);
        course.Turn(course.Bar(44), new(-28, 0, 0), ViewTurn);
        foreach (var (i, picture) in pictures.Index())
        {
            var (from, to) = (Pages.Appears(course.Bar(picture.Bar)), i + 1 < pictures.Count ? Pages.Appears(course.Bar(pictures[i + 1].Bar)) : course.Song.End + 60);
            course.Wear(picture.Look, from, Pages.Cut);
            var page = course.AddPage(from, to, paints.Page);
            picture.Draw(page);
            page.Within(from, to);
        }
    }

    // At midnight, the line turns round and runs back below its earlier path. It turns round again shortly before the tune is whole.
    private void LayPath()
    {
        const float storey = 4, depth = 0.5f;
        var (midnight, again) = (course.Phrase(5), course.Bar(44));
        course.TurnRound(midnight);
        course.TurnRound(again);
        course.Depth = depth;
        course.Floor(0, width: 3.1f, thickness: depth);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Floor(course.Phrase(4), width: 3.1f, drop: storey);
        course.Floor(course.Song.Taps.Last(tap => tap < again - 0.1), width: 3, drop: storey);
        course.KeepStep(again + 1.2);
        // The line's tail disappears together with the path above.
        foreach (var lower in new[] { 1, 2 })
            new SceneObject("Left tail", course.Root).Add<DisappearingAnim>(tail =>
                (tail.TriggerTime, tail.RetriggerOnCheckpoints) = ((float)course.StoreyBegin(lower), false));
    }

    // Shades the lower part of the page with dots.
    private void Shade(SceneObject page, float top = -2, float largest = 0.5f) =>
        ComicPen.Dots(page.Part("Shade", new(0, 0, 0.025f)), 0, paints.Dots, 1.3f, (-20, 20, -12, top), place => largest * (top - place.Y) / (top + 12));

    // Lets the tips of the moustache rise to the given angles in degrees. The first angle counts from the start.
    private static Func<SceneObject, int, SceneObject> Lifts(float first, (double Time, float Angle)[] steps) => (hand, side) =>
    {
        hand = hand.Part("Lifted", default, new(0, 0, first * side));
        var now = first;
        foreach (var (time, angle) in steps)
        {
            hand = hand.Part("Lifts", default).Ticks(time, 0.18f, 1, new(0, 0, (angle - now) * side));
            now = angle;
        }

        return hand;
    };

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Shown(SceneObject parent, double from, double to, Vector3 place = default)
    {
        var part = parent.Part("Leaves", place).Leaves(to, default, 0.01f);
        return from > 0 ? part.Part("Shown", default).Comes(from, default, 0.01f) : part;
    }
}
