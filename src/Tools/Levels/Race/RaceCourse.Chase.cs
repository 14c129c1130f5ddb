using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last pages. The car falls apart, and the race is decided by an eye.
internal sealed partial class RaceCourse
{
    // The car snaps at the snail on the path. It bites so hard that it falls apart, and only its teeth run on.
    private void SnapAtTheSnail(SceneObject page)
    {
        const float size = 2.3f, up = 20, down = -48;
        var bites = course.Bar(27);
        var whole = page.Shown(0, bites);
        whole.Draw(3, paints.Red, [.. Soft(new(-40, 4), new(-18, 3), new(-11, 3.8f), new(-6, 5.5f)), new(-5, -6),
            .. Soft(new(-7, -7), new(-14, -7.4f), new(-40, -7))]);
        whole.AddWheel(paints, 10, new(-14, -6), 4);
        var head = whole.Part("Head", new(-5.9f, -1.5f, 0), new(0, 0, up)).Sways(course.Bar(25), course.Beat, 8, new(0, 0, 2)).Sized(size);
        head.AddJaws(paints, throat: paints.Paper).Transform.LocalEulerAngles = new(0, 0, down);
        foreach (var (x, radius) in new[] { (-8.6f, 1.3f), (-12.4f, 1.6f), (-15.6f, 1.3f) }) page.Shown(bites).AddWheel(paints, 10, new(x, radius), radius);
        var jaws = page.Shown(bites).Part("Jaws", new(-2.3f, 4, 0)).Floats(bites, course.Beat / 2, 16, new(0, 1.2f, 0), Ease.OutQuad).Sized(1.55f);
        jaws.AddJaws(paints).Sways(bites, course.Beat / 2, 16, new(0, 0, 10));
    }

    // The road winds up a mountain, which fills the window. Seen from farther away, the mountain is the snail's shell.
    private void WakeTheMountain(SceneObject page)
    {
        const float radius = 4.4f;
        var (climbs, wakes) = (course.Bar(29), course.Bar(31));
        // The ground hides the lower part of the mountain.
        page.Draw(9, paints.Paper, Box(-40, 40, -14, 0));
        var snail = page.Part("Snail", new(-1, 0, 0)).Steps(new(0, 1.6f, 0), wakes).Stretches(wakes, new(1.2f, 1.2f, 1), 0.25f, Ease.OutCubic);
        var neck = snail.Part("Neck", default).Rises(wakes, new(0, -9, 0), 0.3f, Ease.OutBack);
        neck.Draw(1, paints.Black, Soft(new(-22, -1.6f), new(-6, -1.1f), new(0, -0.4f), new(3.4f, 0.4f), new(4.2f, 3), new(4.8f, 4), new(5.8f, 3.9f),
            new(6.2f, 3), new(5.9f, 0.6f), new(5.2f, -1.6f)));
        neck.AddEye(paints.Black, 1, new(4.9f, 3.6f), new(4.6f, 7), 0.6f);
        neck.AddEye(paints.Black, 1, new(5.7f, 3.6f), new(6.2f, 6), 0.6f);
        var mountain = snail.Part("Mountain", new(0, 2.4f, 0));
        mountain.Draw(2, paints.Black, Disc(default, radius));
        mountain.Draw(3, paints.White, Ink.Stroke(Spiral(new(-200, 690), new(0.3f, 4.1f), new(0.5f))));
        mountain.Part("Climbs", default, new(0, 0, 28)).Ticks(climbs, 4 * Bar, 1, new(0, 0, -38), Ease.Linear)
            .Part("Car", new(0, radius, -0.5f)).Sized(0.2f).AddCarSide(paints);
    }

    // The trail under the path winds round the car until it is a ball of wool.
    private void WindTheBall(SceneObject page)
    {
        const float size = 0.7f;
        var (begins, closes) = (course.Bar(33), course.Bar(35));
        page.Draw(0, paints.Black, Box(-40, 40, -14, 14));
        // The ground is the thread, seen along its way to the ball.
        page.Draw(1, paints.White,
        [
            .. Soft(new(-13, -14), new(-8, -7), new(-5, -3.4f), new(-3, -1.5f), new(0.2f, -0.3f), new(1.5f, 0.3f), new(0.6f, 0.7f), new(-2.4f, 0.9f),
                new(-3, 1.6f), new(-2.4f, 3)),
            .. Soft(new(-1.8f, 3), new(-2.3f, 1.7f), new(-1.8f, 1.4f), new(1.6f, 1.2f), new(3.4f, 0.5f), new(3.8f, -0.6f), new(5, -2.6f), new(8.4f, -7),
                new(13, -14)),
        ]);
        var car = page.Part("Car", new(-0.2f, 4.5f, 0)).Sways(begins, course.Beat / 2, 32, new(0, 0, 4));
        car.Sized(size, new(0, -2, 0)).AddCarSide(paints);
        var ball = car.Part("Ball", new(-1.9f, 0, 0)).Sized(0.6f).Scales(new(1.186f, 1.186f, 1), course.Bar(34), course.Bar(34.5), closes);
        AddWool(ball);
    }

    private void AddWool(SceneObject ball)
    {
        const float radius = 3.8f, apart = 1.05f;
        ball.Draw(15, paints.White, Disc(default, radius));
        // Some parallel threads cover the others.
        foreach (var (layer, turn, last) in new[] { (16, 24, 3), (18, 118, 1) })
        {
            var threads = ball.Part("Threads", default, new(0, 0, turn));
            threads.Draw(layer, paints.White, Ink.Shape([.. Thread(-last), .. Thread(last).Reverse()]));
            for (var i = -last; i <= last; i++) threads.Draw(layer + 1, paints.Black, Ink.Stroke(Thread(i)));
        }

        static Vector3[] Thread(int i)
        {
            var y = apart * i;
            var half = MathF.Sqrt(radius * radius - y * y) - 0.1f;
            return Curve(new(-half, y, 0.22f), new(0, y + 0.6f, 0.22f), new(half, y, 0.22f));
        }
    }

