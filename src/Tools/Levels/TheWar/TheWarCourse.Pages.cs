using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the first four phrases.
internal sealed partial class TheWarCourse
{
    // Height of the ground on most pages. The visible path ends below it.
    private const float Ground = -1.1f;

    // Adds a part in front of the other figures of a page.
    private static SceneObject Front(SceneObject page, float x, float y) => page.Part("Front", new(x, y, -1.6f));

    // Fills the page below a height. The ground lies behind all figures.
    private static void AddGround(SceneObject page, Material paint, float height = Ground) =>
        page.Part("Ground", new(0, 0, 0.025f)).Draw(0, paint, Box(-36, 36, -26, height));

    // Adds black pieces on both sides of a page. Only wide windows show them.
    private void AddBlackArmy(SceneObject page, params (float X, PrintedPiece Piece)[] pieces)
    {
        foreach (var (x, piece) in pieces) piece.Print(page.Part("Black", new(x, Ground, 0)), 1.05f, paints.BlackPiece);
    }

    private void PrintWhite(SceneObject part, PrintedPiece piece, float size) => piece.Print(part, size, paints.WhitePiece);

    // The shadow of the black knight is a rocking horse. He tries to rock, too, and falls on his face. The shadow rocks on.
    private void ShowTheWish(SceneObject page)
    {
        AddGround(page, paints.Rose);
        var falls = course.Bar(2);
        var shadow = page.Part("Shadow", new(0.9f, Ground, 0)).Steps(new(0, 3.9f, 0), falls).Scales(new(0.66f, 0.66f, 1), falls);
        toys.AddRockingHorse(shadow.Sways(0, (float)course.Song.BarLength / 4, -1, new(0, 0, 8)).Sized(0.82f));
        var foot = Front(page, -1.5f, Ground).Steps(new(-1.5f, 1.1f, 0), falls).Tilts(-90, falls).Toggles(-12, Steps(1.25, 2));
        knight.Add(foot.Part("Knight", new(-1.8f, 0, 0)), 1, 26, -22, falls);
        // Wide windows show other pieces, whose shadows are toys, too.
        blueToys.AddDuck(page.Part("Shadow", new(-12.2f, Ground, 0)), 1.5f);
        PrintedPiece.Pawn.Print(Front(page, -15.4f, Ground), 1, paints.BlackPiece);
        blueToys.AddJester(page.Part("Shadow", new(12.8f, Ground, 0)), 0.95f);
        PrintedPiece.Rook.Print(Front(page, 9.4f, Ground), 1, paints.BlackPiece);
    }

    // The wheels of a duck roll below the black knight. The duck sits on the ground.
    private void TakeTheWheels(SceneObject page)
    {
        const float size = 1.25f, radius = 0.8f * size, height = 1.45f * radius;
        // The pink edges of the figures end above the white ground.
        const float floor = Ground + 0.15f;
        AddGround(page, paints.White);
        var takes = course.Bar(4);
        blueToys.AddBilledPawn(page.Part("Duck", new(-3.4f, floor + height, 0)).Steps(new(0, -height, 0), takes), size, Steps(3.5, 5));
        toys.AddWheels(page.Part("Wheels", new(-3.4f, floor, -0.8f)).Steps(new(6.1f, 0, 0), takes).Sized(size), 1.2f, 0.8f);
        knight.Add(Front(page, 2.7f, floor).Steps(new(0, height, 0), takes), -1.12f, 0, -24, takes);
        AddBlackArmy(page, (8.4f, PrintedPiece.Pawn), (12, PrintedPiece.Rook), (15.6f, PrintedPiece.King));
        foreach (var x in new[] { -9, -12.8f, -16.6f }) blueToys.AddDuck(page.Part("Duckling", new(x, floor, 0)), 0.8f);
    }

