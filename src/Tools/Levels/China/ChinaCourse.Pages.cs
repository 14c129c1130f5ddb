using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.PaperDragon;

namespace Segno.Tools;

// The pictures of the dragon. Each one is visible for some bars.
internal sealed partial class ChinaCourse
{
    // Adds an empty page that is visible from one bar to another. `x` and `y` are the place of its origin on the screen, from -1 to 1.
    private SceneObject Page(int from, int to, float x = 0, float y = 0)
    {
        var end = to > 48 ? course.Song.End + 60 : Change(course.Bar(to));
        return CrystalPage.Add(course, from == 1 ? 0 : Change(course.Bar(from)), end, paints.Page, new(x, y));
    }

    // Adds a dancer who jumps at each tap.
    private void AddDancer(SceneObject page, int from, int to, float x, float y, float height = 2.6f)
    {
        var taps = course.Song.Taps.Where(tap => tap >= course.Bar(from) && tap < course.Bar(to)).Select(static tap => new PlayedNote(tap, 60, 1));
        // The dancer stands before all other layers of a page. The drawing is 12 units high.
        page.Part("Dancer", new(x, y, 0)).Answers(taps, static jump => (jump.move, jump.release) = (new(0, 0.7f, 0), 0.35f))
            .Sized(height / 12).Cut(PaperDragon.Dancer, paints.Cut, 10);
    }

    private double[] Bars(int from, int to) => [.. Enumerable.Range(from, to - from).Select(bar => course.Bar(bar))];

    // The tail hangs into the first page.
    private void WagTheTail()
    {
        var page = Page(1, 5);
        var tail = page.Part("Tail", new(9.6f, 14.6f, 0)).Sways(0, (float)course.Song.BarLength, 4, new(0, 0, 6)).Sized(1.3f);
        tail.AddBody(paints.Cut, 0, PaperCut.Read("-7,-7.4,1.4 -4,-9.6,3 0,-8,4.4 1,-2,5 2,6,5"));
        tail.Part("Flames", new(-7, -7.2f, 0), new(0, 0, 50)).Sized(0.7f).Cut(Flames, paints.Cut);
        AddDancer(page, 1, 5, -4, 0);
    }

    // The body passes below the path, from one edge of the page to the other.
    private void PassBelow()
    {
        var page = Page(5, 9);
        page.Part("Body", new(12, -3, 0)).Ticks(course.Bar(5), course.Beat, 16, new(0, 0, 3)).AddBody(paints.Cut, 0, Bend(13, 7.4f, 410, 50));
    }

    // A foot comes down with the bars.
    private void ReachDown()
    {
        var page = Page(9, 13);
        var foot = page.Part("Foot", new(1.6f, 14, 0), new(0, 0, -8)).Steps(new(0, -2.6f, 0), Bars(9, 13));
        foot.Sized(0.9f).Cut(Foot, paints.Cut);
        AddDancer(page, 9, 13, -4, 2);
    }

    // The body rises from the page in three bends.
    private void BendOverTheFeast()
    {
        var page = Page(13, 17);
        foreach (var (i, (x, radius)) in new[] { (-12f, 4f), (-2.4f, 5.4f), (9.4f, 6.2f) }.Index())
            page.Part("Bend", new(x, 2, 0)).Ticks(course.Bar(13), course.Beat, 16, new(0, 0, -4)).AddBody(paints.Cut, 2 * i, Bend(radius, 3.4f, 360, 0));
        page.Draw(8, paints.Page, "-40,2 40,2 40,-12 -40,-12");
        AddDancer(page, 13, 17, -2.4f, 2);
    }

    // The body passes behind a window in a wall. Then an eye looks through the window.
    private void LookThroughTheWindow()
    {
        // The right half of the wall, around the window.
        const string wall = " -0.02,-40; 40,-40; 40,40; -0.02,40; -0.02,5.6; 0,5.6 2.6,5.2 4.2,3.8; 4,2.6 5.8,2.2 6.8,0 5.8,-2.2; 4,-2.6 4.2,-3.8 2.6,-5.2;"
            + "0,-5.6; -0.02,-5.6";
        var page = Page(17, 21);
        var window = page.Part("Window", new(1, 4.2f, 0));
        window.Part("Body", new(13, -3, 0)).Ticks(course.Bar(17), course.Beat, 4, new(0, 0, -8)).AddBody(paints.Cut, 0, Bend(13, 7, 260, 60));
        var face = window.Part("Face", new(20, 0, 0)).Steps(new(-20, 0, 0), course.Bar(18));
        face.Cut("p -12,-12; 40,-12; 40,12; -12,12", paints.Cut, 2);
        face.Part("Blinks", default).Swells(course.Bar(20), 0.13f, 2, new(1, 0.06f, 1)).Sized(1.1f).Cut(Eye, paints.Cut, 3);
        // The frame of the window is a white line in the wall.
        foreach (var (i, (paint, size)) in new[] { ('h', 0.88f), ('p', 0.93f), ('h', 1) }.Index())
            window.Sized(size).CutTwice(paint + wall, paints.Cut, 6 + i);
        AddDancer(page, 17, 21, 3.8f, -5);
    }

