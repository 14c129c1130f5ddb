using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the phrases.
internal sealed partial class AutumnCourse
{
    // Adds plain land, whose horizon is a knitted hem. The horizon is straight if `bend` is 0, and falls to both sides if it is greater.
    private void AddLand(SceneObject page, float bend)
    {
        const float half = 22, hem = 1.2f, high = -2.2f;
        Vector3[] horizon = [.. Enumerable.Range(-4, 9).Select(static i => i / 4f).Select(x => new Vector3(half * x, high - 4.8f * bend * x * x, hem))];
        page.Draw(0, paints.Field.Stitch, Ink.Shape([.. Curve(horizon), new(half, -24, 0), new(-half, -24, 0)]));
        new Knitting(28, 1, horizon).DrawRows(page, 1, paints.Field, 0, 28);
    }

    // Draws a loose end of the thread that is also the path.
    private void DrawThread(SceneObject part, int layer, params ReadOnlySpan<(float X, float Y)> points)
    {
        var way = new Vector3[points.Length];
        for (var i = 0; i < way.Length; i++) way[i] = new(points[i].X, points[i].Y, 0.3f);
        part.Draw(layer, paints.Thread, Ink.Stroke(Curve(way)));
    }

    // Draws a coat whose rows disappear at the given times, starting with the last row. The rows `bands` are ivory.
    private void Unravel(SceneObject page, int layer, Knitting coat, double[] gone, params ReadOnlySpan<int> bands)
    {
        for (var i = 0; i < coat.Rows; i++)
        {
            var left = coat.Rows - 1 - i;
            coat.DrawRows(KnittedCow.Wear(page, left < gone.Length ? Worn.Until(gone[left]) : Worn.Always, default, new(2, 0, 0)), layer,
                bands.Contains(i) ? paints.Ivory : paints.Rust, i, i + 1);
        }
    }

    // Lets two cheeks blush at a time. They lie at the distance `away` from the point between them.
    private void Blush(SceneObject page, int layer, double time, Vector2 middle, float away)
    {
        foreach (var side in Pages.Sides)
            page.Part("Cheek", new(middle.X + away * side, middle.Y, 0)).Grows(time, 0.16f).Draw(layer, paints.Blush, Oval(0, 0, 0.85f * away, 0.5f * away));
    }

    // Adds the cow from the side. It looks ahead and calls.
    private void AddProfileCow(SceneObject part, int layer, PlayedNote[] notes, CowCoat coat, float legs, float spread = 0)
    {
        cow.AddSide(part, layer, notes, coat, legs, spread, hasHead: false);
        cow.AddProfile(part.Part("Head", new(-4.1f, 2.5f, 0)).Sized(0.66f), layer + 24, notes, coat);
    }

    // The cow looks like a hill of wool. It chews a thread, and the lowest rows of the hill disappear, until its thin legs are visible.
    private void ChewTheThread(SceneObject page)
    {
        AddLand(page, 0.4f);
        foreach (var (i, x) in new[] { -2.6f, 2.6f, -4.1f, 4.1f }.Index()) cow.AddLeg(page.Part("Leg", new(x, 2.4f, 0)), 3, 4.8f, CowCoat.Bare, i);
        page.Draw(9, paints.Skin, Blob(1, (-4.8f, 3), (0, 5), (4.8f, 3), (4.6f, 1.2f), (0, 0.4f), (-4.6f, 1.2f)));
        var coat = new Knitting(9, 13, new(0, 6.6f, 12), new(0, 5.4f, 16.5f), new(0, 2.4f, 22), new(0, -2.6f, 26));
        double[] gone = [Tug(2, 0), Tug(2, 1), Tug(2, 2), course.Bar(3), course.Bar(4)];
        Unravel(page, 10, coat, gone, 3, 7);
        cow.AddHead(page.Part("Head", new(0, 5, 0)).Sized(0.95f), 14, Taps(1), new());
        DrawThread(page, 50, (0.3f, -1.2f), (0.9f, -1.9f), (0.2f, -2.5f), (-0.5f, -2.1f), (-0.9f, -2.7f), (-0.3f, -3.3f));
    }

