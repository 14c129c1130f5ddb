using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The pictures behind the path, in the order of the song.
internal sealed partial class ParkCourse
{
    // The clown stands bent. His nose falls out of his face, hops away and leaves the page.
    private void LoseTheNose()
    {
        var page = course.Hang("Clown", 0, course.Phrase(2), 0, 0).Sized(0.8f, -3.1f, -9.4f);
        var head = page.AddBentClown(paints);
        head.At(0, 0, 12).Floats(course.Bar(4), 2 * beat, 1, new(30, 6, 0), Ease.InQuad)
            .Part("Falls", default).Floats(course.Bar(3), beat, 1, new(1, -4, 0), Ease.InQuad)
            .Part("Hops", default).Floats(course.Bar(3) + beat, beat / 2, 6, new(0.6f, 1, 0), Ease.OutQuad)
            .Ball(SadClown.Nose.X, SadClown.Nose.Y, SadClown.NoseSize, paints);
    }

    // The nose is a balloon, which grows on each bar and lifts the tiny clown.
    private void HoldTheBalloon()
    {
        var from = course.Phrase(2);
        DrawTent(course.Hang("Tent", from, course.Bar(9), 0, -1).At(-11.5f, 0));
        var page = course.Hang("Balloon", from, course.Bar(9), 0.35f, 0);
        var clown = page.Part("Rises", default).Floats(from, 16 * beat, 1, new(0, 2, 0), Ease.Linear).At(1, 2, 12).Sways(from, 2 * beat, 8, new(0, 0, 8));
        clown.Sized(0.2f, -0.7f, -4.4f).AddBentClown(paints);
        clown.Line(0, paints.Plum, new(0, -1.4f, 0.08f), new(0, 2.6f, 0.08f));
        var balloon = clown.Sized(0.8f, 0, 2.4f, 2);
        for (var time = course.Bar(6); time < course.Bar(9) - 0.1; time += 2 * beat)
            balloon = balloon.Part("Grows", default).Swells(time, 0.3f, 1, new(1.15f, 1.15f, 1), Ease.OutBack);
        balloon.Blob(0, paints.Red, new(0, 0.2f), new(1.9f, 2.2f), new(2.6f, 4.4f), new(1.7f, 6.6f), new(0, 7.4f), new(-1.7f, 6.6f), new(-2.6f, 4.4f), new(-1.9f, 2.2f));
        balloon.Flat(1, paints.Red, new(-0.4f, -0.2f), new(0.4f, -0.2f), new(0, 0.6f));
        balloon.Line(2, paints.White, new(-1.8f, 4.4f, 0.05f), new(-1.5f, 5.6f, 0.4f), new(-0.6f, 6.4f, 0.05f));
    }

    // Draws a tent that stands on the lower edge of the page. Its place is beside the path, where only wide windows show it.
    private void DrawTent(SceneObject tent)
    {
        const float eaves = 6, top = 12;
        tent.Flat(0, paints.Lilac, new(-5, -1), new(5, -1), new(4.4f, eaves), new(-4.4f, eaves));
        tent.Flat(1, paints.Plum, new(-1.5f, -1), new(1.5f, -1), new(0, 4.6f));
        for (var i = 0; i < 5; i++)
        {
            const float width = 2.2f;
            var (left, ink) = ((i - 2.5f) * width, i % 2 == 0 ? paints.White : paints.Yellow);
            tent.Oval(2, ink, left + width / 2, eaves, width, width);
            tent.Flat(3, ink, new(left, eaves), new(left + width, eaves), new(0, top));
        }

        tent.Line(4, paints.Plum, new(0, top - 0.2f, 0.16f), new(0, top + 2.2f, 0.16f));
        tent.Flat(5, paints.Yellow, new(0, top + 0.9f), new(2.4f, top + 1.5f), new(0, top + 2.2f));
    }

    // The nose is a scoop of ice, larger than the page. Each bar, more of it runs down the cone.
    private void MeltTheIce()
    {
        const float rim = -1.5f;
        var page = course.Hang("Ice", course.Bar(9), course.Phrase(3), 0, 0);
        page.Flat(0, paints.Lilac, new(-5.4f, rim), new(5.4f, rim), new(0.6f, -17), new(-0.6f, -17));
        page.Ball(0, 3, 5.8f, paints, 8);
        page.Line(10, paints.Red, new(-5.6f, rim + 0.6f, 2.4f), new(0, rim, 2.6f), new(5.6f, rim + 0.6f, 2.4f));
        foreach (var x in new[] { -5.6f, 5.6f }) page.Oval(10, paints.Red, x, rim + 0.6f, 2.4f, 2.4f);
        foreach (var (i, (x, length, width)) in new[] { (-3.6f, 3f, 1.5f), (2.6f, 4.6f, 1.8f), (-1.2f, 5.4f, 1.5f), (4.4f, 2.6f, 1.3f) }.Index())
        {
            var drop = page.At(x, rim, 2 + i);
            for (var bar = 9.5 + 0.25 * i; bar < 12.8; bar++) drop = drop.Part("Runs", default).Floats(course.Bar(bar), beat, 1, new(0, -length / 4, 0), Ease.OutQuad);
            drop.Line(0, paints.Red, new(0, length, width), new(0, 0, width)).Oval(0, paints.Red, 0, 0, width, width * 1.3f);
        }
    }

