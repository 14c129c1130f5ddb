using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.EndlessBodies;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages with the frog.
internal sealed partial class AllAboutUsCourse
{
    // The fat frog has the same place on the last two pages.
    private const float FatSize = 0.87f;
    private static readonly Vector3 FatPlace = new(-0.05f, -2.2f, 0);

    // The blue and the yellow print of the frog move over each other. The frog blows up its throat.
    private void MeetTheFrog(SceneObject page)
    {
        var place = page.Sized(0.95f, new(-2.1f, -4.4f, 0));
        place.AddFrog(paints, (Plate(-1), Plate(1)));
        place.Part("Throat", new(4.9f, 4.4f, -0.2f)).Grows(course.Bar(25.75), 0.3f).Part("Croaks", default)
            .Answers(Shouts(27, 2, 0, 1, 2, 3), static croak => (croak.stretch, croak.release) = (new(1.15f, 1.15f, 1), 0.45f))
            .Draw(0, paints.SolidYellow, Oval(0.7f, -0.7f, 4.5f, 4.3f));
        var piano = page.Sized(0.28f, new(-3.5f, 6.3f, -0.4f), 24);
        piano.AddPiano(paints.Small, paints.Blue, 16, Shouts(25, 4, 2));
        piano.AddKeyTail(paints.Small, paints.Blue, Way(TailRoot, 180, (4, 20, 14), (0, -90, 14), (4, 45, 14), (40, 0, 0)), bare: 3);
        page.Sized(0.25f, new(3.3f, 8.4f, -0.4f)).AddTrumpet(paints.Small, paints.Yellow, Shouts(25, 4, 3));
        page.AddTube(paints.Yellow, Way(new(6, 8.4f, 0.5f), 0, (5, -180, 1.6f), (1, 180, 1.6f), (30, 0, 0)));

        SceneObject Plate(int side) => place.Part("Plate", default)
            .Rises(course.Bar(25) + course.Beat, new(0.6f * side, 0.3f * side, 0), course.Beat, Ease.OutCubic);
    }

    // Both stand on the lip of the sleeping frog. It opens its eye, and then its mouth.
    private void StandOnTheLip(SceneObject page)
    {
        var (wakes, opens) = (course.Bar(29.75), course.Bar(32));
        Vector3[] lip = Curve(new(-34, 8, 0.5f), new(-20, 2, 0.5f), new(-9, -1.4f, 0.5f), new(0, -2.4f, 0.5f), new(9, -1.4f, 0.5f), new(20, 2, 0.5f),
            new(34, 8, 0.5f));
        var aboveLip = Ink.Shape([.. lip, new(34, 24, 0), new(-34, 24, 0)]);
        page.Draw(0, paints.White, aboveLip);
        page.Draw(1, paints.SolidYellow, Ink.Stroke(lip));
        var head = page.Part("Head", default).Steps(new(0, 4.8f, 0), opens);
        head.Draw(2, paints.Green, aboveLip);
        head.Draw(3, paints.SolidYellow, Ink.Stroke(lip));
        head.Draw(3, paints.SolidYellow, Oval(0, 5.6f, 10, 8));
        head.Part("Pupil", new(-1.2f, 5.4f, 0)).Steps(new(2.4f, 0, 0), course.Bar(31)).Steps(new(-1.2f, -2, 0), opens)
            .Draw(4, paints.Black, Blob(1, (-3.2f, 0), (0, 1.3f), (3.2f, 0), (0, -1.3f)));
        head.Part("Lid", new(0, 5.4f, 0)).Steps(new(0, 4.6f, 0), wakes).Draw(5, paints.Green, Box(-6, 6, 0, 20));
        // Wide windows show the spots completely.
        head.AddSpots(3, paints, (-8.6f, 7.8f, 2.6f), (-12.8f, 5.4f, 4.6f), (9, 7.4f, 3.6f), (12.6f, 4.4f, 3), (15.8f, 8.4f, 4));
        page.AddSpots(0, paints, (-16.4f, -5.4f, 4.4f), (-9.4f, -6.2f, 2.6f), (11, -5.4f, 4.2f));
        page.Sized(0.34f, new(-3.1f, 0, -0.4f), -6).AddPiano(paints.Small, paints.SolidBlue, 16, Shouts(29, 4, 0, 1));
        page.Sized(0.34f, new(3, -0.3f, -0.4f), 8).AddTrumpet(paints.Small, paints.SolidYellow, Shouts(29, 4, 2, 3));
    }

