using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the first four phrases.
internal sealed partial class TheWarCourse
{
    // Adds a part in front of the toys of a page.
    private static SceneObject Front(SceneObject page, float x, float y) => page.Part("Front", new(x, y, -1.2f));

    private void PrintWhite(SceneObject part, PrintedPiece piece, float size, int layer = 0) => piece.Print(part, size, paints.White, paints.Paper, layer);

    // Adds a black knight with a line around it.
    private void PrintBlack(SceneObject part, float size)
    {
        PrintedPiece.Draw(part, size, 0, paints.Paper, PrintedPiece.Knight.Rim);
        PrintedPiece.Knight.Print(part, size, paints.Black, paints.Paper, 1);
    }

    // The black knight casts the shadow of a rocking horse. He turns round, and it rears. Pale pieces stand beside the upright window.
    private void ShowTheShadow(SceneObject page)
    {
        const float ground = -1.6f;
        var turns = course.Bar(2);
        page.Draw(0, paints.Red, Box(-60, 60, -30, ground));
        var all = page.Flips(turns);
        var rears = all.Part("Rears", new(-1.2f, ground, 0)).Steps(new(0.8f, 1.4f, 0), turns).Tilts(34, turns).Scales(new(0.8f, 0.8f, 1), turns);
        var shadow = rears.Part("Middle", new(1.2f, 7, 0))
            .Sways(0, (float)course.Song.BarLength / 4, 12, new(0, 0, 9)).Sized(0.9f, new(0, -7.2f, 0));
        redToys.AddRockingHorse(shadow);
        PrintBlack(Front(all, 3.4f, -9.3f).Steps(new(-0.8f, 0, 0), turns).Tilts(-10, turns), 0.92f);
        foreach (var (x, piece) in new[] { (9.4f, PrintedPiece.King), (-9.4f, PrintedPiece.Bishop), (15, PrintedPiece.Rook), (-15, PrintedPiece.King) })
            piece.Print(page.Part("Army", new(x, -12, -0.2f)), 2.4f, paints.Rose, paints.Paper);
    }

    // The shadow of a pawn is a duck. It grows until it is larger than the upright window, and the blows bend it down to the pawns.
    private void FaceThePawn(SceneObject page)
    {
        double[] hits = Blows(5), steps = Steps(3.5, 4.4);
        const float grows = 1.25f;
        var duck = page.Part("Shadow", new(-4.4f, -9.6f, 0)).Tilts(-2.5f, hits[..3]).Scales(new(grows, grows, 1), steps);
        blackToys.AddDuck(duck.Sized(1.5f / MathF.Pow(grows, steps.Length)), [.. steps, .. hits]);
        for (var i = 0; i < 5; i++) PrintWhite(Front(page, 3.7f + 3.3f * i, -9.2f).Tilts(-3, [.. steps, .. hits[..3]]), PrintedPiece.Pawn, 0.8f);
    }

    // The pawn is a duck on wheels.
    private void RollThePawn(SceneObject page) =>
        whitePieces.AddDuck(page.Part("Pawn", new(-1.5f, -9, 0)).Toggles(9, Steps(5.5, 6.5)).Part("Leans", default, new(0, 0, -4)), 2.6f, Steps(5.5, 6.5));

    // The duck holds the black knight by his ear.
    private void BiteTheKnight(SceneObject page)
    {
        const float size = 1.2f;
        var duck = page.Part("Duck", new(-3.6f, -12.4f, -0.6f)).Toggles(3, Steps(7, 8));
        whitePieces.AddDuck(duck, 3.4f);
        // The bill covers the tip of the ear.
        PrintBlack(duck.Part("Ear", new(6.9f, 16.3f, 0.5f)).Toggles(26, Steps(6.5, 8)).Part("Hangs", new(-0.9f * size, -5.6f * size, 0)), size);
    }

    // The black knight stands on the rook. The shadow of a jester rises behind him.
    private void ClimbTheRook(SceneObject page)
    {
        double[] hits = Blows(10);
        const float top = 0.6f;
        var jester = page.Part("Jester", new(1.5f, top - 1.9f, 0)).Steps(new(0, 0.9f, 0), [course.Bar(9), course.Bar(9.5), .. hits[..3]])
            .Sways(course.Bar(8), (float)course.Song.BarLength / 2, 6, new(0, 0, 5)).Sized(1.35f);
        redToys.AddJester(jester);
        AddCastle(page, 3.3f, top, top - 6);
        PrintBlack(Front(page, -2.9f, top).Nods(8, Steps(8, 10.5)), 0.85f);
    }

