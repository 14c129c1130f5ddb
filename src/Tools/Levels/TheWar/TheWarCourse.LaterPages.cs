using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the last four phrases.
internal sealed partial class TheWarCourse
{
    // The black knight rides on a merry-go-round. It turns so fast that all riders fly around their poles.
    private void RideTheCarousel(SceneObject page)
    {
        const float roof = 7.4f, stripe = 3.6f;
        var flies = course.Bar(19);
        var beats = Steps(18.25, 20.5);
        var awning = page.Part("Awning", new(-0.5f * stripe, 0, -2.4f)).Steps(new(stripe, 0, 0), beats);
        for (var i = -16; i < 8; i++)
        {
            var paint = i % 2 == 0 ? paints.Toy : paints.Rose;
            awning.Draw(0, paint, Box(stripe * i, stripe * (i + 1), roof, 14));
            awning.Draw(0, paint, Oval(stripe * (i + 0.5f), roof, stripe, 2.4f));
        }

        AddGround(page, paints.Toy);
        PrintedPiece?[] riders = [PrintedPiece.Rook, PrintedPiece.Bishop, null, PrintedPiece.Pawn, PrintedPiece.King];
        foreach (var (i, piece) in riders.Index())
        {
            var x = 8.6f * (i - 2) - 1.7f;
            page.Part("Pole", new(x, 0, -0.2f)).Draw(0, paints.Toy, Box(-0.28f, 0.28f, Ground - 1, 14));
            var rider = Front(page, x, 3.6f).Tilts(78, flies).Toggles(6, beats).Part("Hangs", new(0, -3.8f, 0));
            if (piece is null) knight.Add(rider, 1.1f, 0, 24, flies);
            else piece.Print(rider, 0.95f, paints.BlackPiece);
        }
    }

    // The white king rides on the head of the black knight, which sits on a stick. Other riders follow him in wide windows.
    private void RideTheHead(SceneObject page)
    {
        AddRider(page.Part("King", new(-0.3f, 1.6f, 0)), PrintedPiece.King, knight);
        var others = new ToyKnight(paints.BlueToy, toys);
        AddRider(page.Part("Rook", new(-11.3f, 1.6f, 0)), PrintedPiece.Rook, others);
        AddRider(page.Part("Bishop", new(11.1f, 1.6f, 0)), PrintedPiece.Bishop, others);
    }

    // Adds a white piece that rides on a stick with the head of a horse.
    private void AddRider(SceneObject part, PrintedPiece piece, ToyKnight horse)
    {
        double[] steps = Steps(20.75, 22);
        var ride = part.Toggles(12, steps).Part("Leans", default, new(0, 0, -6)).Sized(0.92f);
        horse.AddOnStick(ride.Part("Horse", new(0, 0, -0.9f)));
        toys.AddLeg(ride.Part("Leg", new(-1, 0.9f, -1.4f)).Sized(0.85f), 1, new(80, -70), new(60, -30), steps);
        toys.AddLeg(ride.Part("Leg", new(-1.2f, 0.9f, 0)).Sized(0.85f), 1, new(-10, -50), new(-30, -20), steps);
        PrintWhite(ride.Part("Body", new(-1.7f, 0.3f, -0.5f), new(0, 0, 5)), piece, 1);
    }

    // The black knight rides on the white king, who crawls.
    private void RideTheKing(SceneObject page)
    {
        AddGround(page, paints.White);
        double[] steps = Steps(22, 23);
        var king = page.Part("King", new(-4.2f, 2.8f, 0)).Toggles(4, steps);
        ChessToys.Bend[] poses = [new(20, -30), new(-20, -10)];
        foreach (var (i, x) in new[] { 0.4f, 2, 4.7f, 6.3f }.Index())
            toys.AddLeg(king.Part("Leg", new(x, -0.2f, 0.5f * (i % 2) - 1)).Sized(0.7f), 1, poses[i % 2], poses[1 - i % 2], steps);
        PrintWhite(king.Part("Body", new(0, 0, -1.2f), new(0, 0, -90)), PrintedPiece.King, 1.1f);
        knight.Add(Front(king, 3.2f, 0.7f).Toggles(-10, steps), 0.86f, 18);
        AddBlackArmy(page, (-15.4f, PrintedPiece.King), (-11.8f, PrintedPiece.Rook), (-8.2f, PrintedPiece.Pawn), (8.6f, PrintedPiece.Pawn), (12.2f, PrintedPiece.Bishop),
            (15.8f, PrintedPiece.Rook));
    }