    // The cow is seen from behind, and looks back over its shoulder. Its coat goes up like a curtain.
    private void RaiseTheCurtain(SceneObject page)
    {
        var notes = Taps(2);
        AddLand(page, 1);
        new Knitting(5, 4, new(-0.3f, 6.7f, 2.2f), new(0.1f, 5.4f, 2.9f), new(1, 3.6f, 4)).Draw(page, 3, paints.Rust, paints.Ivory);
        cow.AddProfile(page.Part("Head", new(-0.6f, 7.2f, 0), new(0, 0, -4)).Sized(0.64f), 8, notes, new());
        page = page.Sized(0.8f, new(0.8f, -0.1f, 0));
        foreach (var side in Pages.Sides)
        {
            var leg = page.Part("Leg", new(2.5f * side, 0.2f, 0)).Answers(notes, step => (step.turn, step.release) = (new(0, 0, 6 * side), 0.4f));
            cow.AddLeg(leg, 26, 3.6f, CowCoat.Bare, 2, 2.4f, 0.5f * side);
        }

        cow.Body.AddRump(page.Part("Rump", new(0, 2.2f, 0)), 28);
        Blush(page, 34, course.Bar(10), new(0, 2), 2.3f);
        DrawThread(page, 28, (-3.4f, 4.4f), (-4.4f, 1), (-4, -1.2f), (-1.6f, -1.6f), (-0.4f, -3), (-1.2f, -4.1f));
        var coat = new Knitting(7, 7, new(0, 5.3f, 5.6f), new(0, 4.7f, 7.6f), new(0, 3, 8.8f), new(0, 1.2f, 9), new(0, -1.2f, 8.8f));
        double[] gone = [Tug(5, 2), course.Bar(6), course.Bar(7), course.Bar(8), Tug(9, 0), Tug(9, 2)];
        Unravel(page, 36, coat, gone, 0, 3, 6);
        cow.AddTail(page.Part("Tail", new(0, 4.6f, 0)), 38, new(), (0, 0), (0.2f, -2), (1.4f, -3.8f), (4.2f, -3.6f), (7.4f, -1.2f), (11, 0.2f), (14.6f, -1.6f),
            (19, -1.4f));
    }

    // The coat unravels from the tail to the head. The cow looks back at its bare body.
    private void LoseTheCoat(SceneObject page)
    {
        var looks = course.Bar(18);
        AddLand(page, 1);
        double[] gone = [0, 0, Tug(14, 0), Tug(14, 1), Tug(14, 2), course.Bar(15.5), course.Bar(16), course.Bar(17)];
        var coat = CowCoat.Bare with { Trunk = i => i < gone.Length ? Worn.Until(gone[i]) : Worn.Always, Tail = Worn.Always };
        var before = page.Shown(0, looks);
        DrawThread(before.Part("Thread", new(0, 4.9f, 0)), 18, (-2.6f, 0.3f), (0, -0.4f), (2, -0.3f), (2.4f, -2), (0.6f, -3.6f), (-0.8f, -5.6f), (0.4f, -7),
            (0, -8.2f));
        AddProfileCow(before.Part("Cow", new(1.1f, 4.9f, 0)).Sized(0.71f), 4, Taps(3), coat, 9.5f);

        var after = page.Shown(looks);
        cow.AddSide(after.Part("Cow", new(-0.2f, 2.9f, 0)).Sized(-0.86f), 4, Taps(3), CowCoat.Bare with { Tail = Worn.Always }, 5.4f, hasHead: false);
        after.Draw(22, paints.Skin, Ink.Shape(Bony.Outline(0.6f, (1.6f, 6.2f), (3.4f, 6.6f), (4.4f, 5), (4.2f, 2.6f), (1.6f, 2.2f), (1.9f, 4.4f))));
        cow.AddProfile(after.Part("Head", new(2, 6.5f, 0), new(0, 0, 6)).Sized(0.62f), 24, Taps(3), CowCoat.Bare with { HasCap = true });
        DrawThread(after, 40, (2.5f, 6), (3.6f, 3.6f), (1.4f, 2), (1.8f, 0), (0, -1.4f), (0.6f, -2.4f), (0, -3.3f));
    }
}
