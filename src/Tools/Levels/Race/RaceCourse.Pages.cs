using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The pictures of the level, one after the other. Each shows the rival's lights in another way.
internal sealed partial class RaceCourse
{
    // Scale of the rival's car where its lights are wider than an upright page.
    private const float Near = 2.65f;

    // Scale of the rival's lights where they are tiny.
    private const float Far = 0.3f;

    // Elevation in degrees of the place on the road where the rival stands at the start and at the finish.
    private const float Road = -11;

    // Scale of a closed lamp.
    private static readonly Vector3 Closed = new(1, 0.14f, 1);

    // Time in seconds of the first audible beat, at which the race starts.
    private double GreenLight => course.Bar(1.5);

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Page(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Page", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // Returns a part of `parent` in which flat shapes have another size.
    private static SceneObject Size(SceneObject parent, float size, Vector3 place = default)
    {
        var part = parent.Part("Size", place);
        part.Transform.LocalScale = new(size, size, 1);
        return part;
    }

    // Returns a part of `parent` that becomes `times` as large at the beginning of each of these bars.
    private SceneObject ComesNear(SceneObject parent, float times, params ReadOnlySpan<int> bars)
    {
        foreach (var bar in bars)
            parent = parent.Part("Comes near", default).Swells(course.Bar(bar), course.Beat, 1, new(times, times, 1), Ease.OutCubic);
        return parent;
    }

    // The tail lights stand right ahead, wider than the page, and then race away to the horizon.
    private void Start()
    {
        // The lights end at this height, and at this share of their size, between the far ends of the streaks.
        const float seconds = 1.8f, height = -8.8f, share = 0.28f;
        var (leaves, to) = (GreenLight + 2 * course.Beat, course.Phrase(2));
        // The lights are in the middle of the first view, which is turned to the side.
        var ahead = Page(sky, 0, to).Part("Turns", default, new(0, course.View.Y, 0))
            .Ticks(course.Song.Taps[0], ViewTurn, 1, new(0, -course.View.Y, 0), Ease.InOutSine);
        var rival = ahead.Part("Drives off", At(0, 0) + new Vector3(0, height, 0)).Swells(leaves, seconds, 1, new(share), Ease.InOutCubic);
        // Both lamps open at the start of the music.
        foreach (var lamp in Size(rival, Near, new(0, At(0, Road).Y - height, 0)).AddLamps(paints.Light).Children.ToArray())
            lamp.Beats(GreenLight, course.Beat, 1, Closed, Ease.OutBack);
        // The lights leave two streaks on the road.
        var road = Page(course.Root, leaves, to, new(course.Way.MeanX(course.Beats(0, to)), -Depth, 0));
        foreach (var side in new[] { -1, 1 })
            road.Part("Streak", new(11 * side, 0, 0)).Flows(leaves, seconds, ease: Ease.InCubic)
                .Solid("Plane", new(0, 0, 70), new(3, 0.001f, 180), paints.Light);
        // The pillars of the start end here.
        course.Root.Part("Road", new(0, -Depth - 0.1f, -10)).Solid("Plane", default, new(40, 0.001f, 40), paints.Page);
    }

    // One arrow lies on the road, as long as half of the phrase.
    private void PaintTheArrow()
    {
        var (from, to) = (course.Phrase(2), course.Bar(9));
        var (start, end) = (CourseWay.Ahead(from) - 30, CourseWay.Ahead(to) + 8);
        var road = Page(course.Root, from, to, new(course.Way.MeanX(course.Beats(from, to)), -Depth, start));
        var length = end - start;
        var head = length - 26;
        road.Sheet(FormattableString.Invariant($"-8,0 8,0 8,{head} 18,{head} 0,{length} -18,{head} -8,{head}"), default, 1, 0.001f, paints.Light);
        RaceAhead(road, from, to, new(-5, 0.05f, CourseWay.Ahead(from) + 30 - start), paints.Ink);
    }

    // The lights of the rival drive ahead of the line, seen from above.
    private static void RaceAhead(SceneObject road, double from, double to, Vector3 place, Material light)
    {
        Size(road.Part("Rival", place, new(90, 0, 0)).Passes(from, new(0, 0, CourseWay.Ahead(1)), 0, (float)(to - from)), Far).AddLamps(light);
    }

    // The arrows of a curve turn round on each bar.
    private void TurnTheSigns()
    {
        const float size = 13;
        var signs = Page(sky, course.Bar(9), course.Phrase(3), At(0, -3.5f));
        for (var i = -4; i <= 4; i++)
        {
            var sign = signs.Part("Sign", new(2 * size * i, 0, 0));
            foreach (var bar in new[] { 10, 11, 12 }) sign = sign.Part("Turns", default).Ticks(course.Bar(bar), course.Beat, 1, new(0, 180, 0), Ease.OutCubic);
            sign.Board("-1,-1 0,-1 1,0 0,1 -1,1 0,0", default, size, size, 0.01f, paints.Light);
        }

        // The rival goes where the arrows point.
        var rival = signs.Part("Rival", new(14, 0, -1));
        foreach (var (bar, way) in new[] { (10, -28), (11, 28), (12, -28) })
            rival = rival.Part("Crosses", default).Floats(course.Bar(bar), 2 * course.Beat, 1, new(way, 0, 0));
        Size(rival, Far).AddLamps(paints.Ink);
    }

    // The mirror shows the rival's headlights, which come nearer.
    private void HangTheMirror()
    {
        var (from, to) = (course.Phrase(3), course.Bar(17));
        var mirror = Page(sky, from, to, At(0, 0));
        mirror.Board("-3,0 3,0 3,40 -3,40", new(4, 0, 0), 1, 1, 0.01f, paints.Ink);
        mirror.Board("-24,4 -22,7.5 -18,9 20,10 24,8 25,4 23,-8 20.5,-11 17,-12 -17,-13 -21,-11.5 -23,-8", default, 1, 1, 0.01f, paints.Ink);
        Size(ComesNear(mirror, 1.6f, 14, 15, 16), Far, new(0, -0.7f, 0)).AddLamps(paints.Light);
    }

    // The headlights are right behind the line, seen from above. Their beams are longer than the page.
    private void PushTheLine()
    {
        var (from, to) = (course.Bar(17), course.Phrase(4));
        var behind = course.Root.Part("Chaser", new(0, -Depth - 0.4f, 0));
        behind.Add<LineCompanion>(static rival => (rival.LerpSpeed, rival.offset) = (new(2, 0, 60), new(0, -Depth - 0.6f, -18)));
        var lamps = Page(behind, from, to).Part("Comes near", default).Rises(from, new(0, 0, -20), 2 * course.Beat, Ease.OutCubic)
            .Part("Steers", default, new(90, 0, 0)).Sways(from, 4 * course.Beat, 4, new(0, 0, 5));
        lamps.AddLamps(paints.Light);
        foreach (var side in new[] { -1, 1 })
            lamps.Board(FormattableString.Invariant($"{1.4f * side},2.7 {9.9f * side},6.3 {58 * side},160 {14 * side},160"), new(0, 0, 0.1f),
                1, 1, 0.01f, paints.Beam);
    }

    // The rival overtakes: one line of light along its side passes, longer than the page.
    private void PassBy()
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        var half = (float)(to - from) / 2;
        Size(Page(sky, from, to, At(0, -14.5f)).Part("Passes", default).Passes(from + half, new(11, 0, 0), half, half), 3).AddSide(paints.Light);
    }

