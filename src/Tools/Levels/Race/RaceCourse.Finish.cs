using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Arcs;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last pages. The snail gets past the jaws of the car, and a photo decides the race.
internal sealed partial class RaceCourse
{
    // The car winds round the snail like a snake. She pulls in her head, and the car bites its own tail.
    private void BiteTheTail(SceneObject page)
    {
        const float ground = 0.2f, size = 0.5f;
        Vector3 shell = new(-0.5f, 4.3f, 0);
        var bites = course.Bar(35);
        page.Draw(0, paints.Yellow, Strip(ground, 14));
        AddTrack(page, -6.6f, ground);
        var winds = page.Shown(0, bites);
        Snail(paints.Yellow).AddSide(winds.Part("Snail", new(shell.X + 0.8f, ground, 0)).Sized(1));
        Wind(winds.Part("Winds", shell), new(270, 70), new(4.2f), 40).Sways(course.Bar(33), course.Beat, 8, new(0, 0, 8));
        var bitten = page.Shown(bites).Part("Shakes", shell).Sways(bites, course.Beat / 4, 32, new(0, 0, 2));
        Snail(paints.Yellow).AddShell(bitten.Sized(2.9f), 6);
        Wind(bitten, new(325, 0), new(5.1f, 4), 26);

        // Winds the car round the shell, from its tail to the joint of its jaws.
        SceneObject Wind(SceneObject middle, Vector2 angles, Vector2 radius, float open) =>
            Car(paints.Yellow).AddSide(middle.Part("Car", new(0, 0, -0.4f)).Sized(size), open: open, bend: CarBends.Along(
                [.. Spiral(angles, radius / size, default).Select(static point => point.AsVector2())]));
    }

    // The car blocks the road and opens its mouth. The snail creeps over its teeth, and her trail sews up its lips.
    private void SewUpTheMouth(SceneObject page)
    {
        const float size = 1.6f;
        var sews = course.Bar(39);
        var open = page.Shown(0, sews).Part("Car", new(5, 3, 0), new(0, 0, -14)).Sized(-size);
        var jaw = HollowCar(paints.Paper).AddSide(open.Part("Car", new(-RacingCar.Joint, 0)), isMirrored: true, open: 48);
        Snail().AddSide(
            jaw.Part("Snail", new(2.5f, 0.7f, -0.3f)).Floats(course.Bar(37), 2 * Bar, 1, new(1.4f, 0, 0), Ease.Linear).Sized(0.31f), isMirrored: true);
        var shut = page.Part("Car", new(0, 0.5f, 0)).Sways(sews, course.Beat / 2, 16, new(0, 0, 2)).Sized(1.08f);
        var face = shut.Shown(sews);
        Car().AddWheels(face);
        Car().AddShutFace(face);
        AddSeam(shut.Part("Seam", new(0, 0, -0.6f)), sews);
    }

    // Draws the trail of the snail across the closed lips, a leg in each half beat. She creeps at its end.
    private void AddSeam(SceneObject seam, double time)
    {
        Vector2[] corners =
            [new(-3.7f, -0.6f), new(-2.8f, 2.6f), new(-1.7f, 0), new(-0.7f, 3.2f), new(0.5f, 0), new(1.5f, 3.1f), new(2.4f, -0.2f), new(3.2f, 2)];
        var snail = seam.Shown(time).Part("Snail", new(corners[0], -0.3f));
        var (every, last) = (course.Beat / 2, 0f);
        var turns = new List<(double Time, float By)>();
        for (var i = 1; i < corners.Length; i++)
        {
            var (way, comes) = (corners[i] - corners[i - 1], time + (i - 1) * every);
            var (length, angle) = (way.Length(), MathF.Atan2(way.Y, way.X) / Maths.Radians - 90);
            var leg = seam.Part("Leg", new(corners[i - 1], 0), new(0, 0, angle)).Flows(comes, every, isUpwards: true);
            foreach (var (layer, paint, width) in new[] { (0, paints.Black, 0.95f), (1, paints.White, 0.5f) })
                leg.DrawAll(layer, paint, Limb(new(0, 0, width), new(0, length, width)));
            snail = snail.Part("Creeps", default).Floats(comes, every, 1, new(way, 0), Ease.Linear);
            turns.Add((comes, angle - last));
            last = angle;
        }

        foreach (var (comes, by) in turns) snail = snail.Part("Turns", default).Ticks(comes, 0.06f, 1, new(0, 0, by));
        Snail(paints.White).AddTop(snail.Sized(0.66f));
    }

