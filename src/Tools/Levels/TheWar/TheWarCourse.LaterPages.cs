using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.KnightMood;
using static Segno.Tools.KnightPose;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the last phrases: the moon, the smile, the board, and the path.
internal sealed partial class TheWarCourse
{
    // Radius of the curve along which the board is bent.
    private const float BoardRadius = 17;

    // Half the angle of the black knight's own runner, in degrees.
    private const float RunnerAngle = 42;

    // The black knight flies high on a moon that hangs from two ropes. Towers duck below it in wide windows.
    private void SwingOnTheMoon(SceneObject page)
    {
        const float ground = Ground - 0.6f;
        double[] steps = Steps(13.25, 15);
        AddGround(page, paints.Black, ground);
        var swing = page.Part("Swing", new(-4.1f, 11.6f, 0)).Toggles(-12, steps).Part("Leans", default, new(0, 0, 34)).Part("Seat", new(0, -13, 0));
        foreach (var side in Pages.Sides) swing.Draw(0, paints.Black, Ink.Stroke(new Vector3(4.2f * side, 3.4f, 0.16f), new Vector3(3.6f * side, 18, 0.16f)));
        toys.AddMoon(swing.Part("Moon", new(0, -0.3f, -0.2f)), 0.82f);
        knight.Add(swing.Part("Knight", new(0, 1.3f, -0.1f)), 0.82f, Rearing, Blissful);
        foreach (var side in Pages.Sides)
        {
            var tower = page.Part("Tower", new(12.5f * side, ground, 0), new(0, 0, -10 * side)).Toggles(8 * side, steps);
            tower.Transform.LocalScale = new(1.3f, 0.75f, 1);
            blackArmy.AddRook(tower, 1.5f, laughs: false);
        }
    }

    // A rope breaks. The moon tips over, and the black knight slides off it. Two towers are frightened in wide windows.
    private void SlideOffTheMoon(SceneObject page)
    {
        double[] steps = Steps(15, 16);
        foreach (var side in Pages.Sides)
            blackArmy.AddRook(page.Part("Tower", new(13 * side, -10.5f, 0), new(0, 0, -6 * side)).Toggles(5 * side, steps), 2.8f, laughs: false);
        // The other rope still holds the moon.
        var falls = page.Part("Falls", new(-2.2f, 12, 0)).Toggles(-5, steps);
        falls.Draw(0, paints.Black, Ink.Stroke(new Vector3(0.3f, -3.6f, 0.18f), new Vector3(0.3f, 5, 0.18f)));
        toys.AddMoon(falls.Part("Moon", new(-2.5f, -9, 0), new(0, 0, -75)), 0.9f);
        page.Draw(0, paints.Black, Ink.Stroke(Curve(new(2.8f, 12, 0.18f), new(2.8f, 10, 0.18f), new(3.6f, 9.2f, 0.18f), new(2.4f, 8.4f, 0.18f),
            new(3.2f, 7.6f, 0.18f))));
        knight.Add(falls.Part("Knight", new(0, -7.4f, -0.1f), new(0, 0, -104)).Toggles(-10, steps), 0.84f, Startled, Frightened);
    }

    // The moon sits on the head of the black knight like horns. He lowers them, snorts, and frightens two pawns in wide windows.
    private void WearTheMoon(SceneObject page)
    {
        double[] steps = Steps(16, 18);
        AddGround(page, paints.White);
        var bull = page.Part("Knight", new(-2, Ground, 0)).Toggles(-5, steps);
        knight.Add(bull, 1.02f, Charging, Stern);
        toys.AddMoon(bull.Part("Moon", new(2.1f, 6.2f, -0.3f), new(0, 0, -24)), 0.68f);
        bull.DrawAll(0, paints.White, [Oval(4.9f, 1.5f, 0.6f, 0.5f), Oval(5.5f, 1.2f, 1, 0.9f), Oval(6.3f, 1.1f, 1.3f, 1.3f)]);
        foreach (var side in Pages.Sides)
            whiteArmy.AddPawn(page.Part("Pawn", new(12 * side, Ground, 0)).Toggles(-12 * side, steps), 1.6f, laughs: false);
    }