    // The head comes in from the right edge.
    private void LookIn()
    {
        var page = Page(21, 25, 1);
        var head = page.Part("Head", new(8, 4.4f, 0)).Steps(new(-2.2f, 0, 0), Bars(21, 25));
        head.Cut(Head, paints.Cut);
        AddDancer(page, 21, 25, -9.4f, 2);
    }

    // Dancers carry the body on poles.
    private void CarryTheBody()
    {
        const float wave = 16;
        var page = Page(25, 29);
        var body = page.Part("Body", new(0, 7.4f, 0)).Floats(course.Bar(25), 4 * (float)course.Song.BarLength, 1, new(wave, 0, 0), Ease.Linear);
        body.AddBody(paints.Cut, 0, [.. Enumerable.Range(-90, 150).Select(static i => 0.4f * i)
            .Select(static x => new Vector3(x, 1.2f * MathF.Sin(x * MathF.Tau / wave), 4))]);
        for (var i = -9; i < 6; i++) AddDancer(body, 25, 29, wave / 4 * i, -5, 4.2f);
    }

    // The page unfolds, and half of a face becomes a whole one.
    private void UnfoldTheFace()
    {
        var face = Page(29, 33).Part("Face", new(0, 3.4f, 0)).Sized(0.8f);
        face.Cut(HalfFace, paints.Cut);
        face.Part("Fold", new(0, 0, 0.02f)).Swells(course.Bar(30), 0.3f, 1, new(-1, 1, 1), Ease.InOutCubic).Cut(HalfFace, paints.Cut);
    }

    // The line runs over the snout, which moves forwards with the bars.
    private void RunOverTheSnout()
    {
        var snout = Page(33, 37).Part("Snout", new(0, -6.4f, 0)).Steps(new(0, 3, 0), Bars(34, 37)).Sized(1.1f);
        foreach (var isLeft in new[] { false, true })
        {
            var half = snout.Sized(1, isLeft).Cut(HalfSnout, paints.Cut);
            half.Part("Whisker", new(2.9f, -1.2f, 0)).Sways(course.Bar(33), 2 * course.Beat, 8, new(0, 0, 7)).Cut(Whisker, paints.Cut);
        }
    }

    // The horns stand in the page like trees, until the dragon looks up.
    private void RaiseTheHorns()
    {
        var page = Page(37, 41);
        page.Part("Head", new(0, -4.6f, 0)).Steps(new(0, 5.2f, 0), course.Bar(40)).Sized(0.8f).CutTwice(HalfFace, paints.Cut);
        page.Draw(8, paints.Page, "-40,2 40,2 40,-12 -40,-12");
        AddDancer(page, 37, 41, 1, 2, 2);
    }

    // The dragon turns around the path with the beats.
    private void CircleThePath()
    {
        var page = Page(41, 47);
        var ring = page.Part("Ring", new(2, -0.4f, 0)).Ticks(course.Bar(41), course.Beat, 24, new(0, 0, -15));
        // The body becomes wider from the tail on.
        ring.AddBody(paints.Cut, 0, [.. Bend(7.9f, 3.9f, 400, 90).Select(static (place, i) => place with { Z = Math.Min(place.Z, 0.5f + 0.12f * i) })]);
        ring.Part("Head", new(0, 7.9f, 0)).Sized(0.46f, isMirrored: true).Cut(Head, paints.Cut, 2);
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
        dragon.Part("Head", new(1.8f, 7.4f, 0)).Sized(0.34f, isMirrored: true).Cut(Head, paints.Cut, 4);

        void AddFoot(float x, float y, float turn) => dragon.Part("Foot", new(x, y, 0), new(0, 0, turn)).Sized(0.24f).Cut(Foot, paints.Cut);
    }
}
