using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The cow catches its thread and knits a new coat.
internal sealed partial class AutumnCourse
{
    // The cow finds its wool, which is a ball now. The ball rolls away, the cow runs after it, and catches the thread.
    private void ChaseTheBall(SceneObject page)
    {
        var (notes, follows, bites) = (Taps(7), course.Bar(47.5), course.Bar(50));
        AddLand(page, 1.4f);
        var finds = page.Shown(0, follows);
        AddBall(finds.Part("Ball", new(0, 1.3f, 0)), 4, 3.5f);
        DrawThread(finds, 3, (2, -1.2f), (3.6f, -1.8f), (2.6f, -2.9f), (1, -2.8f), (0, -3.4f));
        cow.AddHead(finds.Part("Head", new(-0.9f, 6.7f, 0), new(0, 0, 15)).Sized(0.6f), 12, notes, CowCoat.Naked, CowMood.Proud);
        foreach (var side in Pages.Sides) cow.Body.AddArm(finds, 10, new(3.1f * side, 4), new(4 * side, 2.2f), new(2.2f * side, 1.6f));

        var rolls = page.Shown(follows, bites).Part("Ball", new(-2.5f, 6.8f, 0)).Rises(follows, new(2.5f, -5.5f, 0), 0.2f, Ease.OutQuad);
        AddBall(rolls.Part("Rolls", default).Sways(follows, 2 * beat, 8, new(0, 0, 40)), 4, 2.7f);
        DrawThread(page.Shown(follows, bites), 3, (-4.8f, 6.4f), (-5.1f, 3.4f), (-4.2f, 0.6f), (-4.6f, -1.6f), (-2, -2.2f), (0, -3.3f));
        var runs = page.Shown(follows, bites).Part("Cow", new(1.3f, 1.2f, 0)).Comes(follows, new(14, 0, 0), 0.18f, Ease.OutQuad)
            .Part("Gallops", default).Sways(course.Phrase(7) + 0.2, beat, -1, new(0, 0, 5));
        AddProfileCow(runs.Sized(0.64f), 10, notes, CowCoat.Naked, 4.4f, 40);

        var catches = page.Shown(bites);
        AddBall(catches.Part("Ball", new(-3.6f, 8, 0)), 4, 1.7f);
        AddProfileCow(catches.Part("Cow", new(1.6f, 1.6f, 0), new(0, 0, -36)).Sized(0.66f), 10, notes, CowCoat.Naked, 4.6f, 64);
        DrawThread(catches, 33, (-3.6f, 6.6f), (-2.3f, 4.4f), (0, -3.3f));
    }

    // Adds a ball of wool. Its threads lie in three bundles across each other.
    private void AddBall(SceneObject part, int layer, float radius)
    {
        AddBundle(part, layer, paints.Rust, radius, 25, -1);
        AddBundle(part, layer + 2, paints.Ivory, radius, -40, 0.45f);
        AddBundle(part, layer + 4, paints.Rust, radius, 80, 0.1f);
    }

    // Adds threads that lead from one edge of a ball to the opposite one, like meridians. `from` is the place of the first one, from -1 to 1.
    private static void AddBundle(SceneObject ball, int layer, Wool wool, float radius, float turn, float from)
    {
        const float gap = 0.17f;
        var bundle = ball.Part("Bundle", default, new(0, 0, turn));
        bundle.Draw(layer, wool.Gap, Ink.Shape([.. Meridian(from), .. Meridian(1).Reverse()]));
        var threads = (int)((1 - from) / gap);
        bundle.DrawAll(layer + 1, wool.Stitch, Enumerable.Range(0, threads).Select(i => from + (i + 0.5f) * (1 - from) / threads).Select(place =>
            Ink.Stroke([.. Meridian(place).Select((point, i) => point with { Z = radius * 0.13f * MathF.Sin(MathF.PI * (i + 1) / 22) })])));

        IEnumerable<Vector3> Meridian(float place) => Enumerable.Range(0, 21).Select(i => MathF.SinCos(MathF.PI * i / 20))
            .Select(point => new Vector3(radius * point.Cos, radius * place * point.Sin, 0));
    }

    // The cow knits its coat and its long tail from the thread that the line brings back.
    private void KnitTheCoat(SceneObject page)
    {
        AddKnitter(page, CowMood.Worried);
        var piece = LongPiece();
        for (var i = 0; i < piece.Rows; i += 2)
            piece.DrawRows(KnittedCow.Wear(page, Worn.Since(i < 4 ? 0 : course.Bar(54.6 + 0.1 * i)), new(0, 1, 0), default), i < 4 ? 12 : 10,
                i % 8 == 2 ? paints.Ivory : paints.Rust, i, i + 2);
    }