    // Both quarrel on the tongue of the frog and do not notice it. The mouth closes, the keys are teeth, and the trumpet is stuck between the lips.
    private void Swallow(SceneObject page)
    {
        var (pulls, closes) = (course.Bar(34), course.Bar(35.5));
        page.DrawCurved(0, paints.Green, Blob(1, (0, -1), (5, -2.6f), (7.6f, -6), (9.6f, -13), (0, -16), (-9.6f, -13), (-7.6f, -6), (-5, -2.6f)));
        // Only wide windows show the spots.
        page.AddSpots(1, paints, (-6.9f, -6.6f, 1.3f), (-7.7f, -8.9f, 2), (7.2f, -7.4f, 1.8f));
        var head = page.Part("Head", new(0, -1.4f, 0)).Answers(Shouts(35, 2, 2), static gulp => (gulp.stretch, gulp.release) = (new(1.04f, 0.94f, 1), 0.5f));
        head.DrawCurved(0, paints.Green, Blob(1, (0, 8.7f), (1.5f, 9.1f), (2, 10.4f), (3.2f, 11.1f), (4.4f, 10.3f), (4.7f, 8.6f), (5.3f, 6.2f), (5.4f, 3),
            (4.4f, -0.4f), (0, -2.2f), (-4.4f, -0.4f), (-5.4f, 3), (-5.3f, 6.2f), (-4.7f, 8.6f), (-4.4f, 10.3f), (-3.2f, 11.1f), (-2, 10.4f), (-1.5f, 9.1f)));
        AddEyes(head);
        var open = head.Shown(0, closes);
        open.Draw(2, paints.White, Blob(1, (0, 6.7f), (3.2f, 6.4f), (4.7f, 4.6f), (4.3f, 1.6f), (2.4f, -0.4f), (0, -0.9f), (-2.4f, -0.4f), (-4.3f, 1.6f),
            (-4.7f, 4.6f), (-3.2f, 6.4f)));
        open.Draw(3, paints.SolidYellow, Blob(1, (0, 1.5f), (2.2f, 1.3f), (2.9f, -0.6f), (2.6f, -2.6f), (0, -4), (-2.6f, -2.6f), (-2.9f, -0.6f),
            (-2.2f, 1.3f)));
        var piano = open.Part("Piano", new(-1.3f, 2.8f, -0.4f)).Steps(new(0, 0.4f, 0), pulls).Sized(0.45f, default, 4);
        piano.AddPiano(paints.Small, paints.SolidBlue, 30, Shouts(33, 3, 0, 1));
        piano.AddKeyTail(paints.Small, paints.SolidBlue, Way(TailRoot, 180, (3, 70, 5), (6, -130, 6), (2, 60, 7), (40, 0, 0)), bare: 1.4f);
        var trumpet = open.Part("Trumpet", new(2.5f, 4.3f, -0.8f)).Sized(0.28f, default, 42);
        trumpet.AddTrumpet(paints.Small, paints.SolidYellow, Shouts(33, 3, 2, 3));
        trumpet.AddTube(paints.SolidYellow, [new(11, 0, 0.9f), .. Way(new(14, 0, TubeWidth), 0, (1, -132, 5), (22, 180, 5), (22, -180, 5), (60, 0, 0))]);
        var closed = head.Shown(closes);
        AddKeysAsTeeth(closed);
        closed.Sized(-0.3f, new(3.3f, 0.7f, -0.5f), -40).AddTrumpet(paints.Small, paints.SolidYellow, Shouts(36, 1, 3));
    }