    // The black knight rolls down a slope.
    private void RollDown(SceneObject page)
    {
        const float angle = -20, size = 1.12f, radius = 0.95f * size;
        var slope = page.Part("Slope", new(0, 0.9f, 0), new(0, 0, angle));
        AddGround(slope, paints.Rose, 0);
        var cart = slope.Part("Cart", new(-1.9f, 0, 0)).Steps(new(0.6f, 0, 0), Steps(5.25, 6.5)).Toggles(8, Steps(5, 6.5));
        toys.AddWheels(cart.Part("Wheels", new(0, 0, -1.8f)).Sized(size), 1.5f, 0.95f);
        knight.Add(cart.Part("Knight", new(0, 1.4f * radius, -0.2f)), size, 24, -10, Steps(5, 6.5));
        // Only wide windows show the duck and the pawns that flee.
        blueToys.AddBilledPawn(slope.Part("Duck", new(-11.2f, 0, 0)), 1.05f, Steps(5, 6.5));
        foreach (var x in new[] { 9, 13, 17 })
            PrintedPiece.Pawn.Print(slope.Part("Pawn", new(x, 0, 0)).Toggles(-24, Steps(5, 6.5)), 1, paints.BlackPiece);
    }

    // The black knight rolls into the white army, which falls like dominoes.
    private void ToppleTheArmy(SceneObject page)
    {
        const float size = 1, radius = 0.95f * size;
        var cart = Front(page, -2.8f, Ground).Toggles(-6, Steps(6.5, 8));
        toys.AddWheels(cart.Part("Wheels", new(0, 0, -0.6f)).Sized(size), 1.3f, 0.95f);
        knight.Add(cart.Part("Knight", new(0, 1.4f * radius, 0.4f)), size, -26);
        blueToys.AddBilledPawn(page.Part("Duck", new(-12, Ground, 0)), 1.5f, Steps(6.5, 8));
        PrintedPiece[] army = [PrintedPiece.King, PrintedPiece.Bishop, PrintedPiece.Rook, PrintedPiece.King, PrintedPiece.Bishop];
        foreach (var (i, piece) in army.Index())
        {
            var foot = page.Part("Foot", new(i == 0 ? 1.9f : 4.8f + 4.6f * i, Ground, -0.2f * i)).Tilts(-36 + 3 * i, course.Bar(6.6 + 0.2 * i));
            PrintWhite(foot.Part("Piece", new(-1.8f, 0, 0)), piece, 1);
        }
    }

    // A jester springs out of a castle and lifts the black knight.
    private void ClimbTheCastle(SceneObject page)
    {
        const float deep = 9, wall = 0.3f, top = 3.9f;
        var rises = course.Bar(8.125);
        var sways = page.Toggles(5, Steps(8.75, 10.5));
        var toy = sways.Part("Toy", new(0, -deep, 0)).Steps(new(0, deep, 0), rises);
        toys.AddSpring(toy.Part("Spring", new(0, wall - 2, 0)), 4, 2.6f, 0.75f, 0.32f);
        toys.AddJester(toy.Part("Jester", new(0, 1.1f, -0.1f)).Sized(0.86f));
        knight.Add(sways.Part("Knight", new(0, Ground, -0.8f)).Steps(new(0, top - Ground, 0), rises), 0.84f, -24, 44, Steps(9.25, 10.5));
        var castle = page.Part("Castle", new(0, 0, -0.5f));
        castle.Draw(0, paints.Toy, Box(-60, 60, -30, wall - 1.4f));
        for (var x = -22; x <= 22; x += 4) castle.Draw(0, paints.Toy, Box(x - 1.1f, x + 1.1f, wall - 1.5f, wall));
        foreach (var side in Pages.Sides) PrintedPiece.Rook.Print(castle.Part("Tower", new(12 * side, wall - 3.1f, 0.12f)), 1.9f, paints.BlueToy);
    }

    // The black knight rocks on the spring of the jester.
    private void RideTheSpring(SceneObject page)
    {
        var spring = page.Part("Spring", new(0, Ground, 0)).Toggles(34, Steps(10.625, 11.5)).Part("Leans", default, new(0, 0, -17));
        toys.AddSpring(spring, 3, 4.8f, 1.36f, 0.46f);
        knight.Add(Front(spring, 0, 4.5f), 0.92f, 24, -40, Steps(10.625, 11.5));
        blueToys.AddDuck(page.Part("Duck", new(-12, Ground, 0)), 1.6f);
        blueToys.AddJester(page.Part("Jester", new(12, Ground, 0)), 0.92f);
    }

