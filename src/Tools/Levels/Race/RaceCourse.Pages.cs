using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The pictures of the level, one after the other. Each shows the rival's lights in another way.
internal sealed partial class RaceCourse
{
    // Elevation in degrees of the place where the rival overtakes and where it stands at the finish.
    private const float Horizon = -11;

    // Scale of a closed lamp.
    private static readonly Vector3 Closed = new(1, 0.14f, 1);

    // Time in seconds of the first audible beat, at which the race starts.
    private double GreenLight => course.Bar(1.5);

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Page(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Page", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // Returns a part of `parent` that becomes `times` as large at the beginning of each of these bars.
    private SceneObject ComesNear(SceneObject parent, float times, params ReadOnlySpan<double> bars)
    {
        foreach (var bar in bars)
            parent = parent.Part("Comes near", default).Swells(course.Bar(bar), course.Beat, 1, new(times, times, 1), Ease.OutCubic);
        return parent;
    }

    // The rival's eyes hang over the road like a gate. They open with the first note, and the line drives through below them.
    private void Start()
    {
        const float size = 1.75f, height = 5;
        var to = course.Phrase(2);
        var road = Road(0, to);
        var gate = road.Sized(size, OnRoad(to) + new Vector3(0, height, 0));
        foreach (var lamp in gate.AddLamps(paints.Light).Children.ToArray()) lamp.Beats(GreenLight, course.Beat, 1, Closed, Ease.OutBack);
        MarkTheEdges(road, 0, to);
        // The pillars of the start end here.
        course.Root.Part("Road", new(0, -Depth - 0.1f, -10)).Solid("Plane", default, new(40, 0.001f, 40), paints.Page);
    }

    // Black lamp posts bend over a road with an arrow in each bar.
    private void DriveBelowTheLamps()
    {
        var (from, to) = (course.Phrase(2), course.Bar(9));
        var road = Road(from, to);
        LineUpLamps(road, from, to);
        foreach (var time in course.Beats(from, to + View, every: 4))
            road.Sheet("-2.4,-6 2.4,-6 2.4,1 5.6,1 0,7 -5.6,1 -2.4,1", OnRoad(time), 1, 0.001f, paints.Light);
    }

    // The signs of a curve stand on both sides, and the line passes one in each bar.
    private void PassTheSigns()
    {
        // The signs are higher than the camera, so that they never hide the path ahead.
        const float away = 17, size = 6.5f, low = 13;
        var (from, to) = (course.Bar(9), course.Phrase(3));
        var road = Road(from, to);
        foreach (var (i, time) in course.Beats(from, to + View, every: 4).Index())
        {
            var side = i % 2 == 0 ? 1 : -1;
            // The sign leaves on the beat after the line has passed, because the camera would swing through it on a long leg.
            var sign = road.Part("Sign", OnRoad(time) + new Vector3(away * side, 0, 0)).Leaves(time + course.Beat, new(0, 60, 0), 0.12f);
            sign.Board("-0.5,0 0.5,0 0.5,1 -0.5,1", default, 1, low + 1, 0.01f, paints.Ink);
            sign.Board("-1,-1 1,-1 1,1 -1,1", new(0, low + size, -0.1f), size, size, 0.01f, paints.Ink);
            var arrow = sign.Part("Arrow", new(0, low + size, -0.2f));
            arrow.Transform.LocalScale = new(-side, 1, 1);
            arrow.Board("-0.7,-0.8 0,-0.8 0.75,0 0,0.8 -0.7,0.8 0.05,0", default, size, size, 0.01f, paints.Light);
        }
    }

    // The mirror shows the rival's headlights, which come nearer.
    private void HangTheMirror()
    {
        var (from, to) = (course.Phrase(3), course.Bar(17));
        // The mirror hangs from the upper edge of the screen.
        var mirror = course.AddPage(from, to, paints.Page, new(0, 1)).Sized(0.206f, new(0, -3.4f, 0));
        mirror.Board("-3,0 3,0 3,40 -3,40", new(4, 0, 0), 1, 1, 0.01f, paints.Ink);
        mirror.Board(Ink.Shape(Ink.Round(new(0, 10.4f, 0), new(19, 9.6f, 0), new(24, 7, 0), new(24.4f, 1, 0), new(22, -8.6f, 0), new(17, -12, 0), new(0, -12.8f, 0),
            new(-17, -12, 0), new(-22, -8.6f, 0), new(-24.4f, 1, 0), new(-24, 7, 0), new(-19, 9.6f, 0), new(0, 10.4f, 0))), default, 1, 1, 0.01f, paints.Ink);
        MarkTheEdges(Road(from, to), from - 4, to);
        ComesNear(mirror, 1.6f, 14, 15, 16).Sized(0.3f, new(0, -0.7f, 0)).AddLamps(paints.Light);
    }

    // The headlights are right behind the line, seen from above. Their beams are longer than the page.
    private void PushTheLine()
    {
        var (from, to) = (course.Bar(17), course.Phrase(4));
        var behind = course.Root.Part("Chaser", new(0, -Depth - 0.4f, 0));
        behind.Add<LineCompanion>(static rival => (rival.LerpSpeed, rival.offset) = (new(2, 0, 60), new(0, -Depth - 0.6f, -15.5f)));
        var lamps = Page(behind, from, to).Part("Comes near", default).Rises(from, new(0, 0, -20), 2 * course.Beat, Ease.OutCubic)
            .Part("Steers", default, new(90, 0, 0)).Sways(from, 4 * course.Beat, 4, new(0, 0, 5));
        lamps.AddLamps(paints.Light);
        foreach (var side in new[] { -1, 1 })
            lamps.Board(FormattableString.Invariant($"{1.4f * side},2.7 {9.9f * side},6.3 {108 * side},320 {27 * side},320"), new(0, 0, 0.1f),
                1, 1, 0.01f, paints.Beam);
    }

    // The rival drives between the camera and the line, and gains on the line whenever the brass does. In the tunnel, the rival draws level.
    private void FollowTheLine()
    {
        var (bridges, tunnel, beside) = (course.Phrase(4), course.Phrase(5), course.Phrase(6));
        Add(bridges, tunnel, 0, new(0, -2.6f, 0), paints.Dusk, paints.Light, paints.Light, course.Bar(22), course.Bar(25));
        Add(tunnel, beside, 1, new(-2.4f, -1.7f, 0), paints.Light, paints.Page, paints.Ink, course.Bar(29.5), course.Bar(33.25));

        // Adds the car at the lower edge of the screen. `side` is 0 for the middle and 1 for the right edge.
        void Add(double from, double to, float side, Vector3 place, Material body, Material gap, Material light, params ReadOnlySpan<double> gains)
        {
            const float distance = 12, size = 0.3f, gain = 0.9f;
            var piece = new SceneObject("Rival", course.Root);
            piece.Add<Foreground>(screen => screen.Corner = new(side, -1, distance));
            var car = Page(piece, from, to, place).Steps(new(0, gain, 0), gains).Sized(size);
            car.AddBody(body, gap);
            car.AddLamps(light);
        }
    }

    // Bridges with signs pass over the path.
    private void DriveBelowTheBridges()
    {
        const float deck = 18, high = 7, half = 90;
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        var road = Road(from, to);
        foreach (var (i, time) in course.Beats(from + 4 * course.Beat, to + View, every: 12).Index())
        {
            var bridge = road.Part("Bridge", OnRoad(time));
            bridge.Board(FormattableString.Invariant(
                $"-{half},{deck} -19,{deck} -19,0 -16,0 -16,{deck} 16,{deck} 16,0 19,0 19,{deck} {half},{deck} {half},{deck + high} -{half},{deck + high}"),
                default, 1, 1, 0.01f, i % 2 == 0 ? paints.Light : paints.Beam);
            // Each arrow stands beside the number of the lane.
            foreach (var x in new[] { -40, -8, 24 })
            {
                bridge.Board(i % 2 == 0 ? "-1.2,-1 0,0.2 1.2,-1 1.2,0 0,1.2 -1.2,0" : "-0.4,1 0.4,1 0.4,0 1.1,0 0,-1.1 -1.1,0 -0.4,0",
                    new(x, deck + high / 2, -0.2f), 2.4f, 2.4f, 0.01f, paints.Page);
                var number = bridge.Part("Number", new(x + 16, deck + 1.2f, -0.2f));
                number.Transform.LocalScale = new(1.7f, 1.7f, 0.01f);
                number.Neon("0.7,1.5 -0.7,1.5 -0.7,2.7 0.7,2.7 0.7,0 -0.7,0", default, 0.6f, paints.Page);
            }
        }
    }

    // The arches of a tunnel pass, one on every second beat. Its exit is bright.
    private void DriveThroughTheTunnel()
    {
        const float half = 18, high = 24, cut = 7, outer = 90;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var road = Road(from, to);
        foreach (var (i, time) in course.Beats(course.Bar(30.5), course.Bar(40), every: 2).Index())
        {
            // The line stays in the opening while the arch is between the camera and the line.
            // An arch farther away would be cut off where the camera's view ends.
            road.Part("Arch", OnRoad(time) with { X = OnRoad(time + 2).X }).Comes(time - 12 * course.Beat, default, 0.01f).Board(FormattableString.Invariant(
                $"-{outer},0 -{half},0 -{half},{high - cut} {cut - half},{high} {half - cut},{high} {half},{high - cut} {half},0 ") +
                FormattableString.Invariant($"{outer},0 {outer},{outer} -{outer},{outer}"),
                default, 1, 1, 0.01f, i % 2 == 0 ? paints.Ink : paints.Light);
        }
    }

    // Both drive side by side. Seen from above, the rival's half of the page has the same corners as the path.
    private void DriveSideBySide()
    {
        const float aside = 9.4f, border = 3.6f, far = 90;
        var (from, to) = (course.Phrase(6), course.Bar(41));
        var road = Road(from, to);
        var corners = course.Way.Corners.Where(time => time > from - 5 && time < to + View).Select(course.Way.At).ToArray();
        var (first, last) = (corners[0], corners[^1]);
        road.Sheet(Ink.Shape([.. corners.Select(static corner => new Vector2(corner.X + border, corner.Z)), new(last.X + far, last.Z), new(first.X + far, first.Z)]),
            new(0, -Depth, 0), 1, 0.001f, paints.Light);
        var rival = course.Root.Part("Beside", new(0, -Depth, 0));
        rival.Add<LineCompanion>(static rival => (rival.StayConst, rival.offset) = (true, new(aside, -Depth - 0.3f, 0)));
        var car = Page(rival, from, to).Part("Lies", default, new(90, 0, 0)).Sized(0.38f);
        car.AddTop(paints.Page, paints.Light);
        car.AddLamps(paints.Light);
    }

    // The rival overtakes. Its tail lights race away to the horizon, and leave two streaks on the road.
    private void Overtake()
    {
        const float size = 2.65f, seconds = 1.8f, height = -8.8f, share = 0.4f, away = 15;
        var (from, to) = (course.Bar(41), course.Phrase(7));
        var rival = Page(sky, from, to).Part("Drives off", At(0, 0) + new Vector3(0, height, 0)).Swells(from, seconds, 1, new(share), Ease.InOutCubic);
        rival.Sized(size, new(0, At(0, Horizon).Y - height, 0)).AddLamps(paints.Light);
        var road = Page(course.Root, from, to, new(course.Way.MeanX(course.Beats(from, to)), -Depth, CourseWay.Ahead(from)));
        foreach (var side in new[] { -1, 1 })
            road.Part("Streak", new(away * side, 0, -20)).Flows(from - 0.5, 0.9f, ease: Ease.OutCubic)
                .Solid("Plane", new(0, 0, 90), new(3, 0.001f, 180), paints.Light);
    }

    // The page turns light, and the car around the two lights becomes visible. It comes nearer until it fills the page.
    private void BreakTheDay()
    {
        const float step = 1.12f, first = 2 / (step * step * step);
        var from = course.Phrase(7);
        var car = ComesNear(Page(sky, from, course.Song.End + 60, At(0, Horizon)), step, 46, 47, 47.5).Sized(first);
        car.AddBody(paints.Ink, paints.Page);
        // The lights shine to both sides.
        foreach (var side in new[] { -1, 1 })
            car.Board(FormattableString.Invariant($"0,4 {80 * side},15 {80 * side},-1"), new(0, 0, 0.5f), 1, 1, 0.01f, paints.Light);
        // The car winks after the last note.
        car.AddLamps(paints.Light).Child("Lamp")!.Swells(course.Song.End + course.Beat, 0.4f * course.Beat, 2, Closed, Ease.OutQuad);
        course.Put(Moods.Fog(from, 84, 104, 0.1f), course.On(from));
    }
}