    // The black knight has the limbs of a jumping jack. Toys dance with him in wide windows.
    private void DanceWithTheToys(SceneObject page)
    {
        double[] steps = Steps(23.25, 25.5);
        knight.AddJack(page.Part("Knight", new(0, -3.4f, 0)).Toggles(10, steps).Part("Leans", default, new(0, 0, -5)), 1.14f, steps);
        foreach (var side in Pages.Sides)
            blueToys.AddJack(page.Part("Toy", new(11.8f * side, -3.4f, 0)).Toggles(-10 * side, steps), side < 0 ? PrintedPiece.King : PrintedPiece.Bishop,
                side < 0 ? 4.1f : 3.4f, 1, steps);
    }

    // The legs run up a hill with the black knight, and then without him.
    private void RunAway(SceneObject page)
    {
        var hill = page.Part("Hill", new(0, -0.2f, 0), new(0, 0, 9));
        AddGround(hill, paints.Black);
        var leaves = course.Bar(27);
        double[] steps = Steps(25.75, 28);
        var legs = hill.Part("Legs", new(-1, 2.7f, 0)).Steps(new(4, -0.3f, 0), leaves).Scales(new(0.72f, 0.72f, 1), leaves).Sized(1.2f);
        toys.AddLeg(legs.Part("Leg", default), 1, new(64, -30), new(-38, -30), steps);
        toys.AddLeg(legs.Part("Leg", new(0, 0, -0.5f)), 1, new(-38, -30), new(64, -30), steps);
        legs.Draw(20, paints.Toy, Oval(0, 0.1f, 2, 1.8f));
        knight.Add(Front(hill, -1, 2.8f).Steps(new(-2, -2.7f + Ground, 0), leaves).Part("Leans", default, new(0, 0, -8)), 1, 16, -34, leaves);
        // Only wide windows show the pawns over which he runs.
        foreach (var x in new[] { -14.6f, -8.6f, 8.4f, 12.2f, 16 })
            PrintWhite(hill.Part("Pawn", new(x, Ground, 0)).Tilts(x < 0 ? 101 : -20, course.Bar(26)).Part("Piece", new(x < 0 ? 1.8f : 0, 0, 0)), PrintedPiece.Pawn, 1);
    }

    // The black knight wears all things of the toys at once. Each blow takes one of them.
    private void WearEverything(SceneObject page)
    {
        var hits = Blows(30);
        var all = page.Part("All", new(0, Ground, 0)).Toggles(10, Steps(28.25, 30)).Part("Leans", default, new(0, 0, -5)).Sized(1.02f);
        toys.AddWheels(all.Part("Wheels", new(0, 0, -1)).Leaves(hits[2], new(14, -4, 0), 0.3f).Sized(1.2f), 1.6f, 0.8f);
        toys.AddSpring(all.Part("Spring", new(0, 1.7f, 0)).Leaves(hits[1], new(-14, 0, 0), 0.3f), 2, 3, 0.95f, 0.4f);
        var rider = all.Part("Knight", new(0, 4.2f, -0.6f)).Steps(new(0, -2.6f, 0), hits[1]).Steps(new(0, -1.5f, 0), hits[2]);
        toys.AddLeg(rider.Part("Leg", new(1.2f, 0.4f, 0)).Leaves(hits[1], new(12, 4, 0), 0.3f).Sized(0.7f), 1, new(70, -60), new(30, -10), Steps(28.25, 30));
        knight.Add(rider.Part("Body", new(0, 0, -0.6f)), 0.75f);
        toys.AddCap(Front(rider, 0.35f, 3.7f).Leaves(hits[0], new(-9, 9, 0), 0.3f).Part("Cap", new(0, -1.8f, 0), new(0, 0, 10)).Sized(0.7f));
        // Only wide windows show the toys that want their things back.
        blueToys.AddBilledPawn(page.Part("Duck", new(-14, -8, 0)).Nods(-8, Steps(28.25, 30)), 2.5f, Steps(28.25, 30));
        var rook = page.Part("Rook", new(11.5f, -8, 0)).Nods(8, Steps(28.25, 30));
        PrintedPiece.Rook.Print(rook, 1.9f, paints.BlueToy);
        toys.AddFace(rook.Part("Jester", new(0, 10.8f, -0.3f)).Sized(1.2f));
    }

    // The black knight weeps a sea of blue tears.
    private void HangTheHead(SceneObject page)
    {
        AddGround(page.Part("Sea", new(0, 0, -0.5f)), paints.Toy);
        knight.Add(page.Part("Knight", new(-7.3f, -1.4f, 0), new(0, 0, -36)).Tilts(-3, Steps(30.75, 31.5)), 2.6f);
        // Only wide windows show the duck, which swims.
        blueToys.AddBilledPawn(page.Part("Duck", new(11.6f, Ground - 2.4f, 0)).Toggles(12, Steps(30.75, 31.5)), 1.8f);
        page.Part("Tear", new(3, 1.2f, -0.4f)).Steps(new(0, -0.8f, 0), Steps(30.75, 31.5))
            .Draw(0, paints.Toy, Blob(1, (0, 1.9f), (0.5f, 0.5f), (0.8f, -0.3f), (0, -1), (-0.8f, -0.3f), (-0.5f, 0.5f)));
    }