    // The white king laughs. The black knight rocks on his smile like a nose.
    private void RideTheSmile(SceneObject page)
    {
        AddFace(page, laughs: true,
        [
            .. Pages.Sides.Select(static side => Ink.Stroke(Curve(new(2 * side, 3.9f, 0.1f), new(2.3f * side, 4.8f, 0.5f), new(3.1f * side, 5.2f, 0.7f),
                new(3.9f * side, 4.8f, 0.5f), new(4.2f * side, 3.9f, 0.1f)))),
            Ink.Stroke(Curve(new(-4.2f, 2.2f, 0.2f), new(-2.7f, 0, 0.9f), new(0, -0.8f, 1.1f), new(2.7f, 0, 0.9f), new(4.2f, 2.2f, 0.2f))),
        ]);
        knight.Add(page.Part("Knight", new(-0.2f, -0.4f, 0)).Toggles(18, Steps(18.25, 19)).Part("Leans", default, new(0, 0, -9)), 0.62f, Proud, Blissful);
    }

    // The white king looks down at the black knight and stops laughing. The black knight ducks.
    private void NoticeTheKnight(SceneObject page)
    {
        AddFace(page, laughs: false, [.. Pages.Sides.Select(static side => Oval(2.2f * side, 4.35f, 2.9f, 2.9f)), Box(-3.8f, 3.8f, -0.9f, -0.1f)]);
        page.DrawAll(1, paints.White, Pages.Sides.Select(static side => Oval(2.2f * side, 4.35f, 2.3f, 2.3f)));
        page.DrawAll(2, paints.Black, Pages.Sides.Select(static side => Oval(1.9f * side, 3.85f, 1.2f, 1.2f)));
        knight.Add(page.Part("Knight", new(-1.6f, -0.1f, -0.2f)), 0.56f, Flattened, Loaded);
    }

    // The white king is angry. The black knight slides down his mouth.
    private void SlideOffTheMouth(SceneObject page)
    {
        AddFace(page, laughs: false,
        [
            .. Pages.Sides.Select(static side => Ink.Stroke(new Vector3(0.7f * side, 3.7f, 1.2f), new Vector3(3.7f * side, 5.3f, 0.6f))),
            Ink.Stroke(Curve(new(-4.4f, -3, 0.2f), new(-2.9f, -0.5f, 0.9f), new(0, 0.6f, 1.1f), new(2.9f, -0.5f, 0.9f), new(4.4f, -3, 0.2f))),
        ]);
        knight.Add(Front(page, 2.9f, -0.5f).Toggles(-8, Steps(20.5, 22)).Part("Leans", default, new(0, 0, -30)), -0.5f, Proud, Frightened);
    }

    // Adds the white king, who is as large as the page, with his dark features. Two pawns beside him laugh or are frightened in wide windows.
    private void AddFace(SceneObject page, bool laughs, string[] features)
    {
        foreach (var side in Pages.Sides) whiteArmy.AddPawn(page.Part("Pawn", new(13.2f * side, -11.5f, 0.02f)), 2.9f, laughs);
        page.Part("King", new(0, 0, 0.02f)).DrawCurved(0, paints.White, Ink.Shape(Twofold([new(12, -26, 0),
            .. Curve(new(9, -14, 0), new(6.4f, -5, 0), new(5.1f, 0.5f, 0), new(4.9f, 3.5f, 0), new(4.3f, 6, 0)),
            new(5.2f, 8.7f, 0), new(2.4f, 7.3f, 0), new(0.35f, 8.5f, 0), new(0.35f, 8.9f, 0), new(0.95f, 8.9f, 0), new(0.95f, 9.5f, 0),
            new(0.35f, 9.5f, 0), new(0.35f, 10.1f, 0), new(0, 10.1f, 0)])));
        page.DrawAll(0, paints.Black, [Ink.Stroke(new Vector3(-4.2f, 6.1f, 0.3f), new Vector3(4.2f, 6.1f, 0.3f)), .. features]);
    }

