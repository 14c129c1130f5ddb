using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon. Each one is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Height on the page at which the path ends, and on which figures stand.
    private const float Horizon = 1.8f;

    // Adds an empty page that is visible from one bar to another. `x` and `y` are the place of its origin on the screen, from -1 to 1.
    private SceneObject Page(int from, int to, float x = 0, float y = 0)
    {
        var end = to > 48 ? course.Song.End + 60 : Pages.Appears(course.Bar(to));
        return course.AddPage(Pages.Appears(course.Bar(from)), end, paints.Page, new(x, y));
    }

    // Adds a dancer who jumps at each tap.
    private void AddDancer(SceneObject page, int from, int to, float x, float y, float height = 2.6f)
    {
        var taps = course.Song.Taps.Where(tap => tap >= course.Bar(from) && tap < course.Bar(to)).Select(static tap => new PlayedNote(tap, 60, 1));
        // The dancer stands before all other layers of a page. The drawing is 12 units high.
        page.Part("Dancer", new(x, y, 0)).Answers(taps, static jump => (jump.move, jump.release) = (new(0, 0.7f, 0), 0.35f))
            .Sized(height / 12).Cut(PaperDragon.Dancer, paints.Cut, 12);
    }

    // Dancers stand on both sides of the path while the page is visible. Each one jumps with the tap beside it.
    private void LineTheWay(int from, int to)
    {
        const float size = 0.48f, height = 12 * size;
        // Seconds between two dancers at least.
        const double apart = 0.8;
        var (comes, goes) = (Pages.Appears(course.Bar(from)), Pages.Appears(course.Bar(to)));
        var (i, last) = (0, comes);
        foreach (var time in course.Song.Taps.Where(tap => tap < goes + 2))
        {
            if (time < last + apart) continue;
            (i, last) = (i + 1, time);
            var dancer = new SceneObject("Dancer");
            dancer.Part("Goes", default, new(20, 0, 0)).Shrinks(goes, new(0.01f), Pages.Cut).Part("Comes", default).Grows(Math.Max(comes, time - 2 * Lead), 0.2f)
                .Answers([new(time, 60, 1)], static jump => (jump.move, jump.release) = (new(0, 1.6f, 0), 0.35f))
                .Sized(i % 2 == 0 ? -size : size).Cut(PaperDragon.Dancer, paints.Cut);
            course.PutFree(dancer, time, i % 2 == 0, 1.6f, height, nearest: 1, farthest: 7);
        }
    }

    private double[] Bars(int from, int to) => [.. Enumerable.Range(from, to - from).Select(bar => course.Bar(bar))];

    // Returns the taps between two bars, from the first or the second one on, and every second one after that.
    private IEnumerable<PlayedNote> Taps(int from, int to, int first) => course.Song.Taps
        .Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05).Where((_, i) => i % 2 == first).Select(static tap => new PlayedNote(tap, 60, 1));

    // The tail hangs into the first page.
    private void WagTheTail()
    {
        var page = Page(1, 3);
        var tail = page.Part("Tail", new(9.6f, 14.6f, 0)).Sways(0, (float)course.Song.BarLength, 4, new(0, 0, 6)).Sized(1.3f);
        tail.AddBody(paints.Cut, 0, PaperCut.Read("-7,-7.4,1.4 -4,-9.6,3 0,-8,4.4 1,-2,5 2,6,5"));
        tail.Part("Flames", new(-7, -7.2f, 0), new(0, 0, 50)).Sized(0.7f).Cut(Flames, paints.Cut);
    }

    // The dragon walks by behind the path: first its hind legs, which stamp with the taps, and from the bar `tail` on its tail.
    private void WalkBy(int from, int tail, int to, float size = 1, bool isLeft = false)
    {
        // The middle of the hind legs and of the tail.
        const float legs = 6.4f, end = -7;
        var page = Page(from, to);
        var dragon = page.Part("Dragon", new(0, Horizon, 0)).Sized(isLeft ? -size : size).Part("Legs", new(-legs, 0, 0));
        if (tail < to) dragon = dragon.Part("Walk", default).Floats(course.Bar(tail) - course.Beat, 2 * course.Beat, 1, new(legs - end, 0, 0));
        foreach (var (i, x) in new[] { 3.4f, 9.4f, 25, 31 }.Index())
            dragon.Part("Foot", new(x, 2.2f, 0)).Answers(Taps(from, tail, i % 2), static step => (step.move, step.release) = (new(0, 1.5f, 0), 0.3f))
                .Sized(0.38f).Cut(Foot, paints.Cut);
        dragon.Part("Flames", new(-11.6f, 4.8f, 0), new(0, 0, 76)).Sways(course.Bar(from), course.Beat, 2 * 4 * (to - from), new(0, 0, 8)).Sized(0.42f).Cut(Flames, paints.Cut);
        dragon.AddBody(paints.Cut, 3, PaperCut.Read("-11.8,4.6,0.9 -8,3.4,1.7 -4,3.6,2.6 0,5.6,3.4 5,7,4.2 11,6.6,4.4 18,7.4,4.4 25,7,4.4 34,7.4,4.4"));
    }

    // The belly passes below the path, from one edge of the page to the other.
    private void PassBelow(int from, int to, bool isLeft = false) => Page(from, to).Sized(isLeft ? -1 : 1).Part("Body", new(12, -3, 0))
        .Ticks(course.Bar(from), course.Beat, 4 * (to - from), new(0, 0, 3)).AddBody(paints.Cut, 0, Bend(13, 7.4f, 410, 50));

    // The path runs along the tail, up to its flames.
    private void FollowTheTail(int from, int to)
    {
        var tail = Page(from, to).Part("Tail", new(0, -12, 0)).Sways(course.Bar(from), 2 * course.Beat, 2 * (to - from), new(0, 0, 4));
        tail.Part("Flames", new(0.6f, 14, 0)).Sized(0.9f).Cut(Flames, paints.Cut);
        tail.AddBody(paints.Cut, 3, PaperCut.Read("0.6,14,1.5 -0.8,10.6,2.8 0.6,6,4.2 0.4,0,5.4 -0.6,-6,6"));
    }

    // The back rises from the page in three bends.
    private void RaiseTheBack(int from, int to)
    {
        var page = Page(from, to);
        foreach (var (i, (x, radius)) in new[] { (-12f, 4f), (-1, 5.4f), (11.4f, 6.2f) }.Index())
            page.Part("Bend", new(x, Horizon, 0)).Ticks(course.Bar(from), course.Beat, 4 * (to - from), new(0, 0, -4)).AddBody(paints.Cut, 2 * i, Bend(radius, 3.2f, 250, -50));
        page.Draw(8, paints.Page, $"-40,{Horizon} 40,{Horizon} 40,-12 -40,-12");
        AddDancer(page, from, to, -1, Horizon, 2.2f);
    }

    // Dancers carry the belly on poles.
    private void CarryTheBelly(int from, int to)
    {
        const float wave = 16;
        var page = Page(from, to);
        var body = page.Part("Body", new(0, 7.8f, 0)).Floats(course.Bar(from), (to - from) * (float)course.Song.BarLength, 1, new(wave / 2, 0, 0), Ease.Linear);
        body.AddBody(paints.Cut, 0, [.. Enumerable.Range(-90, 150).Select(static i => 0.4f * i)
            .Select(static x => new Vector3(x, 1.2f * MathF.Sin(x * MathF.Tau / wave), 4))]);
        for (var i = -9; i < 6; i++) AddDancer(body, from, to, wave / 4 * i, Horizon - 7.8f, 4.4f);
    }

    // The neck hangs into the page, and sinks with the bars. The dancer cannot reach it.
    private void LowerTheNeck()
    {
        var page = Page(21, 25);
        page.Part("Neck", new(0, 3.4f, 0)).Steps(new(0, -0.7f, 0), Bars(22, 25))
            .AddBody(paints.Cut, 0, PaperCut.Read("-15,16,4.6 -10.4,8,4.6 -5,4.2,4.5 0,3.6,4.4 5,5,4.3 9,9,4.2 12,16,4.2"));
        AddDancer(page, 21, 25, -3.4f, Horizon, 2.2f);
    }

    // The path runs into the dragon's mouth. The face comes nearer with the bars.
    private void OpenTheMouth()
    {
        var face = Page(33, 37).Part("Mouth", new(0, Horizon - 0.6f, 0)).Scales(new(1.07f, 1.07f, 1), Bars(34, 37));
        face.Part("Face", new(0, 4, 0)).Sized(0.68f).CutTwice(HalfFace, paints.Cut);
    }

    // The dragon bows to the dancer.
    private void Bow()
    {
        var page = Page(37, 41);
        page.AddBody(paints.Cut, 0, PaperCut.Read("-9,-14,5 -7,-6,4.6 -4.4,0,4 -4.6,5,3.5 -2.6,8,3"));
        page.Part("Head", new(0, 7, 0), new(0, 0, 8)).Ticks(course.Bar(38), (float)course.Song.BarLength, 3, new(0, 0, -7)).Sized(-0.4f).Cut(Head, paints.Cut, 2);
        AddDancer(page, 37, 41, 3.8f, Horizon, 2);
    }

    // The dragon turns around the path with the beats.
    private void CircleThePath()
    {
        var page = Page(41, 45);
        var ring = page.Part("Ring", new(2, -0.4f, 0)).Ticks(course.Bar(41), course.Beat, 16, new(0, 0, -18));
        // The body becomes wider from the tail on.
        ring.AddBody(paints.Cut, 0, [.. Bend(7.9f, 3.9f, 400, 90).Select(static (place, i) => place with { Z = Math.Min(place.Z, 0.5f + 0.12f * i) })]);
        ring.Part("Head", new(0, 7.9f, 0)).Sized(-0.46f).Cut(Head, paints.Cut, 2);
    }

    // All of the dragon stands behind the finish.
    private void ShowAll()
    {
        var dragon = Page(47, 49).Part("Dragon", new(-0.2f, -0.2f, 0)).Swells(course.Song.End, 0.2f, 2, new(1.05f, 1.05f, 1)).Sized(0.84f);
        var body = PaperCut.Read("-4.3,-5.6,0.5 -3.9,-3,1.2 -1,-1.2,1.8 2.6,-0.4,2.1 4,2,2.3 1.6,4,2.4 -2,4.4,2.4 -3.9,6.2,2.3 -2.6,8.2,2.1 0.4,8,1.9");
        AddFoot(4.6f, -3, 35);
        AddFoot(-3.6f, 1.2f, -18);
        AddDancer(dragon, 47, 49, 4.8f, 8.7f, 2.2f);
        dragon.Part("Flames", new(-4.3f, -5.5f, 0), new(0, 0, 170)).Sized(0.26f).Cut(Flames, paints.Cut);
        dragon.AddBody(paints.Cut, 2, body);
        // The path ends at the pearl.
        dragon.Draw(8, paints.Page, Outlines.Oval(0.8f, 2.4f, 3.4f, 3.4f));
        dragon.Draw(9, paints.Cut.Paper, Outlines.Oval(0.8f, 2.4f, 2.6f, 2.6f));
        dragon.Part("Head", new(1.8f, 7.4f, 0)).Sized(-0.34f).Cut(Head, paints.Cut, 4);

        void AddFoot(float x, float y, float turn) => dragon.Part("Foot", new(x, y, 0), new(0, 0, turn)).Sized(0.24f).Cut(Foot, paints.Cut);
    }
}
