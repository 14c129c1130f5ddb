using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures in which the fly loses a wing and gets another.
internal sealed partial class SamuraiCourse
{
    // He has the fly between his chopsticks. It escapes, and leaves a wing behind.
    private void CatchTheFly()
    {
        const float size = 0.85f, turn = 34;
        var print = new InkPrint(paints.Red);
        print.Draw(paints.Ink, [new(-40, -2, 0), .. Curve(new(-14, -1, 0), new(-10, 2, 0), new(-7.4f, 4, 0), new(-5.6f, 4, 0), new(-3.4f, 2.6f, 0),
            new(-1.6f, 0.6f, 0), new(-1, -2, 0))]);
        var head = new Vector3(-3.4f, 2.8f, 0.7f);
        var profile = print.At(head.X, head.Y, head.Z);
        figures.DrawProfile(profile);
        figures.DrawPlasteredBump(profile.At(0.3f, 8.3f, 0.8f));
        print.Draw(paints.Copper, Strip(-24, 0.1f));
        figures.DrawBowl(print.At(10, -0.6f));
        var picture = Show(print, paints.BlackPath, new Slash(31, new(0, 5), 26, 1, 0.6f));
        foreach (var isAmazed in new[] { false, true })
        {
            var look = new InkPrint();
            figures.DrawLook(look.At(head.X, head.Y, head.Z), isAmazed);
            look.Show(isAmazed ? picture.At(-2, 5).Part("Look", new(2, -5, 0)).Shown(escapes) : picture.Front.Shown(0, escapes));
        }

        var (fly, wing, hand) = (new InkPrint(), new InkPrint(), new InkPrint());
        figures.DrawSittingFly(fly.At(0, 0, -size));
        figures.DrawRaisedWing(wing.At(0, 0, -size));
        figures.DrawChopsticks(hand);
        var place = new Vector3(4.2f, 5.3f, 0);
        fly.Show(picture.Front.Part("Fly", place, new(0, 0, turn)).Leaves(escapes, new(6, 9, 0), 0.2f).Part("Pulls", default)
            .Sways(course.Bar(29), 0.09f, 40, new(0, 0, 4)));
        wing.Show(picture.At(place.X, place.Y).Part("Wing", default, new(0, 0, turn)).Shown(escapes));
        hand.Show(picture.At(0.2f, 1.2f).Part("Hand", new(0, 0, -fly.Height)));
    }

    // He sleeps. Then he hears the fly again, and opens an eye.
    private void LieAwake()
    {
        var print = new InkPrint(paints.Ink);
        figures.DrawSleeper(print.At(0, 0.8f));
        var picture = Show(print, paints.BlackPath, new Slash(33, new(0, 5), 35, 1, 0.6f));
        var wakes = course.Bar(32);
        foreach (var isOpen in new[] { false, true })
        {
            var eye = new InkPrint();
            figures.DrawSleepersEye(eye.At(0, 0.8f), isOpen);
            eye.Show(isOpen ? picture.At(0, 7).Part("Eye", new(0, -7, 0)).Shown(wakes) : picture.Front.Shown(0, wakes));
        }
    }

    // His eyes are reflected in the blade. They stare at the fly, because the line becomes the missing wing.
    private void CompleteTheFly()
    {
        const float lean = 6, near = 30, size = 1.85f;
        var (end, blade) = (course.Song.End, new InkPrint(paints.Red));
        figures.DrawGreatBlade(blade.At(0, 7.4f, 1, lean));
        var picture = Show(blade, paints.BlackPath);
        var pupils = new InkPrint();
        foreach (var x in new[] { 0, InkFigures.OtherEye }) pupils.At(0, 0, 1, lean).Draw(paints.Ink, Oval(x, 0, 1.9f, 1.9f));
        pupils.Show(picture.At(0, 7.1f).Floats(end + 0.1, 0.12f, 1, new(0, -0.5f, 0)));

        // The fly is nearer than the end of the path, and hides it.
        var page = course.AddClearPage(course.Bar(33), end + Remains, default, near);
        var (fly, place) = (new InkPrint(), new Vector3(-0.3f, 1.1f, 0));
        var body = fly.At(0, 0, size);
        figures.DrawWing(body.At(0, 0, -1, 14));
        figures.DrawFlyBody(body);
        fly.Show(page.Part("Fly", place));
        DrawTheWing(page.Part("Wing", place with { Z = -fly.Height }), end + 0.1);
    }

    // The line runs up over the body of the fly, and then around the new wing.
    private void DrawTheWing(SceneObject part, double time)
    {
        const float width = 0.36f, seconds = 0.5f;
        const int steps = 6;
        var way = Curve(new(-0.05f, -4, width), new(0, -2, width), new(0, -0.4f, width), new(0.5f, 0.5f, width), new(1.9f, 0.7f, width),
            new(3.7f, -0.5f, width), new(4.2f, -2, width), new(3.2f, -2.8f, width), new(1.7f, -1.8f, width), new(0.5f, 0.1f, width), new(1.9f, -0.3f, width),
            new(3.1f, -1.3f, width));
        for (var i = 0; i + 1 < way.Length; i += steps)
            part.Part("Line", default).Shown(time + seconds * i / way.Length).Draw(0, paints.Line, Ink.Stroke(way[i..Math.Min(i + steps + 2, way.Length)]));
    }
}