    // The car chases the snail on the path in a circle, and bites its own tail.
    private void BiteTheTail(SceneObject page)
    {
        var (starts, bites) = (course.Bar(37), course.Bar(39));
        var ring = page.Part("Ring", new(0.3f, -1.4f, 0));
        AddRing(ring.Shown(0, bites).Part("Chases", default, new(0, 0, 30)).Ticks(starts, course.Beat, 8, new(0, 0, 45), Ease.Linear), 235, 106);
        AddRing(ring.Shown(bites).Part("Shakes", default, new(0, 0, 165)).Sways(bites, course.Beat / 4, 32, new(0, 0, 2)), 336, 128);
    }

    // Draws the car as a ring that spans an angle in degrees, from its thin tail to its head. The mouth opens in the direction `bite`.
    private void AddRing(SceneObject ring, float span, float bite)
    {
        const float radius = 4.1f;
        ring.Draw(2, paints.Red, Ink.Stroke(Spiral(new(-span, 0), new(radius), new(0.7f, 2.4f))));
        foreach (var angle in new[] { -60, -170 })
        {
            var place = Around(angle, 1.25f * radius);
            ring.AddWheel(paints, 10, new(place.X, place.Y), 1);
        }

        ring.Part("Head", new(radius, 0, 0), new(0, 0, bite)).Sized(0.76f).AddJaws(paints);
    }

    // The numbers of the car and of the snail, as large as houses. One is ahead, and then the other one.
    private void CompareTheNumbers(SceneObject page)
    {
        const float ahead = 3, size = 8;
        page.Draw(0, paints.Red, Box(-40, 0, -14, 14));
        Number(-1).DrawAt(1, paints.White, Ink.Shape(RacingCar.One), default, 0.74f * size, 0);
        Number(1).Sized(0.8f * size).AddDigit(paints.Black, 1);

        SceneObject Number(int side) => page.Part("Number", new(side < 0 ? -2.2f : 2.8f, 4.4f - side * ahead / 2, 0))
            .Floats(course.Bar(41.5), Bar / 2, 7, new(0, side * ahead, 0), Ease.InOutCubic);
    }

    // The car reaches the finish ahead by a nose. Then the snail stretches an eye across the whole window.
    private void WinByAnEye(SceneObject page)
    {
        const float square = 1.1f, line = 3.7f;
        var (arrives, wins) = (course.Bar(43), course.Bar(45.5));
        // The flash of a photo finish.
        page.Shown(wins).Draw(0, paints.White, Box(-40, 40, -14, 14));
        for (var row = 0; row < 19; row++)
            for (var column = row % 2; column < 14; column += 2)
                page.Draw(1, paints.Black, Box(line + square * column, line + square * (column + 1), 10 - square * (row + 1), 10 - square * row));
        page.Part("Car", new(-5.6f, 4.9f, 0)).Rises(arrives, new(-6, 0, 0), 1.2f * Bar, Ease.OutQuad).Sized(1.05f).AddCarSide(paints)
            .Ticks(wins, 0.3f, 1, new(0, 0, -12));
        var snail = page.Part("Snail", new(-4, -0.4f, 0)).Sized(0.76f);
        snail.AddSnail(paints);
        var eye = new Vector3(-1.2f, 2.5f, 0);
        page.Part("Stalk", eye, new(0, 0, -90)).Flows(wins, 0.25f, isUpwards: true, Ease.OutCubic).Draw(12, paints.Black, Box(-0.24f, 0.24f, 0, line - eye.X));
        page.Part("Eye", new(line, eye.Y, 0)).Comes(wins, new(eye.X - line, 0, 0), 0.25f, Ease.OutCubic).Draw(12, paints.Black, Disc(default, 1.1f));
    }

    // The snail fills the window. She balances the tiny car on her eyes, and the line is wound up on her shell.
    private void CelebrateTheSnail(SceneObject page)
    {
        const float radius = 3.45f, size = 1.45f;
        page.Draw(0, paints.White, Box(-40, -7, -3.5f, -2.9f));
        foreach (var (x, wheel) in new[] { (-9.4f, 1.3f), (-14, 1.7f) }) page.AddWheel(paints, 10, new(x, wheel - 3), wheel);
        page.Part("Snail", new(-1.2f, -3, 0)).Sized(size).AddBody(paints, new(1.9f, 7), new(3.6f, 7));
        var shell = page.Part("Shell", new(-2.2f, 1.2f, -0.5f));
        shell.Draw(0, paints.Black, Disc(default, radius + 0.45f));
        shell.Draw(1, paints.White, Ink.Stroke(Spiral(new(-25, 350), new(radius, 2.15f), new(0.46f))));
        shell.Draw(1, paints.White, Disc(default, 2.4f));
        shell.Sized(3.2f).AddDigit(paints.Black, 2);
        shell.Part("Line", new(2.85f, -4.6f, 0)).Flows(course.Song.End + 1.4, 0.4f, isUpwards: true)
            .Draw(1, paints.White, Ink.Stroke(Curve(new(0, 0, 0.46f), new(0, 1.6f, 0.46f), new(0.28f, 3.15f, 0.46f))));
        page.Part("Car", new(2.8f, 7.7f, 0)).Sways(course.Song.End, course.Beat, 40, new(0, 0, 4)).Sized(0.3f).AddCarSide(paints);
    }
}