    // Adds the keys of the piano as the teeth of the frog.
    private void AddKeysAsTeeth(SceneObject head)
    {
        const int keys = 7;
        const float turn = 9, radius = 8.2f;
        for (var i = 0; i < keys; i++)
        {
            var key = head.Part("Place", new(0, 11.7f, -0.1f), new(0, 0, turn * (i - keys / 2))).Part("Key", new(0, -radius, 0));
            key.Draw(1, paints.White, new(-0.66f, -1.5f), new(0.66f, -1.5f), new(0.46f, 1), new(-0.46f, 1));
            if (i % 7 is 2 or 6 || i == keys - 1) continue;
            key.Part("Black", new(0.6f, 0.1f, 0), new(0, 0, turn / 2)).Draw(2, paints.Black, Box(-0.3f, 0.3f, -0.5f, 0.95f));
        }
    }

    // The belly of the frog is as large as a hill, and both quarrel in it. It rolls over in the middle of the page, and the frog feels sick.
    private void QuarrelInTheBelly(SceneObject page)
    {
        var rolls = course.Bar(39);
        page.DrawCurved(0, paints.Green, Ink.Shape(Closed(Halves(new(0, 7.3f), new(1.5f, 7.7f), new(2, 9), new(3.2f, 9.7f), new(4.5f, 9), new(4.8f, 7.4f),
            new(5.3f, 5.4f), new(9, 4.2f), new(13.6f, 0.6f), new(15.6f, -5), new(14, -14), new(0, -18)))));
        var head = page.Part("Head", new(0, -1.4f, 0));
        AddEyes(head);
        head.Shown(0, rolls).Draw(1, paints.SolidYellow, Ink.Stroke(Curve(new(-3.2f, 8, 0.08f), new(-1.8f, 7.1f, 0.3f), new(0, 6.8f, 0.34f),
            new(1.8f, 7.1f, 0.3f), new(3.2f, 8, 0.08f))));
        var sick = head.Shown(rolls);
        sick.Draw(1, paints.SolidYellow, Ink.Stroke(Curve(new(-3.2f, 6.2f, 0.1f), new(-2.2f, 7.1f, 0.36f), new(-0.8f, 6.1f, 0.36f),
            new(0.8f, 7.1f, 0.36f), new(2.2f, 6.1f, 0.36f), new(3.2f, 6.9f, 0.1f))));
        foreach (var side in Pages.Sides)
        {
            sick.Draw(5, paints.SolidYellow, Oval(3.2f * side, 9.3f, 2.5f, 2.5f));
            sick.Draw(6, paints.Black, Oval(2.8f * side, 9.1f, 0.8f, 0.8f));
        }

        // Only wide windows show the tube and the tail, which wind around the belly like a gut.
        var gut = page.Part("Gut", new(0, 0, -0.05f));
        gut.AddTube(paints.SolidYellow, Way(new(-3, 0.1f, TubeWidth), 180, (6.8f, 180, 2), (0.2f, -180, 2), (30, 0, 0)));
        gut.AddKeyTail(paints.Small, paints.SolidBlue, Way(new(3, 0.1f, 2.4f), 0, (7.6f, -180, 2), (0.2f, 180, 2), (30, 0, 0)), bare: 3);
        var belly = page.Part("Belly", new(0, 0.1f, 0))
            .Answers(Shouts(37, 4, 0, 2), static jolt => (jolt.stretch, jolt.release) = (new(1.03f, 1.03f, 1), 0.5f));
        belly.Draw(4, paints.White, Oval(0, 0, 10.8f, 8.6f));
        var inside = Turns(belly.Part("Inside", new(0, 0.9f, -0.4f)), rolls, 180).Sized(0.64f);
        inside.Sized(-0.66f, new(1.5f, -1.4f, 0), -4).AddPiano(paints.Small, paints.Blue, 30, Shouts(37, 4, 0, 1));
        inside.Part("Trumpet", new(-2, 2.1f, -0.4f)).Sized(-0.43f, default, -14).AddTrumpet(paints.Small, paints.Yellow, Shouts(37, 4, 2, 3));
    }