    // The black knight is locked up in the box with the other pieces. He has drawn his wish on the wall.
    private void WaitInTheBox(SceneObject page)
    {
        const float apart = 3.9f, floor = -1, roof = 9.3f;
        AddGround(page, paints.Black, floor);
        page.Draw(0, paints.Black, Box(-36, 36, roof, 14));
        toys.AddRockingHorse(page.Part("Wish", new(0.1f, 5.7f, 0)).Sized(0.26f));
        knight.AddFront(page.Part("Knight", new(0, floor + 0.3f, 0)), 0.95f);
        PrintedPiece[] others = [PrintedPiece.Bishop, PrintedPiece.Rook, PrintedPiece.Pawn, PrintedPiece.King];
        foreach (var side in Pages.Sides)
            foreach (var (i, piece) in others.Index())
            {
                var wall = apart * (i + 0.5f) * side;
                page.Draw(0, paints.Black, Box(wall - 0.15f, wall + 0.15f, floor, roof));
                piece.Print(page.Part("Piece", new(apart * (i + 1) * side, floor + 0.3f, 0)), 0.84f, paints.BlackPiece);
            }
    }

    // The path bends below the black knight.
    private void BendThePath(SceneObject page)
    {
        double[] bends = [.. Blows(33), course.Song.End];
        var rider = page.Part("Rider", new(0, Ground + 0.4f, 0)).Toggles(10, Steps(34, 35));
        foreach (var (i, half) in new[] { 2, 14, 26, 38 }.Index()) AddRunner(rider.Part("Runner", default).Shown(bends[i], bends[i + 1]), half);
        knight.Add(Front(rider, 0, 1), 1.2f, -32, 32, course.Bar(34));
        // Only wide windows show the toys, which have come to watch.
        blueToys.AddDuck(page.Part("Duck", new(-11, Ground, 0)), 1.3f);
        blueToys.AddJester(page.Part("Jester", new(11, Ground, 0)), 0.85f);
    }

    // The black knight rocks on the sea of his tears. Ducks swim beside him in wide windows.
    private void RockOnTheSea(SceneObject page)
    {
        AddGround(page.Part("Sea", new(0, 0, -0.5f)), paints.Toy);
        double[] beats = [.. course.Beats(course.Bar(35), course.Song.End, 1)];
        var rider = Front(page, 0, Ground + 0.5f).Toggles(46, beats).Part("Leans", default, new(0, 0, -23)).Sized(0.95f);
        AddRunner(rider, 42);
        knight.Add(rider.Part("Knight", new(0, 1, -0.1f)), 1.25f, 24, -12, beats);
        foreach (var side in Pages.Sides)
            blueToys.AddBilledPawn(page.Part("Duck", new(13 * side, Ground - 2.4f, 0)).Toggles(12 * side, beats), -1.8f * side);
    }

    // Adds a runner that looks like the path with the line on it. The point on which it rocks is the origin.
    private void AddRunner(SceneObject part, float half)
    {
        const float length = 4.9f, edge = 0.4f;
        var radius = length / (half * Maths.Radians);
        ChessToys.AddRunner(part, 0, paints.PrintedPath, half * (1 + edge / length), radius, 1.5f);
        ChessToys.AddRunner(part, 1, paints.PrintedLine, half, radius, 0.7f);
    }

    // A white pawn rides on the rocking horse. The others wait in wide windows.
    private void GiveRides(SceneObject page)
    {
        var steps = Steps(36, 50);
        var rider = Front(page, 0.2f, -2).Toggles(-18, steps).Part("Leans", default, new(0, 0, 12)).Sized(0.95f);
        AddRunner(rider, 42);
        knight.Add(Front(rider, 0.4f, 1), 1.4f, 14, -20, steps);
        PrintWhite(rider.Part("Pawn", new(-1.1f, 4.9f, -2.6f), new(0, 0, 16)), PrintedPiece.Pawn, 0.8f);
        foreach (var (i, x) in new[] { -16.4f, -13.2f, -10, 10, 13.2f, 16.4f }.Index())
            PrintWhite(page.Part("Waits", new(x, Ground, 0)).Toggles(i % 2 == 0 ? 8 : -8, steps), i == 5 ? PrintedPiece.King : PrintedPiece.Pawn, 0.95f);
    }
}
