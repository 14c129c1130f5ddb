using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units. An upright phone shows 5.6 units to each
// side, a wide window 17.8.
internal sealed partial class TheWarCourse
{
    // The place of the small pieces in the window: their distance from its middle, and the height of their feet.
    private const float Aside = 3.6f, Floor = -9.4f;

    // Returns the times in seconds of the four blows in a bar.
    private double[] Blows(int bar) => [.. blows.Select(eighth => course.Bar(bar + eighth / 12.0))];

    // Returns the times of the dotted quarters from one bar to another.
    private double[] Steps(double from, double to) => [.. course.Beats(course.Bar(from), course.Bar(to), 1.5)];

    private SceneObject Page(double from, double to) => course.AddClearPage(from, to, default, Behind);

    // Adds a part for a small piece in front of the toys. Its place and size in the window are the same as on the page.
    private static SceneObject Before(SceneObject page, float x)
    {
        // The distances from the page to the part and to the camera, in units of the page.
        const float near = 1.6f, camera = 17.3f;
        return page.Sized(1 - near / camera, new(x * (1 - near / camera), Floor * (1 - near / camera), -near));
    }

    private void PrintWhite(SceneObject part, PrintedPiece piece, float size) => piece.Print(part, size, paints.White, paints.Red);

    // Adds a black knight with a line around it.
    private void PrintBlack(SceneObject part, float size)
    {
        PrintedPiece.Draw(part, size, 2, paints.Paper, PrintedPiece.Knight.Rim);
        PrintedPiece.Knight.Print(part, size, paints.Black, paints.Rose, 3);
    }

    // Adds a white piece, which reels at the first three blows. At the last one, it flies away, and the black knight lands on its square. Returns the square.
    private SceneObject Capture(SceneObject page, PrintedPiece piece, float size, double[] hits, int side, float knight = 0.92f)
    {
        var square = Before(page, side * Aside);
        PrintWhite(square.Part("Falls", default).Leaves(hits[3], new(26 * side, 3, 0), 0.25f).Tilts(-5 * side, hits[..3]), piece, -side * size);
        PrintBlack(square.Part("Knight", default).Lands(hits[3], 24, 0.2f), -knight * side);
        return square;
    }

    // Adds the part of a shadow that lies on the floor. It runs from the foot of a small piece to a toy, whose ground is at the height `top`.
    private static void LayShadow(SceneObject page, Material shade, int side, float left, float right, float top) =>
        page.Part("Floor shadow", new(0, 0, 0.1f)).Draw(0, shade, new(side * Aside - 1.6f, Floor + 0.2f), new(side * Aside + 1.6f, Floor + 0.2f),
            new(right, top), new(left, top));

    // The shadow of the white king is a jumping jack. The path is its string.
    private void PullTheKing()
    {
        var page = Page(0, course.Phrase(2));
        var jack = page.Sized(0.95f, new(0, 0.5f, 0));
        toys.AddJumpingJack(jack, paints.Red, [course.Bar(1.5), course.Bar(2), course.Bar(2.5)]);
        jack.Draw(0, paints.Black, Outlines.Box(-0.16f, 0.16f, -2.2f, -0.5f));
        LayShadow(page, paints.Red, 1, -4.6f, 4.9f, -2);
        PrintWhite(Before(page, Aside), PrintedPiece.King, 0.95f);
        // The armies stand beside the upright window.
        foreach (var (i, piece) in new[] { PrintedPiece.Rook, PrintedPiece.Bishop, PrintedPiece.Knight }.Index())
        {
            PrintWhite(Before(page, 8.4f + 3.7f * i), piece, -0.95f);
            PrintBlack(Before(page, -8.4f - 3.7f * i), 0.95f);
        }
    }

    // Adds a red table below the height `top`. The black and the white pieces stand out against it.
    private void DrawTable(SceneObject page, float top) => page.Draw(0, paints.Red, Outlines.Box(-30, 30, -14, top));