    // A camera waits at the finish. In its lens, one racer is ahead, and then the other one.
    private void WaitForThePhoto(SceneObject page)
    {
        const float lens = 4.2f, width = 5.8f, bottom = -4.9f, top = 4.5f, corner = 0.9f;
        var camera = page.Part("Camera", new(0, 3.3f, 0)).Sized(0.92f);
        // Only a wide window shows the strap.
        foreach (var side in Pages.Sides)
        {
            var strap = Curve(new(5 * side, 2.4f, 1.6f), new(9 * side, 0.4f, 1.6f), new(14 * side, 1.4f, 1.6f), new(22 * side, 6, 1.6f));
            camera.Draw(0, paints.Black, Tread.Arrows(strap, 1.1f, 0.66f));
        }

        camera.Draw(0, paints.Yellow, Disc(default, lens + 0.2f));
        Car(paints.Yellow).AddSide(Racer(-1, new(-1.1f, 0.9f)).Sized(0.45f), open: 14);
        new Snail(paints, paints.Yellow) { LeftEye = new(3.4f, 5.9f), RightEye = new(5.2f, 5.5f) }.AddSide(Racer(1, new(0.1f, -3.3f)).Sized(0.58f));
        // The case covers what is outside of the lens.
        var box = camera.Part("Case", new(0, 0, -1));
        Vector2[] half =
        [
            new(0, top), .. Arc(new(width - corner, top - corner), corner, 90, 0), .. Arc(new(width - corner, bottom + corner), corner, 0, -90),
            new(0, bottom), .. Arc(default, lens, -90, 90),
        ];
        foreach (var side in Pages.Sides) box.Draw(0, paints.Black, Ink.Shape(half.Select(point => point with { X = point.X * side })));
        box.Draw(0, paints.Black, Box(-2.6f, 2.6f, top - 0.1f, top + 1.8f));
        box.Draw(0, paints.Yellow, Box(3.6f, 5, top, top + 0.8f));
        box.DrawAll(1, paints.White, new[] { 0, 180 }.Select(static angle => Ink.Stroke(Spiral(new(angle - 1, angle + 181), new(lens), new(0.4f)))));

        SceneObject Racer(int side, Vector2 place) => camera.Part("Racer", new(place.X - side * 0.3f, place.Y, -0.1f))
            .Floats(course.Bar(41.5), Bar / 2, 7, new(side * 0.6f, 0, 0), Ease.InOutCubic);
    }

    // The car is ahead by a nose. But on the photo, an eye of the snail touches the finish first.
    private void WinByThePhoto(SceneObject page)
    {
        const float line = 3.7f;
        var (arrives, flash) = (course.Bar(43), course.Bar(45.5));
        var race = page.Shown(0, flash);
        AddSquares(race, new(line, 10), 16, 19);
        Car().AddSide(race.Part("Car", new(-4.6f, 4.8f, 0)).Rises(arrives, new(-6, 0, 0), 1.2f * Bar, Ease.OutQuad).Sized(0.92f));
        AddTrack(race, -13, 4.7f);
        race.Draw(0, paints.White, Box(-40, -5, -0.4f, 0));
        Snail().AddSide(race.Part("Snail", new(-2.6f, -0.4f, 0)).Sized(0.7f));
        ShowThePhoto(page.Shown(flash));
    }

