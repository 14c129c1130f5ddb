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

    private void PrintWhite(SceneObject part, PrintedPiece piece, float size) => piece.Print(part, size, paints.WhiteWood);

    private void PrintBlack(SceneObject part, float size) => PrintedPiece.Knight.Print(part, size, paints.BlackWood);

    // Adds the shadow of the black knight, which is a rocking horse. Only wide windows show it.
    private void CastTheWish(SceneObject page, float side) => shades.AddRockingHorse(page.Part("Shadow", new(13.2f * side, -8.6f, 0))
        .Sways(0, (float)course.Song.BarLength / 4, -1, new(0, 0, 7)).Sized(1.05f * side));

    // The shadow of the black knight is a rocking horse. He tries to rock, too, and falls onto his back.
    private void ShowTheWish(SceneObject page)
    {
        const float ground = -1.6f;
        var falls = course.Bar(2);
        page.Draw(0, paints.Red, Box(-60, 60, -30, ground));
        page.Shown(0, falls).Draw(1, paints.FloorShade, new(5.6f, -7.3f), new(2, -7.3f), new(-5.2f, ground), new(4.8f, ground));
        var rears = page.Flips(falls).Part("Rears", new(-1.2f, ground, 0)).Steps(new(0.8f, 1.4f, 0), falls).Tilts(34, falls).Scales(new(0.8f, 0.8f, 1), falls);
        var shadow = rears.Part("Middle", new(1.2f, 7, 0))
            .Sways(0, (float)course.Song.BarLength / 4, 12, new(0, 0, 9)).Sized(0.9f, new(0, -7.2f, 0));
        redToys.AddRockingHorse(shadow);
        PrintBlack(Front(page, 3.8f, -7.4f).Shown(0, falls).Toggles(9, Steps(1.25, 2)).Part("Leans", default, new(0, 0, -13)), -1);
        PrintBlack(Front(page, 0, -7.7f).Shown(falls).Toggles(6, Steps(2.25, 3)).Part("Lies", default, new(0, 0, 90)), 0.85f);
        foreach (var (x, piece) in new[] { (9.4f, PrintedPiece.King), (-9.4f, PrintedPiece.Bishop), (15, PrintedPiece.Rook), (-15, PrintedPiece.King) })
            piece.Print(page.Part("Army", new(x, -12, -0.2f)), 2.4f, paints.RoseWood);
    }

    // A pawn is a duck on wheels. The black knight looks at the wheels, and takes them.
    private void MeetTheDuck(SceneObject page)
    {
        const float size = 2.2f, x = -0.7f, ground = -4.7f, axle = 1.05f * size;
        var takes = course.Bar(5);
        var duck = page.Part("Duck", new(x, ground + axle, 0)).Steps(new(0, -axle, 0), takes).Toggles(6, Steps(3.5, 5.5)).Part("Leans", default, new(0, 0, -3));
        whitePieces.AddBilledPawn(duck, size, Steps(3.5, 5.5));
        var wheels = page.Part("Wheels", new(x, ground, -0.6f)).Steps(new(4.3f, -4.8f, 0), takes).Scales(new(0.6f, 0.6f, 1), takes);
        trims.AddWheels(wheels.Sized(size), 1.2f, 0.75f);
        knight.Add(Front(page, 3.8f, -9.4f).Steps(new(0, 1.3f, 0), takes).Nods(10, Steps(3.5, 5.5)), -0.85f);
        CastTheWish(page, 1);
    }

    // The black knight rolls on the wheels of the duck.
    private void RollTheKnight(SceneObject page) =>
        knight.AddOnWheels(page.Part("Knight", new(-1.6f, -4.2f, 0)).Toggles(-12, Steps(5.5, 6.5)).Part("Leans", default, new(0, 0, 14)), 1.7f);

    // The duck holds the black knight by his ear.
    private void BiteTheKnight(SceneObject page)
    {
        const float size = 1.2f;
        var duck = page.Part("Duck", new(-3.6f, -12.4f, -0.6f)).Toggles(3, Steps(7, 8));
        whitePieces.AddDuck(duck, 3.4f);
        // The bill covers the tip of the ear.
        knight.Add(duck.Part("Ear", new(6.9f, 16.3f, 0.5f)).Toggles(26, Steps(6.5, 8)).Part("Hangs", new(-0.9f * size, -5.6f * size, 0)), size);
    }

    // The black knight stands on a rook. A jester rises out of it and lifts him.
    private void ClimbTheRook(SceneObject page)
    {
        const float top = -1.4f, size = 1.15f, deep = 12;
        var rises = course.Bar(8.75);
        var jester = page.Part("Jester", new(0, top - deep, 0)).Steps(new(0, deep, 0), rises).Nods(6, Steps(9, 10.5));
        whiteToys.AddJester(jester.Sized(size));
        knight.Add(Front(page, -0.1f, top).Steps(new(0, 3.2f * size, 0), rises).Nods(6, Steps(9, 10.5)), 0.95f);
        AddCastle(page, 3.3f, top, top - 6);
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

    // The spring below the jester throws the black knight into the air. The path is the lower part of the spring.
    private void ThrowTheKnight(SceneObject page)
    {
        AddCastle(page, 2.6f, -6.2f, -8.8f);
        var spring = page.Part("Spring", new(-0.9f, -4, 0)).Toggles(9, Steps(10.5, 11.5)).Part("Leans", default, new(0, 0, -4));
        var jester = spring.Part("Jester", new(0.2f, 2.2f, 0)).Sized(1);
        blackToys.AddSpring(jester, 4);
        whiteToys.AddJester(jester);
        knight.Add(Front(page, 1.2f, 6.4f).Tilts(24, Steps(10.5, 11.5)).Part("Middle", new(0, -2.8f, 0)), 0.95f);
    }

    // The black knight wears the cap of the jester.
    private void WearTheCap(SceneObject page)
    {
        const float size = 2.1f;
        var wearer = page.Part("Knight", new(-0.6f, -5.4f, 0)).Toggles(6, Steps(11.5, 13));
        knight.Add(wearer, size);
        whiteToys.AddCap(Front(wearer, 0.5f * size, 5.1f * size).Toggles(-14, Steps(11.5, 13)).Part("Cap", new(0, -2.9f, 0), new(0, 0, 14)));
    }

    // A bishop is a humming top, which spins on the head of the black knight.
    private void SpinTheBishop(SceneObject page)
    {
        var bearer = page.Part("Knight", new(3.7f, -9.2f, 0)).Toggles(4, Steps(13, 15));
        PrintBlack(bearer, -1);
        whitePieces.AddTop(Front(bearer, -0.88f, 5.9f).Toggles(12, Steps(13, 15)).Part("Leans", default, new(0, 0, 9)), 0.94f);
        CastTheWish(page, -1);
    }

    // The black knight spins on the body of the top.
    private void SpinTheKnight(SceneObject page) =>
        knight.AddTop(page.Part("Knight", new(-0.2f, -4.6f, 0)).Toggles(-16, Steps(15, 16)).Part("Leans", default, new(0, 0, 12)), 1.05f, Steps(15.25, 16));

    // The black knight has spun so fast that his neck becomes a screw.
    private void TwistTheKnight(SceneObject page) =>
        knight.AddTwisted(page.Part("Knight", new(-0.3f, -5, 0)).Toggles(7, Steps(16, 18)).Part("Leans", default, new(0, 0, -3)), 1.58f,
            [.. course.Beats(course.Bar(16), course.Bar(16.6), 0.75)]);
}