    // Adds white pawns beside the upright window. Each one falls at one of the blows.
    private void LineUpPawns(SceneObject page, double[] hits)
    {
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 3; i++)
                PrintWhite(Before(page, side * (9 + 4.2f * i)).Part("Corner", new(1.5f * side, 0, 0)).Tilts(-84 * side, hits[i])
                    .Part("Pawn", new(-1.5f * side, 0, 0)), PrintedPiece.Pawn, 0.8f);
    }

    // The shadow of a pawn is a duck. Each blow bends it farther down to him. Then it lifts the black knight by his ear.
    private void ScareTheDuck()
    {
        const float size = 0.9f, wheel = 2.5f * size;
        var (page, hits, bite) = (Page(course.Phrase(2), course.Bar(8)), Blows(5), course.Bar(6));
        double[] quacks = [.. hits, .. Steps(3, 5)];
        var duck = page.Part("Shadow", new(2.8f, -5.4f, 0)).Steps(new(1.1f, 0, 0), bite).Scales(new(1.2f, 1.2f, 1), bite)
            .Part("Front wheel", new(-wheel, 0, 0)).Tilts(4, hits).Tilts(-16, bite);
        toys.AddDuck(duck.Sized(-size, new(wheel, 0, 0)), paints.Rose, quacks);
        foreach (var x in new[] { 11.6f, 16.2f }) toys.AddDuck(page.Sized(-0.36f, new(x, -5.4f, 0)), paints.Rose, quacks);
        LayShadow(page.Part("Floor", default).Leaves(hits[3], default, 0.01f), paints.Rose, -1, -1.8f, 7.2f, -4.6f);
        var ear = new Vector3(-2.5f, -3.5f, 0);
        var hanging = page.Steps(new(0.6f, 8.7f, 0), bite).Part("Ear", ear).Tilts(-7, bite).Toggles(14, Steps(6.25, 8));
        Capture(hanging.Part("Hangs", -ear), PrintedPiece.Pawn, 1, hits, -1);
    }

    // The shadow of the rook is a box with a jester on a spring, which hangs from the ceiling. Each blow drives his head into the rook.
    private void OpenTheBox()
    {
        var (page, hits, mocks) = (Page(course.Bar(8), course.Phrase(3)), Blows(10), course.Bar(12));
        DrawTable(page, -3.4f);
        var opening = page.Part("Opening", new(0, 7.4f, 0)).Tilts(4, hits).Tilts(-32, mocks)
            .Sways(course.Bar(8), (float)course.Song.BarLength / 4, 20, new(0, 0, 4));
        toys.AddJester(opening.Part("Jester", new(0, -7.2f, 0)).Steps(new(0, -0.7f, 0), hits).Steps(new(0, 2.4f, 0), mocks), paints.Red);
        foreach (var x in new[] { -21.6f, -10.8f, 0, 10.8f, 21.6f }) toys.AddBox(page.Part("Box", new(x, 13, -0.6f), new(0, 0, 180)), paints.Red);
        LineUpPawns(page, hits);
        Capture(page, PrintedPiece.Rook, 0.95f, hits, 1);
    }

    // The shadow of the bishop is a humming top. The path is the line that it scratches. At last, the top dances on its head and is larger than the window.
    private void SpinTheTop()
    {
        var (page, hits) = (Page(course.Phrase(3), course.Phrase(4)), Blows(15));
        const float size = 0.95f;
        DrawTable(page.Shown(hits[3]), -2);
        var top = page.Part("Shadow", new(0.2f, -1.9f, 0)).Scales(new(1.5f, 1.5f, 1), hits[3]).Tilts(-10, course.Phrase(3))
            .Toggles(20, Steps(13.5, 15)).Toggles(20, hits[..3]).Toggles(-20, Steps(16, 18)).Part("Middle", new(0, 6 * size, 0)).Tilts(180, hits[3]);
        toys.AddTop(top.Sized(size, new(0, -6 * size, 0)), paints.Red);
        LineUpPawns(page.Part("Pawns", default).Leaves(hits[3], default, 0.01f), hits);
        LayShadow(page.Part("Floor", default).Leaves(hits[3], default, 0.01f), paints.DarkRed, -1, -0.1f, 0.4f, -1.8f);
        Capture(page, PrintedPiece.Bishop, 0.86f, hits, -1, 0.78f);
    }

    // The shadow of the white knight is a lamb. Each blow lets its wool grow. At last, the black knight wears wool, too.
    private void FeedTheLamb()
    {
        var (page, hits) = (Page(course.Phrase(4), course.Phrase(5)), Blows(20));
        foreach (var (x, size) in new[] { (0, 0.9f), (-11.6f, 0.45f), (-16.4f, 0.45f), (11.6f, 0.45f), (16.4f, 0.45f) })
        {
            var rearing = page.Part("Back wheel", new(x - 2.8f * size, -4.6f, 0)).Toggles(20, course.Bar(19), hits[0]);
            toys.AddLamb(rearing.Sized(-size, new(2.8f * size, 0, 0)), paints.Red, [.. Steps(18, 20), .. Steps(21, 23)], hits);
        }

        LayShadow(page, paints.Red, 1, -4.4f, 4.4f, -3.6f);
        var square = Capture(page.Steps(new(-0.2f, 0, 0), course.Bar(22)), PrintedPiece.Knight, 1, hits, 1, 0.8f);
        toys.AddWig(square.Part("Wig", new(0, 0, -0.3f)).Lands(course.Bar(22), 20, 0.2f).Sized(0.8f), paints.White);
    }

    // The king falls. Each blow drives the crown of his shadow farther over its eyes.
    private void StrikeTheKing()
    {
        var (page, hits) = (Page(course.Phrase(5), course.Bar(26)), Blows(25));
        // The shadow is darker before the last blow, because the path is pale until then.
        foreach (var (part, shade) in new[] { (page.Part("Dark", default).Leaves(hits[3], default, 0.01f), paints.DarkRed), (page.Shown(hits[3]), paints.Red) })
            toys.AddJumpingJack(part.Sized(2.1f, new(0, -9.2f, 0)), shade, Steps(23.5, 25), hits);
        foreach (var side in Pages.Sides)
            foreach (var x in new[] { 10.4f, 14.6f }) PrintBlack(Before(page, side * x).Shown(hits[3]), -1.1f * side);
        Capture(page, PrintedPiece.King, 0.95f, hits, -1);
    }

    // The fallen king is a seesaw on the end of the path. The black knight rides him.
    private void RideTheKing()
    {
        const float size = 1.28f;
        var seesaw = Page(course.Bar(26), course.Phrase(6)).Part("Seesaw", new(0, 1.3f, 0))
            .Sways(course.Bar(26), (float)course.Song.BarLength / 2, 4, new(0, 0, -8));
        PrintWhite(seesaw.Part("King", new(-4 * size, 0, 0), new(0, 0, -90)), PrintedPiece.King, size);
        PrintBlack(seesaw.Part("Knight", new(-2.2f, 1.7f, -0.3f), new(0, 0, -4)).Flips(course.Bar(27)), 1);
    }

    // Toys hang from a mobile and leave it one by one. At last, the black knight has a swing there.
    private void HangTheToys()
    {
        var page = Page(course.Phrase(6), course.Phrase(7));
        var (every, swings) = ((float)course.Song.BarLength / 2, course.Bar(31.5));
        var mobile = page.Part("Mobile", new(0, 10, 0));
        mobile.Part("Bar", default).Leaves(swings, new(0, 20, 0), 0.1f).Draw(0, paints.Red,
            Ink.Stroke(Outlines.Curve(new(-13, -2, 0.2f), new(-6, -1.1f, 0.3f), new(0, -0.8f, 0.3f), new(6, -1.1f, 0.3f), new(13, -2, 0.2f))));
        var steps = Steps(28, 33);
        Hang(0, 1.2f, 0.41f, new(0, 8.7f), swings, part => toys.AddJumpingJack(part, paints.Red, steps));
        Hang(-3.3f, 9.1f, 0.38f, new(-1.8f, 6), course.Bar(29), part => toys.AddDuck(part, paints.Red, steps));
        Hang(3.3f, 7.6f, 0.38f, new(0.7f, 10), course.Bar(30), part => toys.AddLamb(part, paints.Red, steps));
        Hang(-12.5f, 3.4f, 0.5f, new(0, 12.2f), course.Bar(29.5), part => toys.AddTop(part, paints.Red));
        Hang(12.5f, 3.4f, 0.5f, new(0.7f, 10), course.Bar(30.5), part => toys.AddLamb(part, paints.Red, steps));
        PrintBlack(Before(page, -Aside).Part("Leaves", default).Leaves(swings - 0.1, new(0, 30, 0), 0.1f)
            .Answers(Turns.Played([course.Bar(29), course.Bar(30), course.Bar(31)]), static leap => (leap.move, leap.release) = (new(0, 3, 0), 0.6f)), 1);
        AddSwings(page, swings);

        // Hangs a toy from the bar. `knot` is the point of the toy at which the string is tied. The string leaves with the toy.
        void Hang(float x, float length, float size, Vector2 knot, double leaves, Action<SceneObject> add)
        {
            var line = mobile.Part("String", new(x, -1, -0.1f)).Leaves(swings, new(0, 20, 0), 0.1f).Part("Sways", default)
                .Sways(course.Phrase(6), every, 12, new(0, 0, x > 0 ? 4 : -4));
            line.Part("Thread", default).Leaves(leaves, new(0, 20, 0), 0.3f).Draw(0, paints.Red, Outlines.Box(-0.07f, 0.07f, -length, 0));
            add(line.Part("Toy", new(0, -length, 0)).Leaves(leaves, new(0, -30, 0), 0.4f).Scales(new(1.85f, 1.85f, 1), course.Bar(30))
                .Sized(size, new(-knot * size, 0)));
        }
    }

    // Adds swings that hang from far above the window. The black knight sits on the middle one. Only wide windows show the others.
    private void AddSwings(SceneObject page, double time)
    {
        const float rope = 22;
        foreach (var x in new[] { 0, -11.4f, 11.4f })
        {
            var swing = page.Part("Swing", new(x, rope - 2.4f, -0.6f)).Comes(time, new(0, 18, 0), 0.15f, Ease.OutQuad)
                .Sways(time, (float)course.Song.BarLength / 2, 4, new(0, 0, x == 0 ? 4 : -2));
            foreach (var side in Pages.Sides) swing.Draw(0, paints.Red, Outlines.Box(3.4f * side - 0.08f, 3.4f * side + 0.08f, -rope, 0));
            swing.Draw(0, paints.Red, Outlines.Box(-3.8f, 3.8f, -rope - 0.4f, -rope + 0.2f));
            if (x == 0) PrintBlack(swing.Part("Knight", new(0, -rope + 0.2f, 0)), 1.5f);
        }
    }

    // At first, the black knight has the shadow of a knight. But it is a rocking horse, and at last, he rides it.
    private void RockTheKnight()
    {
        const float ground = -5.6f, middle = 6.8f;
        var page = Page(course.Phrase(7), course.Song.End + 60);
        var (every, turns, ride) = ((float)course.Song.BarLength / 2, course.Bar(34.5), course.Song.End);
        PrintedPiece.Knight.Print(page.Part("Proud shadow", new(-0.2f, ground, 0)).Leaves(turns, new(0, 30, 0), 0.02f), 2.4f, paints.Red, paints.Paper);
        var horse = page.Part("Shadow", new(0.4f, middle, 0)).Comes(turns, default, 0.01f).Sways(turns, every, 60, new(0, 0, 9))
            .Sized(0.93f, new(0, ground - middle, 0));
        toys.AddRockingHorse(horse, paints.Red);
        PrintBlack(horse.Part("Rider", new(-2.3f, 6.2f, -0.6f)).Lands(ride, 16, 0.2f), 0.72f);
        toys.AddDuck(page.Sized(0.6f, new(-12, -6, 0)), paints.Red, Steps(33, 50));
        toys.AddLamb(page.Sized(0.6f, new(12, -6, 0)), paints.Red, Steps(33, 50));
        LayShadow(page.Part("Floor", default).Leaves(ride - 0.1, default, 0.1f), paints.Red, -1, -4, 4, ground + 0.1f);
        PrintBlack(Before(page, -Aside).Part("Leaves", default).Leaves(ride - 0.2, new(0, 30, 0), 0.2f).Tilts(9, turns), 1);
        // The path ends below the horse and becomes its string.
        page.Part("String", new(-0.75f, 0, 0.2f)).Comes(ride, default, 0.01f).Draw(0, paints.Black, Outlines.Box(-0.16f, 0.16f, -4.1f, -1));
    }
}