    // Draws the photo. Her eye is on a long stalk, and a ring marks the place where it touches the line.
    private void ShowThePhoto(SceneObject photo)
    {
        const float line = 3.7f, bottom = 0.6f, edge = 1.5f, hole = 0.4f;
        photo.Draw(0, paints.White, Strip(bottom, 14));
        // The edge of the film.
        photo.Draw(0, paints.Black, Strip(bottom - edge, bottom));
        photo.DrawAll(1, paints.White, Enumerable.Range(-12, 25)
            .Select(static i => Box(1.7f * i - hole, 1.7f * i + hole, bottom - edge / 2 - hole, bottom - edge / 2 + hole)));
        photo.Draw(1, paints.Black, Box(line, line + 0.5f, bottom, 14));
        Car(paints.White).AddSide(photo.Part("Car", new(-4.9f, 5.3f, -0.1f)).Sized(0.8f), open: 12);
        new Snail(paints, paints.White) { LeftEye = new(2.9f, 6.1f), RightEye = new(9.6f, 4.6f) }
            .AddSide(photo.Part("Snail", new(-3.1f, bottom, -0.7f)).Sized(0.7f));
        var ring = photo.Part("Ring", new(line, bottom + 3.2f, -1.2f)).Grows(course.Bar(46), 0.25f);
        foreach (var (layer, paint, width) in new[] { (1, paints.Black, 0.7f), (2, paints.Yellow, 0.42f) })
            ring.DrawAll(layer, paint, new[] { 0, 180 }.Select(angle => Ink.Stroke(Spiral(new(angle, angle + 180), new(1.25f), new(width)))));
    }

    // Draws the pattern of a chequered flag. Its upper left corner is at `corner`.
    private void AddSquares(SceneObject part, Vector2 corner, int columns, int rows)
    {
        const float square = 1.1f;
        part.DrawAll(1, paints.Black,
            from row in Enumerable.Range(0, rows)
            from column in Enumerable.Range(0, columns)
            where (row + column) % 2 == 0
            let place = corner + square * new Vector2(column, -row)
            select Box(place.X, place.X + square, place.Y - square, place.Y));
    }

    // The snail fills the window. She is number one, and balances the tiny car on her eyes. The line is wound up on her shell.
    private void CelebrateTheSnail(SceneObject page)
    {
        const float radius = 3.45f, size = 1.45f;
        // Only a wide window shows the finish behind her.
        AddSquares(page, new(-15.4f, 10), 3, 25);
        page.Draw(2, paints.White, Box(-40, 0.45f, -3.5f, -3));
        new Snail(paints, paints.Paper) { LeftEye = new(1.9f, 7), RightEye = new(3.6f, 7) }.AddBody(page.Part("Snail", new(-1.2f, -3, 0)).Sized(size));
        var shell = page.Part("Shell", new(-2.2f, 1.2f, -0.5f));
        shell.Draw(0, paints.Black, Disc(default, radius + 0.45f));
        shell.Draw(1, paints.White, Ink.Stroke(Spiral(new(-29, 350), new(radius, 2.15f), new(0.46f))));
        shell.Draw(1, paints.White, Disc(default, 2.4f));
        shell.Sized(3.2f).AddDigit(1, paints.Black, paints.White, 2);
        shell.Part("Line", new(2.85f, -4.6f, 0)).Flows(course.Song.End + 1.4, 0.4f, isUpwards: true)
            .Draw(1, paints.White, Ink.Stroke(Curve(new(-0.16f, 0, 0.32f), new(-0.1f, 1.4f, 0.4f), new(0.08f, 2.5f, 0.46f),
                new(0.28f, 3.15f, 0.46f), new(0.48f, 3.71f, 0.46f))));
        new RacingCar(paints, paints.Paper, 2).AddSide(page.Part("Car", new(2.8f, 7.7f, 0)).Sways(course.Song.End, course.Beat, 40, new(0, 0, 4)).Sized(0.3f));
    }
}
