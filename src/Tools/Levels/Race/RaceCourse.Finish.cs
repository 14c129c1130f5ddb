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

    // From above, both stretch towards the finish, and the car is ahead by a nose. But on the photo, an eye of the snail is there first.
    private void WinByThePhoto(SceneObject page)
    {
        var (arrives, flash) = (course.Bar(43), course.Bar(45.5));
        var race = page.Shown(0, flash);
        AddSquares(race, new(-19.8f, 10.6f), 36, 2);
        AddTyreWalls(race, paints.Yellow, 7.8f, 2.3f);
        Car().AddTop(race.Part("Car", new(-2.1f, 2.9f, 0)).Rises(arrives, new(0, -2.5f, 0), 0.6f * Bar, Ease.OutQuad)
            .Floats(course.Bar(44), course.Beat, 6, new(0, 0.4f, 0)).Sized(0.61f));
        Snail().AddTop(race.Part("Snail", new(3.3f, 1.9f, 0)).Floats(arrives, 2.5f * Bar, 1, new(0, 0.6f, 0), Ease.Linear).Sized(1.2f), 4.4f);
        ShowThePhoto(page.Shown(flash));
    }

    // Draws the photo, from very near. One eye of the snail touches the line, and the other one looks at the car, whose teeth are a hair behind.
    private void ShowThePhoto(SceneObject photo)
    {
        const float line = 7.5f, width = 0.45f, bottom = 0.2f, edge = 1.4f, hole = 0.4f, radius = 1.4f, square = 2.2f;
        photo.Draw(0, paints.White, Strip(bottom, 14));
        AddTyreWalls(photo, paints.White, line - 0.5f, 2.7f);
        Car(paints.White).AddTopBody(photo.Part("Car", new(-2.2f, -1.85f, -0.2f)).Sways(course.Bar(46), course.Beat / 2, 16, new(0, 0, 1)).Sized(1.1f));
        photo.Part("Touch", new(3.9f, line - radius, 0)).Grows(course.Bar(46), 0.25f)
            .Draw(1, paints.Yellow, [.. Enumerable.Range(0, 24).Select(static i => Around(15 * i, i % 2 == 0 ? 3.1f : 2).AsVector2())]);
        var finish = photo.Part("Finish", new(0, 0, -0.4f));
        AddSquares(finish, new(-9 * square, line + width + 2 * square), 18, 2, square);
        finish.Draw(0, paints.White, Strip(line, 14));
        finish.Draw(2, paints.Yellow, Strip(line, line + width));
        AddEye(new(3.9f, line - radius + 0.25f), 4.2f, new(0, 0.5f));
        AddEye(new(2.5f, 3.5f), 2.7f, new(-0.5f, 0.1f));
        // The edge of the film.
        var film = photo.Part("Film", new(0, 0, -1.2f));
        film.Draw(0, paints.Black, Strip(bottom - edge, bottom));
        film.Draw(0, paints.Yellow, Strip(-14, bottom - edge));
        film.DrawAll(1, paints.White, Enumerable.Range(-12, 25)
            .Select(static i => Box(1.7f * i - hole, 1.7f * i + hole, bottom - edge / 2 - hole, bottom - edge / 2 + hole)));

        void AddEye(Vector2 place, float foot, Vector2 look)
        {
            var eye = photo.Part("Eye", new(place, -0.6f));
            var stalk = new Vector2(foot, -1) - place;
            eye.Draw(1, paints.Black, Ink.Stroke(new(0, 0, 0.9f), new(stalk, 1.2f)));
            new Stencil(eye, paints.White).CutArrows(2, 0.6f, new(0.9f * stalk, 0.8f), new(0.3f * stalk, 0.6f));
            eye.Draw(3, paints.Black, Disc(default, radius));
            eye.Draw(4, paints.White, Disc(look / 2, 0.9f));
            eye.Draw(5, paints.Black, Disc(look, 0.48f));
        }
    }

    // Adds walls of tyres, seen from above. Only a wide window shows them.
    private void AddTyreWalls(SceneObject part, Material ground, float top, float radius)
    {
        var places = from side in Pages.Sides
            from column in Enumerable.Range(0, (int)(14 / (2 * radius)))
            from row in Enumerable.Range(0, 2)
            select new Vector2(side * (6.4f + radius * (1 + 2 * column)), top - radius * (1 + 2 * row));
        part.DrawAll(1, paints.Black, places.Select(place => Disc(place, radius)));
        part.DrawAll(2, ground, places.Select(place => Disc(place, radius / 2)));
    }

    // Draws the pattern of a chequered flag. Its upper left corner is at `corner`.
    private void AddSquares(SceneObject part, Vector2 corner, int columns, int rows, float square = 1.1f) => part.DrawAll(1, paints.Black,
        from row in Enumerable.Range(0, rows)
        from column in Enumerable.Range(0, columns)
        where (row + column) % 2 == 0
        let place = corner + square * new Vector2(column, -row)
        select Box(place.X, place.X + square, place.Y - square, place.Y));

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
