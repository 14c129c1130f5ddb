using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The pictures of the level, one after the other. Each shows the rival's lights in another way.
internal sealed partial class RaceCourse
{
    // Scale of the rival's car where its lights are wider than an upright page.
    private const float Near = 3;

    // Time in seconds of the first audible beat, at which the race starts.
    private double GreenLight => course.Bar(1.5);

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Page(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Page", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // The tail lights stand right ahead, wider than the page, and then race away to the horizon.
    private void Start()
    {
        const float seconds = 1.8f;
        var (leaves, to) = (GreenLight + 2 * course.Beat, course.Phrase(2));
        // The lights are in the middle of the first view, which is turned to the side.
        var ahead = Page(sky, 0, to).Part("Turns", default, new(0, course.View.Y, 0)).Ticks(course.Song.Taps[0], ViewTurn, 1, new(0, -course.View.Y, 0), Ease.InOutSine);
        var lamps = ahead.Part("Vanishing point", At(0, 1)).Part("Drives off", default).Swells(leaves, seconds, 1, new(0.08f), Ease.InOutCubic).Part("Size", new(0, -30, 0));
        lamps.Transform.LocalScale = new(Near, Near, 1);
        lamps.AddLamps(paints.Light);
        // The lights leave two streaks on the road.
        var road = Page(course.Root, leaves, to, new(course.Way.MeanX(course.Beats(0, to)), -Depth, 0));
        foreach (var side in new[] { -1, 1 })
            road.Part("Streak", new(13 * side, 0, 0)).Flows(leaves, seconds, ease: Ease.InCubic).Solid("Plane", new(0, 0, 70), new(1.8f, 0.001f, 180), paints.Light);
        // The pillars of the start end here.
        course.Root.Part("Road", new(0, -Depth - 0.1f, -10)).Solid("Plane", default, new(40, 0.001f, 40), paints.Page);
    }

    // One arrow lies on the road, as long as half of the phrase.
    private void PaintTheArrow()
    {
        var (from, to) = (course.Phrase(2), course.Bar(9));
        var (start, end) = (CourseWay.Ahead(from) - 12, CourseWay.Ahead(to) + 8);
        var road = Page(course.Root, from, to, new(course.Way.MeanX(course.Beats(from, to)), -Depth, start));
        var length = end - start;
        road.Sheet(FormattableString.Invariant($"-8,0 8,0 8,{length - 26} 18,{length - 26} 0,{length} -18,{length - 26} -8,{length - 26}"), default, 1, 0.001f, paints.Light);
        // The rival drives ahead on it.
        var lamps = road.Part("Rival", new(-5, 0.05f, CourseWay.Ahead(from) + 30 - start), new(90, 0, 0)).Passes(from, new(0, 0, CourseWay.Ahead(1)), 0, (float)(to - from));
        lamps.Transform.LocalScale = new(0.3f, 0.3f, 0.01f);
        lamps.AddLamps(paints.Ink);
    }

    // The arrows of a curve turn round on each bar.
    private void TurnTheSigns()
    {
        const float size = 13;
        var signs = Page(sky, course.Bar(9), course.Phrase(3), At(0, -3.5f));
        for (var i = -4; i <= 4; i++)
        {
            var sign = signs.Part("Sign", new(2 * size * i, 0, 0));
            foreach (var bar in new[] { 10, 11, 12 }) sign = sign.Part("Turns", default).Ticks(course.Bar(bar), course.Beat, 1, new(0, 0, 180), Ease.OutCubic);
            sign.Board("-1,-1 0,-1 1,0 0,1 -1,1 0,0", default, size, size, 0.01f, paints.Light);
        }
    }

    // The mirror shows the rival's headlights, which come nearer.
    private void HangTheMirror()
    {
        var (from, to) = (course.Phrase(3), course.Phrase(4));
        var mirror = Page(sky, from, to, At(0, 0));
        mirror.Board("-28,9 -24,14 24,16 29,10 25,-9 20,-12 -19,-13 -25,-9", default, 1, 1, 0.01f, paints.Ink);
        var near = mirror.Part("Size", new(0, 0, -0.5f));
        for (var bar = 14; bar < 21; bar++) near = near.Part("Comes near", default).Swells(course.Bar(bar), course.Beat, 1, new(1.36f), Ease.OutBack);
        near = near.Part("Size", new(0, -0.7f, 0));
        near.Transform.LocalScale = new(0.22f, 0.22f, 1);
        near.AddLamps(paints.Light);
    }

    // The rival overtakes: one line of light along its side passes, longer than the page.
    private void PassBy()
    {
        const float size = 3;
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        var car = Page(sky, from, to, At(0, -14.5f)).Part("Passes", default).Passes((from + to) / 2, new(11, 0, 0), (float)(to - from) / 2, (float)(to - from) / 2).Part("Size", default);
        car.Transform.LocalScale = new(size, size, 1);
        car.AddSide(paints.Light, paints.Ink);
    }

    // Frames grow out of the vanishing point, in which the tail lights are.
    private void DriveThroughTheTunnel()
    {
        const int frames = 9;
        const float ratio = 1.55f;
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var tunnel = Page(sky, from, to, At(0, -4));
        var grows = tunnel.Part("Grows", default).Beats(from, 2 * course.Beat, (int)Math.Round((to - from) / course.Beat / 2), new(1 / ratio / ratio, 1 / ratio / ratio, 1), Ease.Linear);
        for (var i = 0; i < frames; i++)
        {
            var size = 3 * MathF.Pow(ratio, i);
            grows.Board("-1.2,-40 1.2,-40 1.2,0.5 0.8,0.9 -0.8,0.9 -1.2,0.5", new(0, 0, 0.4f * i), size, size, 0.01f, i % 2 == 0 ? paints.Shade : paints.Page);
        }

        var lamps = tunnel.Part("Rival", new(0, -1, -1));
        lamps.Transform.LocalScale = new(0.25f, 0.25f, 1);
        lamps.AddLamps(paints.Light);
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
    }

    private void ShowTheNumber()
    {
        var number = Page(sky, course.Bar(41), course.Phrase(7), At(5, -24)).Part("Size", default, new(0, 0, -8));
        number.Transform.LocalScale = new(17, 17, 0.01f);
        number.Neon(Rival.Nine, default, 0.7f, paints.Light);
    }

    // The page turns light, and the car around the two lights becomes visible. It comes nearer until the lights stand where they stood at the start.
    private void BreakTheDay()
    {
        const float step = 1.12f;
        var from = course.Phrase(7);
        var car = Page(sky, from, course.Song.End + 60, At(0, -19));
        foreach (var time in new[] { course.Bar(46), course.Bar(47), course.Song.End }) car = car.Part("Comes near", default).Swells(time, course.Beat, 1, new(step, step, 1), Ease.OutBack);
        car = car.Part("Size", default);
        car.Transform.LocalScale = new(Near / MathF.Pow(step, 3), Near / MathF.Pow(step, 3), 1);
        car.AddBack(paints.Ink, paints.Page);
        car.AddLamps(paints.Light);
        course.Put(Moods.Fog(from, 300, 400, 0.1f), course.On(from));
    }
}