    // Adds a castle with a rook in its middle. Its walls have the height `wall`. Only wide windows show the other towers.
    private void AddCastle(SceneObject page, float size, float top, float wall)
    {
        PrintWhite(Front(page, 0, top - 5.6f * size), PrintedPiece.Rook, size);
        page.Draw(30, paints.White, Box(-40, 40, -20, wall));
        foreach (var side in Pages.Sides)
        {
            page.Draw(30, paints.White, Box(6.4f * side - 1.2f, 6.4f * side + 1.2f, wall, wall + 2));
            PrintWhite(page.Part("Tower", new(13 * side, wall - 5.5f, -1)), PrintedPiece.Rook, 2);
        }
    }

    // The head of the jester springs out of the rook and throws the black knight away. The path is the lower part of the spring.
    private void OpenTheRook(SceneObject page)
    {
        AddCastle(page, 2.6f, -6.2f, -8.8f);
        var spring = page.Part("Spring", new(-0.9f, -4, 0)).Toggles(9, Steps(10.5, 11.5)).Part("Leans", default, new(0, 0, -4));
        var jester = spring.Part("Jester", new(0, 6.4f, 0)).Sized(1.3f);
        blackToys.AddSpring(jester, 4);
        whiteToys.AddJester(jester);
        PrintBlack(Front(page, 3.6f, 3.4f).Steps(new(0, -2.4f, 0), Steps(10.75, 11.5)).Tilts(60, Steps(10.5, 11.5)).Part("Middle", new(0, -2, 0)), 0.65f);
    }

    // The black knight wears the cap of the jester.
    private void WearTheCap(SceneObject page)
    {
        const float size = 2.1f;
        var knight = page.Part("Knight", new(-0.6f, -5.4f, 0)).Toggles(6, Steps(11.5, 13));
        PrintBlack(knight, size);
        whiteToys.AddCap(Front(knight, 0.5f * size, 5.1f * size).Toggles(-14, Steps(11.5, 13)).Part("Cap", new(0, -2.9f, 0), new(0, 0, 14)));
    }

    // The shadows of the white pieces lie on the floor. They turn into toys, and the path runs through one of them. Upright windows only show the bishop.
    private void CastTheToys(SceneObject page)
    {
        const float horizon = 0.6f, size = 1.14f;
        var (turns, steps) = (course.Bar(13.5), Steps(13.5, 15));
        var (shades, shadePieces) = (new ChessToys(paints.Black, paints.Red), new ToyPieces(paints.Black, trim: paints.Black, light: paints.Red));
        page.Draw(0, paints.Red, Box(-60, 60, -30, horizon));
        foreach (var (x, piece, addToy) in new (float, PrintedPiece, Action<SceneObject>)[]
        {
            (0, PrintedPiece.Bishop, part => shadePieces.AddTop(part, 0.74f)), (-9, PrintedPiece.Pawn, part => shades.AddDuck(part.Sized(0.52f))),
            (9.3f, PrintedPiece.Knight, part => shades.AddRockingHorse(part.Sized(0.5f))), (-14.6f, PrintedPiece.Rook, shadePieces.AddJester),
            (15, PrintedPiece.King, part => shadePieces.AddJack(part, 0.55f, steps)),
        })
        {
            var shadow = page.Part("Shadow", new(x, horizon, -0.1f), new(0, 0, 180)).Sized(-1);
            PrintedPiece.Draw(shadow.Shown(0, turns), size, 0, paints.Black, piece.Outline);
            addToy(shadow.Shown(turns).Toggles(6, steps));
            PrintWhite(Front(page, x, horizon).Toggles(8, steps), piece, size);
        }
    }

    // The bishop spins and bores himself into the board.
    private void SpinTheBishop(SceneObject page)
    {
        const float floor = -6.4f;
        whitePieces.AddTop(page.Part("Bishop", new(-0.4f, floor, 0)).Steps(new(0, -1.2f, 0), Blows(15)).Toggles(22, Blows(15))
            .Part("Leans", default, new(0, 0, -11)), 1.1f);
        page.Draw(30, paints.Red, Box(-60, 60, -30, floor));
    }

    // The black knight spins on his head and scratches rings into the board.
    private void StandOnTheHead(SceneObject page)
    {
        const float floor = -0.6f;
        for (var i = 1; i < 7; i++)
        {
            page.Draw(2 * (7 - i), paints.Rose, Oval(0, floor, 6.2f * i + 0.3f, 2.2f * i + 0.3f));
            page.Draw(2 * (7 - i) + 1, paints.Red, Oval(0, floor, 6.2f * i, 2.2f * i));
        }

        var knight = Front(page, 0, floor).Flips(Steps(16, 18)).Toggles(-16, Steps(16, 18)).Part("Leans", default, new(0, 0, 8));
        PrintBlack(knight.Part("Turned", new(0.7f, 8.7f, 0), new(0, 0, 185)), 1.45f);
    }
}