    // The arches of a tunnel grow around its bright exit, in which the rival's lights are dark. In the second half of the phrase, the exit comes near.
    private void DriveThroughTheTunnel()
    {
        const string arch = "-1.1,0 1.1,0 1.1,0.8 0.7,1.2 -0.7,1.2 -1.1,0.8";
        const int arches = 9;
        const float ratio = 1.5f;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var tunnel = Page(sky, from, to, At(0, -8));
        // After two steps, each arch has the size and the colour of the next but one.
        var grows = tunnel.Part("Grows", default)
            .Beats(from, 4 * course.Beat, times: 8, new(1 / ratio / ratio, 1 / ratio / ratio, 1), Ease.Linear);
        for (var i = 0; i < arches; i++)
        {
            var size = 3.4f * MathF.Pow(ratio, i);
            grows.Board(arch, new(0, 0, 0.4f * i), size, size, 0.01f, i % 2 == 0 ? paints.Ink : paints.Page);
        }

        var exit = tunnel.Part("Exit", new(0, 0, -1));
        Size(ComesNear(exit, 2.4f, 33, 34, 35, 36), 3).Board(arch, default, 1, 1, 0.01f, paints.Light);
        Size(ComesNear(exit, 1.5f, 33, 34, 35, 36), Far).AddLamps(paints.Ink);
    }

    // Seen from above, the trails of both lights wind around the path.
    private void DrawTheTrails()
    {
        var (from, to) = (course.Phrase(6), course.Bar(41));
        var start = CourseWay.Ahead(from) - 20;
        var length = CourseWay.Ahead(to) + 50 - start;
        var road = Page(course.Root, from, to, new(course.Way.MeanX(course.Beats(from, to)), -Depth, start));
        foreach (var side in new[] { -1, 1 })
            road.Sheet(Ink.Stroke([.. Enumerable.Range(0, 61).Select(step => step / 60f)
                .Select(share => new Vector3(4.4f * side + 13 * MathF.Sin(share * length / 9), share * length, 3.2f))]), default, 1, 0.001f, paints.Light);
        RaceAhead(road, from, to, new(0, 0.05f, CourseWay.Ahead(from) + 33 - start), paints.Light);
    }

    // The rival's number is higher than the page, and jumps on each bar.
    private void ShowTheNumber()
    {
        var number = Page(sky, course.Bar(41), course.Phrase(7), At(5, -24)).Part("Jumps", default)
            .Beats(course.Bar(42), 4 * course.Beat, 3, new(1.12f, 1.12f, 1)).Part("Size", default, new(0, 0, -8));
        number.Transform.LocalScale = new(17, 17, 0.01f);
        number.Neon(Rival.Nine, default, 0.7f, paints.Light);
    }

    // The page turns light, and the car around the two lights becomes visible. It comes nearer until the lights stand where they stood at the start.
    private void BreakTheDay()
    {
        const float step = 1.12f, first = Near / (step * step * step);
        var from = course.Phrase(7);
        var car = Size(ComesNear(Page(sky, from, course.Song.End + 60, At(0, Road)), step, 46, 47, 48), first);
        car.AddBack(paints.Ink, paints.Page);
        // The car winks after the last note.
        car.AddLamps(paints.Light).Child("Lamp")!.Swells(course.Song.End + course.Beat, 0.4f * course.Beat, 2, Closed, Ease.OutQuad);
        course.Put(Moods.Fog(from, 84, 104, 0.1f), course.On(from));
    }
}