    // Adds the eyes and the nose of the frog that looks to the front.
    private void AddEyes(SceneObject head)
    {
        foreach (var side in Pages.Sides)
        {
            head.Part("Eye", new(3.2f * side, 9.3f, 0)).Sized(1.15f).AddSleepyEye(paints);
            head.Draw(2, paints.Black, Oval(0.7f * side, 7.6f, 0.3f, 0.22f));
        }
    }

    // The frog sits there with both in its belly. When the line arrives, it closes its eye, and they are over each other: the print is a small green frog.
    private void Digest(SceneObject page)
    {
        // The number of bars in which both shout.
        const int rest = 8;
        var frog = page.Sized(FatSize, FatPlace);
        // Only wide windows show the ends of the piano and of the trumpet, which are too long for the frog.
        var quarrel = page.Shown(0, course.Song.End);
        quarrel.AddKeyTail(paints.Small, paints.Blue, Way(new(5, 4.6f, 2), 12, (0, -102, 3.4f), (2.4f, 90, 4), (30, 0, 0))
            .Shaped(static place => MathF.Tanh(0.2f + 6 * place)), bare: 2);
        quarrel.AddTube(paints.Yellow, Way(new(-4, -1.9f, TubeWidth), 180, (4, -90, 2.4f), (4, 180, 2.4f), (6, -90, 2.4f), (30, 0, 0)));
        var eye = frog.AddFatFrog(paints);
        eye.Part("Open", default).Shrinks(course.Song.End, new(1, 0.05f, 1), 0.2f).AddSleepyEye(paints);
        eye.Part("Closed", default).Grows(course.Song.End + 0.15, 0.15f).Draw(1, paints.SolidYellow, Ink.Stroke(Curve(new(-1, 0.1f, 0.06f),
            new(-0.6f, -0.35f, 0.26f), new(0, -0.5f, 0.32f), new(0.6f, -0.35f, 0.26f), new(1, 0.1f, 0.06f))));
        var belly = frog.Part("Belly", new(0, 4.3f, 0))
            .Answers(Shouts(45, rest, 0, 2), static jolt => (jolt.stretch, jolt.release) = (new(1.05f, 1.05f, 1), 0.4f));
        belly.Draw(2, paints.White, Oval(0, 0, 9.8f, 8));
        var both = belly.Shown(0, course.Song.End);
        both.Sized(0.36f, new(-1.3f, -0.7f, -0.2f), 4).AddPiano(paints.Small, paints.Blue, 30, Shouts(45, rest, 0, 1));
        both.Sized(0.32f, new(1.9f, 1.3f, -0.5f), 26).AddTrumpet(paints.Small, paints.Yellow, Shouts(45, rest, 2, 3));
        AddChild(belly.Shown(course.Song.End).Sized(0.54f, new(-0.5f, -2.4f, -0.2f)));
        // Only wide windows show the other small frogs.
        foreach (var side in Pages.Sides)
            foreach (var (i, (x, size)) in new[] { (10.1f, 0.54f), (15.8f, 0.38f) }.Index())
                AddChild(page.Part("Child", new(x * side, -7.2f + size, 0)).Grows(course.Song.End + (i + 1) * course.Beat, 0.3f).Sized(-size * side));
    }

    // Adds a small frog. Its blue and its yellow print slide over each other when the line arrives.
    private void AddChild(SceneObject child)
    {
        child.AddFrog(paints, (Plate(-1), Plate(1)));

        SceneObject Plate(int side) => child.Part("Plate", default).Rises(course.Song.End, new(3 * side, 0, 0), 2 * course.Beat, Ease.OutCubic);
    }
}