    // The white king rides on the black knight. The pawns laugh in wide windows.
    private void CarryTheKing(SceneObject page)
    {
        double[] steps = Steps(22, 23);
        AddGround(page, paints.White);
        var carries = page.Part("Knight", new(-2.3f, Ground, 0)).Toggles(3, steps);
        knight.Add(carries, 1.02f, Ridden, Loaded);
        whiteArmy.AddKing(carries.Part("King", new(0.8f, 4.5f, -0.2f)), 0.62f);
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 2; i++) whiteArmy.AddPawn(page.Part("Pawn", new((8.6f + 5.8f * i) * side, Ground, 0)).Toggles(i * 12 - 6, steps), 1.2f);
    }

    // The black knight rocks on a bent chess board with the white army.
    private void BendTheBoard(SceneObject page)
    {
        AddHill(page);
        var board = page.Part("Board", new(0, Ground + 0.3f, 0)).Toggles(14, Steps(23.25, 25.5)).Part("Leans", default, new(0, 0, -7));
        AddBoard(board, 15.8f, laughs: true);
        knight.Add(board.Part("Knight", new(0, 1.1f, -0.2f)), 0.98f, Rearing, Blissful);
    }

    // The army slides towards the black knight.
    private void SlideTogether(SceneObject page)
    {
        AddHill(page);
        var board = page.Part("Board", new(0, Ground + 0.3f, 0), new(0, 0, 18)).Toggles(6, Steps(25.75, 27));
        AddBoard(board, 12.5f, laughs: false);
        knight.Add(board.Part("Knight", new(-0.5f, 1.1f, -0.2f)), 0.8f, Startled, Frightened);
    }

    private void AddHill(SceneObject page)
    {
        const float radius = 13;
        page.Part("Hill", new(0, Ground - radius, 0.025f)).Draw(0, paints.Black, CurvedToys.Circle(radius));
    }

    // Adds a bent board with white pawns on both sides. The point on which it rocks is the origin.
    private void AddBoard(SceneObject part, float apart, bool laughs)
    {
        Runner.Draw(part, 2, paints.Toy, 60, BoardRadius, 1.5f);
        foreach (var side in Pages.Sides)
            for (var i = 1; i <= 3; i++)
            {
                var turns = part.Part("Turns", new(0, BoardRadius, 0), new(0, 0, side * i * apart));
                whiteArmy.AddPawn(turns.Part("Pawn", new(0, 1.1f - BoardRadius, -0.05f)), 0.68f, laughs);
            }
    }

    // The board with the army and the king lies on the head of the black knight.
    private void CarryTheArmy(SceneObject page)
    {
        // The board bends down over the head, along a circle with this radius.
        const float radius = 20;
        AddGround(page, paints.White);
        var carries = page.Part("Knight", new(0, Ground, 0)).Toggles(4, Steps(27, 28)).Part("Leans", default, new(0, 0, -2));
        knight.Add(carries.Part("Knight", new(-2.5f, 0, 0)), 1.02f, Flattened, Weary);
        var board = carries.Part("Board", new(0, 5.2f, -0.2f));
        Runner.Draw(board.Part("Bends", default, new(0, 0, 180)), 0, paints.Toy, 60, radius, 1.2f);
        whiteArmy.AddKing(board.Part("King", new(0, 0, 0.1f)), 0.5f);
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
                whiteArmy.AddPawn(board.Part("Turns", new(0, -radius, 0.1f), new(0, 0, -side * (10.5f + 9.6f * i))).Part("Pawn", new(0, radius, 0)), 0.72f);
    }

    // The black knight is alone. Far away in wide windows, the toy still rocks.
    private void StandAlone(SceneObject page)
    {
        AddGround(page, paints.Black);
        AddRockingHorse(page.Part("Toy", new(-12.2f, Ground + 0.2f, 0)).Sized(-0.8f), Steps(28, 30.5));
        knight.Add(page.Part("Knight", new(1.9f, Ground, 0)), -1.25f, Faded, Sad);
    }

    // The black knight weeps.
    private void Weep(SceneObject page)
    {
        knight.Add(page.Part("Knight", new(-5.6f, -2.6f, 0)), 1.95f, Hanging, Sad);
        page.Part("Tear", new(0.9f, 2.1f, -0.4f)).Steps(new(0, -1.2f, 0), Steps(30.75, 31.5)).Sized(0.9f)
            .Draw(0, paints.Toy, Blob(1, (0, 1.9f), (0.5f, 0.5f), (0.8f, -0.3f), (0, -1), (-0.8f, -0.3f), (-0.5f, 0.5f)));
    }

    // The path comes below the flat foot of the black knight.
    private void TouchTheFoot(SceneObject page)
    {
        var touches = course.Bar(31.875);
        AddGround(page, paints.Rose);
        var path = page.Part("Path", new(-2.2f, Ground, 0)).Steps(new(5.6f, 0, 0), touches);
        path.Draw(0, paints.PrintedPath, Box(-40, 0, 0, 1.5f));
        path.Draw(1, paints.PrintedLine, Box(-40, -0.4f, 0.4f, 1.1f));
        var rider = Front(page, -0.7f, Ground).Steps(new(0, 1.5f, 0), touches);
        knight.Act(rider, 1.05f, (0, Faded, Sad), (touches, Faded, Hopeful));
    }

    // The path bends below the black knight.
    private void BendThePath(SceneObject page)
    {
        double[] bends = [.. Blows(33), course.Song.End];
        var rider = page.Part("Rider", new(0, Ground + 0.4f, 0)).Toggles(10, Steps(34, 35));
        foreach (var (i, half) in new[] { 2, 14, 26, 38 }.Index()) AddRunner(rider.Part("Runner", default).Shown(bends[i], bends[i + 1]), half);
        knight.Add(Front(rider, -0.6f, 1), 1, Eager, Hopeful);
    }

    // The black knight rocks. The king and a pawn rock, too, in wide windows.
    private void Rock(SceneObject page)
    {
        double[] beats = [.. course.Beats(course.Bar(35), Rests, 1)];
        var rider = Front(page, 0, Ground + 0.5f).Toggles(36, beats).Part("Leans", default, new(0, 0, -18)).Sized(0.95f);
        AddRunner(rider, RunnerAngle);
        knight.Add(rider.Part("Knight", new(-0.5f, 1, -0.1f)), 1, Proud, Blissful);
        AddOtherRiders(page, -3, beats);
    }

    // Adds a runner that looks like the path with the line on it. The point on which it rocks is the origin. `half` is half the angle of its curve in degrees.
    private void AddRunner(SceneObject part, float half)
    {
        const float length = 4.9f, edge = 0.4f;
        var radius = length / (half * Maths.Radians);
        Runner.Draw(part, 0, paints.PrintedPath, half * (1 + edge / length), radius, 1.5f);
        Runner.Draw(part, 1, paints.PrintedLine, half, radius, 0.7f);
    }

    // The end of the line is the runner of the black knight. The king and a pawn rock, too, in wide windows.
    private void RockForever(SceneObject page)
    {
        var steps = Steps(36, 50);
        var rider = Front(page, -0.1f, -4).Toggles(-5, steps).Part("Leans", default, new(0, 0, 7)).Sized(0.95f);
        AddRunner(rider, RunnerAngle);
        knight.Add(rider.Part("Knight", new(-0.5f, 1, -0.1f)), 1.38f, Proud, Blissful);
        AddOtherRiders(page, -4, steps);
    }

    // Adds the king and a pawn, who rock at the sides of wide windows.
    private void AddOtherRiders(SceneObject page, float y, double[] steps)
    {
        foreach (var side in Pages.Sides)
        {
            var other = page.Part("Rider", new(12 * side, y, 0)).Toggles(14 * side, steps).Part("Leans", default, new(0, 0, -7 * side));
            AddRunner(other, RunnerAngle);
            var passenger = other.Part("Passenger", new(0, 1, -0.1f));
            if (side < 0) whiteArmy.AddKing(passenger, 1.1f);
            else whiteArmy.AddPawn(passenger, 1.9f);
        }
    }
}