    // The cow pulls the coat over its head, and is stuck. Its horns and its muzzle stick out.
    private void StickInTheCoat(SceneObject page)
    {
        AddSittingBody(page);
        var pulls = page.Part("Coat", new(0, 3, 0)).Sways(course.Bar(56.5), beat / 2, 8, new(0, 0, 5)).Part("Middle", new(0, -3, 0));
        pulls.Draw(6, paints.Muzzle, Blob(1, (-1.3f, 7.4f), (-1.6f, 8.6f), (-0.8f, 9.3f), (0.8f, 9.3f), (1.6f, 8.6f), (1.3f, 7.4f)));
        foreach (var side in Pages.Sides)
        {
            pulls.Draw(7, paints.Nostril, Oval(0.6f * side, 8.8f, 0.5f, 0.36f));
            pulls.Draw(6, paints.Horn, Ink.Stroke(Curve(new(1.4f * side, 6.2f, 0.8f), new(3.4f * side, 6.2f, 0.75f), new(4.5f * side, 7.2f, 0.55f),
                new(4.5f * side, 9.2f, 0.1f))));
            pulls.Draw(7, paints.Ink, Ink.Stroke(Curve(new(4.6f * side, 7.9f, 0.4f), new(4.6f * side, 8.5f, 0.26f), new(4.5f * side, 9.2f, 0.1f))));
            AddSleeve(pulls, 8, new(2.2f * side, 4.6f, 2), new(3.7f * side, 4, 1.8f), new(4.4f * side, 2, 1.7f));
        }

        new Knitting(10, 6, new(0, 8.5f, 2.6f), new(0, 7.4f, 4.2f), new(0, 5.6f, 5.4f), new(0, 2.4f, 6.4f)).Draw(pulls, 10, paints.Rust, paints.Ivory, 0, 8);
    }

    // The cow wears the coat. For the last sock, there is only yellow wool.
    private void BeginTheSock(SceneObject page)
    {
        AddKnitter(page, CowMood.Glad);
        new Knitting(6, 6, new(0, 5, 3.6f), new(0, 3.4f, 6.2f), new(0, 0.6f, 8.2f), new(0, -1.6f, 8.2f), new(0, -2.5f, 7.2f))
            .Draw(page, 12, paints.Rust, paints.Ivory, 4);
        var tail = LongPiece();
        for (var i = 4; i < tail.Rows; i += 2) tail.DrawRows(page, 10, i % 8 == 2 ? paints.Ivory : paints.Rust, i, i + 2);
        var sock = new Knitting(4, 2, new(0, 1.7f, 2.3f), new(0, 0, 2.4f), new(0, -1.5f, 2.5f));
        for (var i = 0; i < sock.Rows; i++)
            sock.DrawRows(KnittedCow.Wear(page, Worn.Since(Tug(58, 1 + 2 * i)), new(0, 1, 0), default), 30, paints.Yellow, i, i + 1);
    }

    // Returns a piece that hangs from the needles and reaches the edge of wide windows.
    private static Knitting LongPiece() =>
        new(20, 3, new(-0.2f, 1.8f, 4.4f), new(0.2f, 0.2f, 4), new(2, -1.2f, 3.3f), new(5, -1.3f, 3), new(9, 0.6f, 3), new(13, 0.4f, 3), new(18, -1, 3));

    // Adds the sitting cow with its needles and the thread.
    private void AddKnitter(SceneObject page, CowMood mood)
    {
        var notes = Taps(8);
        cow.AddHead(page.Part("Head", new(0, 7, 0)).Sized(0.6f), 14, notes, CowCoat.Naked, mood);
        if (mood != CowMood.Glad) AddSittingBody(page);
        AddNeighbour(page, -1);
        DrawThread(page, 36, (-1.2f, -3.3f), (-2, -3.2f), (-4, -2.9f), (-4.8f, -1), (-3.6f, 0.9f), (-1.4f, 1.6f));
        foreach (var side in Pages.Sides) AddArm(page, side, notes, hasSleeve: mood == CowMood.Glad);
    }

    // Adds the chest and the hind legs of the sitting cow. Its knees point to the sides.
    private void AddSittingBody(SceneObject page)
    {
        foreach (var side in Pages.Sides) cow.Body.AddArm(page, 1, new(1.8f * side, -0.9f), new(4.6f * side, 0.4f), new(4 * side, -1.9f));
        cow.Body.AddChest(page.Part("Chest", new(0, 1.6f, 0)).Sized(1.12f), 3);
    }

    // Adds a front leg that holds a knitting needle.
    private void AddArm(SceneObject page, int side, PlayedNote[] notes, bool hasSleeve)
    {
        var arm = page.Part("Arm", new(3.4f * side, 1.2f, 0)).Answers(notes, knit => (knit.turn, knit.release) = (new(0, 0, 12 * side), 0.3f));
        arm.Draw(38 + side, paints.Horn, Ink.Stroke(new(1.2f * side, -0.5f, 0.36f), new(-2.4f * side, 0.6f, 0.36f), new(-5 * side, 1.4f, 0.1f)));
        if (!hasSleeve)
        {
            cow.Body.AddArm(arm, 41, new(-1.2f * side, 2.4f), new(1.2f * side, 1.6f), new(0.4f * side, 0.2f));
            return;
        }

        cow.Body.AddHoof(arm, 42, new(0.4f * side, 0.2f), Vector2.Normalize(new(-side, -1.8f)));
        new Knitting(6, 2, new(-1.9f * side, 2.3f, 1.5f), new(0, 2.6f, 1.5f), new(1.3f * side, 2.2f, 1.4f), new(1.6f * side, 1.1f, 1.4f),
            new(0.5f * side, 0.1f, 1.3f)).Draw(arm, 43, paints.Rust, paints.Ivory, 5);
    }
}
