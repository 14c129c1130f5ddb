using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pages about an alarm clock whose magnificent red moustache is stolen by a yellow note. The clock hunts it until the thief pulls the key out of the
/// clock's back. The thief misses the chase, and winds the clock up too far. When the clock has its moustache back, it sneezes it away. The thief is sorry, and
/// lays the end of the path, a red hair, on the lip of the sleeping clock. There, the white line becomes a white moustache.
/// </summary>
internal sealed partial class ChaosCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which the path grows ahead of the line.
    private const float Lead = 2;

    // Thickness of the path.
    private const float Depth = 0.5f;

    private readonly CourseBuilder course;
    private readonly ChaosPaints paints = new();
    private readonly AlarmClock clock;
    private readonly Thief thief;
    private readonly Laundry laundry;
    private readonly Moustache moustache, longMoustache;
    private readonly BezierPath hair;

    private ChaosCourse(CourseBuilder course)
    {
        this.course = course;
        (clock, thief, laundry) = (new(paints), new(paints), new(paints));
        (moustache, longMoustache) = (new(paints.Hair, paints.Paper), new(paints.Hair, paints.Paper, isLong: true));
        LayPath();
        var way = new SceneObject("Hair");
        hair = course.TraceWay(way);
        course.Put(way, course.On(0).Straight with { Place = default });
    }

    // The pages: the bar in which each one begins, its colours, its picture, and the angles of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View)> Pictures =>
    [
        (1, paints.PinkPage, PullAtTheSleeper, new(-24, 0, 0)),
        (5, paints.BluePage, Scream, new(-24, -14, 0)),
        (9, paints.GreenPage, RunOverTheRoofs, new(-24, 24, 0)),
        (13, paints.PinkPage, Tug, new(-24, 0, 0)),
        (17, paints.BluePage, RunDown, new(-24, 0, 0)),
        (21, paints.GreenPage, PoseOnTheLoser, new(-24, 0, 0)),
        (25, paints.PinkPage, WindItUp, new(-24, 0, 0)),
        (27.5, paints.GreenPage, WindItTooFar, new(-24, 0, 0)),
        (31, paints.BluePage, StrikeMidnight, new(-24, -180, 0)),
        (33, paints.GreenPage, HangItUp, new(-24, -180, 0)),
        (37, paints.PinkPage, PutItOn, new(-24, -180, 0)),
        (41, paints.BluePage, Sneeze, new(-24, -180, 0)),
        (45, paints.GreenPage, Mourn, new(-24, -24, 0)),
        (49, paints.PinkPage, TryOthers, new(-24, 0, 0)),
        (53, paints.BluePage, TuckIn, new(-24, 0, 0)),
        (57, paints.BluePage, BringTheHair, new(-24, 0, 0)),
        (59, paints.PinkPage, GrowTheWhiteOne, new(-24, 0, 0)),
    ];

    public static void Build(CourseBuilder course) => new ChaosCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.CameraShift = new(0, 17, 0);
        course.FinishLead = Lead - 0.2;
        var pictures = Pictures;
        (course.Zoom, course.View) = (2, pictures[0].View);
        // The picture of midnight, in bar 31, has its own turns below.
        foreach (var picture in pictures.Skip(1).Where(static picture => picture.Bar != 31)) course.Turn(course.Bar(picture.Bar) - 0.2, picture.View, ViewTurn);
        // The camera turns before the line turns round at midnight, and follows its long leg.
        course.Turn(course.Bar(30.35), new(-24, -228, 0), ViewTurn);
        course.Turn(course.Bar(32.7), new(-24, -180, 0), ViewTurn);
        // The line runs far to one side before it turns round again.
        course.Turn(course.Bar(42) - 0.1, new(-12, -122, 0), ViewTurn);
        course.Turn(course.Bar(44), new(-24, 0, 0), ViewTurn);
        course.AddPages(paints.Page, [.. pictures.Select(picture => (course.Bar(picture.Bar), picture.Look, picture.Draw))]);
    }

    // At midnight, the line turns round and runs back below its earlier path. It turns round again shortly before the tune is whole.
    private void LayPath()
    {
        const float storey = 4;
        var (midnight, again) = (course.Phrase(5), course.Bar(44));
        course.TurnRound(midnight);
        course.TurnRound(again);
        course.Depth = Depth;
        (course.SideMotion, course.GemLead) = (static (leg, comes, _) => leg.Extends(comes - Lead), Lead);
        course.Floor(0, width: 3, thickness: Depth, motion: Grow);
        course.Floor(course.Phrase(2), width: 2.8f);
        course.Floor(course.Phrase(4), width: 3, drop: storey);
        course.Floor(course.Song.Taps.Last(tap => tap < again - 0.1), width: 3, drop: storey);
        course.KeepStep(again + 1.2);
        AddBeginning(1, midnight);
        AddBeginning(2, again);
        // The line's tail disappears together with the path above, and together with the legs before midnight.
        foreach (var time in new[] { course.StoreyBegin(1), midnight + 2 * course.Song.BarLength, course.StoreyBegin(2) })
            new SceneObject("Left tail", course.Root).Add<DisappearingAnim>(tail =>
                (tail.TriggerTime, tail.RetriggerOnCheckpoints) = ((float)time, false));

        // A leg grows as fast as the line moves. The last legs before the line turns round disappear two bars after it, because they would lie loose at the
        // side.
        void Grow(SceneObject leg, double _, double goes)
        {
            var (seconds, end) = (leg.Transform.LocalScale.Z / Hero.SPEED, goes - CourseFloor.Hindsight);
            var grows = leg.Extends(end - seconds - Lead, seconds, Ease.Linear);
            foreach (var turn in new[] { midnight, again })
                if (end > turn - 3 * course.Song.BarLength && end < turn + 0.1) grows.Leaves(turn + 2 * course.Song.BarLength, default, 0.01f);
        }
    }

    // Lengthens the first leg of a storey backwards, so that its end is outside the window. `turn` is the time at which the line turns round to this storey.
    private void AddBeginning(int storey, double turn)
    {
        const float length = 60;
        var lands = course.StoreyBegin(storey);
        var back = -length / 2 * course.Way.Heading(course.Way.LegAt(lands));
        course.Put(new SceneObject("Beginning"), course.On(lands).Moved(back.X, back.Z).Up(-Depth / 2 - 0.02f))
            .Shown(lands, turn + 2 * course.Song.BarLength).Solid("Cube", default, new(3, Depth, length), paints.Hair);
    }

    // Returns a part in which a figure is drawn with its own units. `near` is higher for figures that cover others.
    private static SceneObject Figure(SceneObject page, float x, float y, float radius, int near = 0) =>
        page.Sized(radius / 10, new(x, y, -0.1f - 0.8f * near));

    // Adds a part whose distance from the middle of the page depends on the width of the window. At the `place` 1, it is at the right edge.
    private SceneObject AddSide(double fromBar, double toBar, float place, int near = 0) =>
        course.AddClearPage(Pages.Appears(course.Bar(fromBar)), Pages.Appears(course.Bar(toBar)), new(place, 0), Pages.Distance - 6 - 4 * near);

    // Returns the lip of a clock, where its moustache belongs.
    private static SceneObject Lip(SceneObject face) => face.Part("Lip", new(0, -4.6f, -0.6f));

    // Adds the thief with the moustache.
    private SceneObject AddWearer(SceneObject page, float x, float y, float radius, int near = 2, float top = 16)
    {
        var figure = Figure(page, x, y, radius, near);
        thief.Add(figure, top);
        moustache.Add(figure.Part("Lip", new(0, -3.4f, -0.2f), new(0, 0, 10)).Sized(1.1f));
        return figure;
    }

    // Adds a black roof or wall.
    private void AddRoof(SceneObject page, params ReadOnlySpan<Vector2> outline) => page.Part("Roof", new(0, 0, -0.05f)).Draw(0, paints.Ink, outline);
}