    // The huge clown looks at the roads from below. A red ball lies beside each road, and one of them could be his nose.
    private void SearchTheRoads()
    {
        var page = course.Hang("Head", course.Phrase(3), course.Phrase(4), -0.5f, -1);
        page.Sized(0.9f, 1.2f, -13.1f).At(0, 0, turn: 24).AddBentClown(paints);
    }

    // An elephant throws the ball up with its trunk. Only wide windows show the clown, who stands to the left.
    private void AskTheElephant()
    {
        var (from, to) = (course.Phrase(4), course.Bar(21));
        course.Hang("Clown", from, to, 0, 0).Sized(0.5f, -13, -5).AddBentClown(paints);
        var elephant = course.Hang("Elephant", from, to, 0.65f, 0).At(2, 0);
        DrawElephant(elephant, from);
        elephant.At(-8.8f, 6.8f, 3).Floats(from + 2 * beat, beat, 14, new(0, 2.4f, 0), Ease.OutQuad).Ball(0, 0, 1.6f, paints);
    }

    // Draws the front of an elephant, which is cut off by the right edge of the page. Its ear sways from the given time on.
    private void DrawElephant(SceneObject page, double sways)
    {
        page.Blob(0, paints.Lilac, new(12, 9), new(2, 9), new(-1, 8.2f), new(-3.4f, 8), new(-5.4f, 6.2f), new(-5.6f, 3.6f), new(-4.4f, 1.4f), new(-4.2f, -4), new(-4.4f, -12),
            new(-0.6f, -12), new(-0.4f, -4), new(2, -2), new(12, -2));
        page.Line(1, paints.Lilac, new(-4, 4, 3.2f), new(-5.8f, 1, 2.5f), new(-7.8f, -0.2f, 2), new(-9.6f, 1, 1.6f), new(-9.9f, 3.4f, 1.2f), new(-9, 5, 0.9f));
        page.Disc(-4.2f, 5.4f, 0.28f, paints.Plum, 4);
        page.At(-2.4f, 6.6f, 5).Sways(sways, beat, 16, new(0, 0, 4))
            .Blob(0, paints.Yellow, new(0, 0.6f), new(2.6f, 0.4f), new(4, -2.4f), new(2.4f, -5.6f), new(0.4f, -4.8f), new(-0.6f, -2));
    }

    // The nose is a lamp on a dark page. Its light turns down and finds the clown.
    private void LightTheLamp()
    {
        const float turn = 38;
        var page = course.Hang("Lamp", course.Bar(21), course.Phrase(5), -1, 1);
        var lamp = page.At(2.4f, -2, turn: turn).Ticks(course.Bar(21.5), 2 * beat, 1, new(0, 0, -turn));
        lamp.Flat(0, paints.Lilac, new(-0.6f, 0), new(0.6f, 0.4f), new(39, -26), new(4, -51));
        page.Ball(2.4f, -2, 2, paints, 2);
        page.Sized(0.45f, 7.2f, -18.8f, 3).AddBentClown(paints);
    }

    // The clown balances on a huge ball, which is as wide as the page.
    private void RollTheBall()
    {
        const float size = 8;
        var from = course.Phrase(5);
        var page = course.Hang("Great ball", from, course.Phrase(6), 0, 0).Part("Middle", new(-0.5f, -7.4f, 0));
        page.Ball(0, 0, size, paints);
        page.At(0, 0, 3).Sways(from, 2 * beat, 8, new(0, 0, 5)).Sized(0.36f, -2.4f, size - 0.4f).AddBentClown(paints);
    }