    // The black knight is the fool: he wears the cap of the jester. Jesters laugh at him in wide windows.
    private void WearTheCap(SceneObject page)
    {
        const float size = 2, foot = -4.5f, chin = foot + 1.7f * size;
        knight.AddFront(page.Part("Head", new(0, foot, 0)), size);
        // The neck hides the foot, and the cuts beside the jaw.
        page.Part("Neck", new(0, chin, -0.4f)).Draw(0, paints.Black, Ink.Shape(Twofold([new(0, -20, 0), new(8, -20, 0),
            .. Curve(new(7.6f, -12, 0), new(5.9f, -7, 0), new(4.3f, -3, 0), new(2.94f, 0, 0)), new(2.85f, 1.6f, 0),
            .. Curve(new(1.7f, 1.6f, 0), new(1.62f, 1.1f, 0), new(0.96f, 0.34f, 0), new(0.4f, 0.14f, 0), new(0, 0.12f, 0))])));
        toys.AddCap(Front(page, 0, 5.7f).Toggles(-10, Steps(11.5, 13)).Part("Cap", new(0, -2.6f, 0), new(0, 0, 5)).Sized(0.94f));
        foreach (var side in Pages.Sides) toys.AddJester(page.Part("Jester", new(13 * side, -4, 0)).Toggles(10 * side, Steps(11.5, 13)).Sized(1.2f));
    }

    // The black knight stands on a humming top, which turns him round.
    private void StandOnTheTop(SceneObject page)
    {
        const float size = 1.35f;
        var top = page.Part("Top", new(0, -11.6f, 0)).Toggles(10, Steps(13.25, 15)).Part("Leans", default, new(0, 0, -5));
        toys.AddTop(top.Sized(size), 8);
        knight.AddTurning(Front(top, 0, 8.7f * size), 1.35f, [course.Bar(13.5), course.Bar(14), course.Bar(14.5)]);
        // The wind of the top blows the white army away.
        foreach (var side in Pages.Sides)
            foreach (var (i, piece) in new[] { PrintedPiece.Pawn, PrintedPiece.King }.Index())
                PrintWhite(page.Part("Army", new((8.8f + 4.6f * i) * side, -8 + 5.5f * i, 0)).Tilts((-12 - 6 * i) * side, Steps(13.25, 14)), piece, 1.3f);
    }

    // The black knight is a humming top.
    private void SpinTheKnight(SceneObject page)
    {
        var top = page.Part("Top", new(0, Ground - 0.6f, 0)).Toggles(-24, Steps(15, 16)).Part("Leans", default, new(0, 0, 12));
        toys.AddTop(top.Part("Body", new(0, 0, -0.3f)).Sized(0.9f), 5, 5.9f, 7.6f);
        knight.AddHead(top.Part("Head", new(0, 3, 0)).Flips(Steps(15.25, 16)), 1.5f);
        // Only wide windows show the other tops.
        foreach (var side in Pages.Sides)
            toys.AddTop(page.Part("Other", new(11 * side, Ground - 0.6f, 0)).Toggles(22 * side, Steps(15, 16)).Part("Leans", default, new(0, 0, -11 * side)).Sized(0.7f),
                5, 5.9f, 7.6f);
    }

    // The black knight has spun so fast that his neck is a screw. White pieces look at him in wide windows.
    private void TwistTheKnight(SceneObject page)
    {
        AddGround(page.Part("Body", new(0, 0, -1.5f)), paints.Black);
        knight.AddTwisted(page.Part("Neck", new(0, Ground, 0)).Toggles(7, Steps(16, 18)).Part("Leans", default, new(0, 0, -3)), 1.3f, Blows(16));
        PrintWhite(page.Part("King", new(-11.5f, Ground, 0)), PrintedPiece.King, 1.3f);
        PrintWhite(page.Part("Bishop", new(11.5f, Ground, 0)), PrintedPiece.Bishop, 1.3f);
    }
}
