using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The last pages. The snail gets past the jaws of the car, and the race is decided by an eye.
internal sealed partial class RaceCourse
{
    // The car winds round the snail like a snake. She pulls in her head, and the car bites its own tail.
    private void BiteTheTail(SceneObject page)
    {
        const float ground = 0.2f, size = 0.5f;
        Vector3 shell = new(-0.5f, 4.3f, 0);
        var bites = course.Bar(35);
        page.Draw(0, paints.Yellow, Box(-40, 40, ground, 14));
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

    // The car blocks the road and opens its mouth. The snail creeps over its teeth, along its lips and round its nose, and her trail glues its mouth.
    private void GlueTheMouth(SceneObject page)
    {
        const float size = 1.6f;
        var glues = course.Bar(39);
        var open = page.Shown(0, glues).Part("Car", new(5, 3, 0), new(0, 0, -14)).Sized(-size);
        var jaw = HollowCar(paints.Paper).AddSide(open.Part("Car", new(-RacingCar.Joint, 0)), isMirrored: true, open: 48);
        Snail().AddSide(
            jaw.Part("Snail", new(2.5f, 0.7f, -0.3f)).Floats(course.Bar(37), 2 * Bar, 1, new(1.4f, 0, 0), Ease.Linear).Sized(0.31f), isMirrored: true);
        var glued = page.Shown(glues).Part("Car", new(10.1f, -0.8f, 0)).Sized(-2.5f).Part("Car", new(-RacingCar.Joint, 0));
        Car().AddSide(glued, isMirrored: true, open: Shut);
        glued.Draw(11, paints.White, Ink.Stroke(Curve(new(3.2f, 2.6f, 0.1f), new(4.2f, 2.6f, 0.8f), new(6.4f, 2.55f, 0.95f), new(8.4f, 2.55f, 0.9f),
            new(9.15f, 3.3f, 0.8f), new(8.8f, 4.2f, 0.5f), new(7.8f, 4.85f, 0.1f))));
        Snail().AddSide(page.Shown(glues).Part("Snail", new(1.5f, 5.5f, -0.5f)).Sized(0.55f));
    }

    // The numbers of the car and of the snail, as large as houses. One is ahead, and then the other one.
    private void CompareTheNumbers(SceneObject page)
    {
        const float ahead = 3;
        page.Draw(0, paints.Red, Box(-40, 0, -14, 14));
        Number(-1).Sized(8.4f).AddDigit(1, paints.White, paints.Red, 1);
        Number(1).Sized(7).AddDigit(2, paints.Black, paints.Paper, 1);

        SceneObject Number(int side) => page.Part("Number", new(side < 0 ? -2.2f : 2.8f, 4 - side * ahead / 2, 0))
            .Floats(course.Bar(41.5), Bar / 2, 7, new(0, side * ahead, 0), Ease.InOutCubic);
    }

    // The car reaches the finish ahead by a nose. Then the snail stretches an eye across the whole window.
    private void WinByAnEye(SceneObject page)
    {
        const float line = 3.7f;
        var (arrives, wins) = (course.Bar(43), course.Bar(45.5));
        // The flash of a photo finish.
        page.Shown(wins).Draw(0, paints.White, Box(-40, 40, -14, 14));
        AddFlag(page, line);
        var car = page.Part("Car", new(-4.6f, 4.8f, 0)).Rises(arrives, new(-6, 0, 0), 1.2f * Bar, Ease.OutQuad).Sized(0.92f);
        Car().AddSide(car.Shown(0, wins));
        Car(paints.White).AddSide(car.Shown(wins), open: 32);
        AddTrack(page, -13, 4.7f);
        page.Draw(0, paints.White, Box(-40, -5, -0.4f, 0));
        var (snail, neck) = (page.Part("Snail", new(-2.6f, -0.4f, 0)).Sized(0.7f), new Vector3(0.3f, 2.5f, 0));
        Snail().AddSide(snail.Shown(0, wins));
        // Both stalks are at one place, because the other eye is at the finish.
        new Snail(paints, paints.White) { RightEye = new(3.1f, 6.7f) }.AddSide(snail.Shown(wins));
        page.Part("Stalk", neck, new(0, 0, -90)).Flows(wins, 0.25f, isUpwards: true, Ease.OutCubic)
            .Draw(12, paints.Black, Box(-0.24f, 0.24f, 0, line - neck.X));
        page.Part("Eye", new(line, neck.Y, 0)).Comes(wins, new(neck.X - line, 0, 0), 0.25f, Ease.OutCubic).Draw(12, paints.Black, Disc(default, 1.1f));
    }

    private void AddFlag(SceneObject page, float left)
    {
        const float square = 1.1f;
        for (var row = 0; row < 19; row++)
            for (var column = row % 2; column < 14; column += 2)
                page.Draw(1, paints.Black, Box(left + square * column, left + square * (column + 1), 10 - square * (row + 1), 10 - square * row));
    }

    // The snail fills the window. She is number one, and balances the tiny car on her eyes. The line is wound up on her shell.
    private void CelebrateTheSnail(SceneObject page)
    {
        const float radius = 3.45f, size = 1.45f;
        // Only a wide window shows the finish behind her.
        AddFlag(page, -25);
        page.Draw(2, paints.White, Box(-40, -7, -3.5f, -2.9f));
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