    // A cannon fires the ball, which comes nearer with each bar.
    private void FireTheCannon()
    {
        const float muzzle = 4.6f;
        var page = course.Hang("Cannon", course.Phrase(6), course.Bar(33), -0.4f, 0.3f).Part("Small", new(0.5f, 0, 0));
        page.Transform.LocalScale = new(0.88f, 0.88f, 1);
        DrawTent(course.Hang("Tent", course.Phrase(6), course.Bar(33), 0, -1).At(12.5f, 0));
        var gun = page.At(-0.2f, 0, 2, turn: 28);
        var barrel = gun.Part("Barrel", default);
        double[] shots = [course.Bar(30), course.Bar(31), course.Bar(32)];
        foreach (var shot in shots) barrel = barrel.Part("Recoils", default).Floats(shot, 0.16f, 2, new(-0.8f, 0, 0), Ease.OutQuad);
        barrel.Disc(-4.4f, 0, 0.6f, paints.Lilac).Disc(-2.6f, 0, 1.7f, paints.Lilac);
        barrel.Flat(1, paints.Lilac, new(-2.6f, -1.7f), new(muzzle, -1.2f), new(muzzle, 1.2f), new(-2.6f, 1.7f));
        foreach (var (x, half) in new[] { (-2.3f, 1.75f), (1.4f, 1.5f) }) barrel.Flat(2, paints.White, new(x, -half), new(x + 0.7f, -half), new(x + 0.7f, half), new(x, half));
        barrel.Flat(2, paints.White, new(muzzle - 0.7f, -1.5f), new(muzzle, -1.7f), new(muzzle, 1.7f), new(muzzle - 0.7f, 1.5f));
        barrel.Disc(muzzle, 0, 0.6f, paints.Plum, 3, height: 1.7f / 0.6f);
        page.Flat(1, paints.Plum, new(-0.8f, -0.4f), new(0.4f, -1.6f), new(-4.6f, -4.1f), new(-5.2f, -3.5f));
        barrel.At(-1.2f, 1.5f, 4, turn: -28).Sized(0.25f, 0, 0).AddBentClown(paints);
        AddWheel(page.At(-0.6f, -1.8f, 8));
        foreach (var (i, (x, y, size)) in new[] { (6f, 0f, 1.3f), (7.2f, 1.2f, 1.4f), (7.4f, -1, 1.5f), (8.8f, 0.4f, 1.7f) }.Index())
            gun.At(x, y, 18 + i).Grows(shots[0], 0.3f).Disc(0, 0, size, paints.White);
        var ball = gun.At(muzzle, 0, 30).Grows(shots[0], 0.1f).Floats(shots[0], 0.3f, 1, new(2.8f, 0.6f, 0), Ease.OutCubic);
        foreach (var shot in shots) ball = ball.Part("Comes nearer", default).Swells(shot, 0.3f, 1, new(1.5f, 1.5f, 1), Ease.OutBack);
        ball.Ball(0, 0, 0.9f, paints);
    }

    private void AddWheel(SceneObject wheel)
    {
        const float radius = 2.3f, rim = 0.45f;
        const int spokes = 4;
        wheel.Disc(0, 0, radius, paints.Plum).Disc(0, 0, radius - rim, paints.Lilac, 1);
        for (var i = 0; i < spokes; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / spokes);
            var end = new Vector2(cos, sin) * (radius - rim / 2);
            wheel.Line(2 + i, paints.Plum, new(-end, 0.3f), new(end, 0.3f));
        }

        wheel.Disc(0, 0, 0.7f, paints.Plum, 2 + spokes);
    }

    // The bent clown waits at the end of the path. On the last note, the nose lands in his face, and he stands upright.
    private void FindTheNose()
    {
        const float far = 74, near = 54;
        var (from, end) = (course.Bar(33), course.Song.End);
        var bent = ShowLastPage(from, end, paints.Lilac, far, 0, 0.37f).AddBentClown(paints);
        bent.At(SadClown.Nose.X, SadClown.Nose.Y, 12).Rises(end - 2 * beat, new(0, 14, 0), 2 * beat, Ease.InQuad)
            .Part("Hops", default).Floats(from, beat / 2, 16, new(0, 1, 0), Ease.OutQuad).Ball(0, 0, SadClown.NoseSize, paints);
        ShowLastPage(end, end + 60, paints.Pink, near, -1.2f, 0.4f).AddProudClown(paints).Ball(SadClown.Nose.X, SadClown.Nose.Y, SadClown.NoseSize, paints, 12);
        // Wide windows also show the elephant.
        DrawElephant(course.Hang("Elephant", end, end + 60, 0, 0, near - 1).At(17.2f, 0), end);

        // Adds a page whose paper hides the path beyond the clown's feet.
        SceneObject ShowLastPage(double comes, double goes, Material paper, float distance, float feet, float size)
        {
            var page = course.Hang("Last page", comes, goes, 0, 0, distance);
            page.Flat(-1, paper, new(-60, -24), new(60, -24), new(60, 24), new(-60, 24));
            return page.Sized(size, 0, feet);
        }
    }
}
