using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the last four phrases.
internal sealed partial class TheWarCourse
{
    // The radius of the merry-go-round, and the angle between two toys on it.
    private const float WheelRadius = 20, WheelStep = 24;

    // Two knights charge at each other. At each blow, wool sticks to the black one.
    private void ChargeTheKnight(SceneObject page)
    {
        const float size = 2.5f, apart = 2.4f, floor = -6.6f;
        page.Draw(0, paints.Red, Box(-60, 60, -30, floor));
        double[] hits = [course.Bar(19), .. Blows(20)[..3]];
        foreach (var side in Pages.Sides)
        {
            var knight = Front(page, (5.9f + apart) * side, floor).Steps(new(-apart * side, 0, 0), course.Bar(19)).Nods(6 * side, hits);
            if (side < 0) PrintBlack(knight, size);
            else PrintWhite(knight, PrintedPiece.Knight, -size);
        }

        foreach (var (i, (x, y)) in new[] { (-4.6f, 6.4f), (-5.2f, 2), (-4.4f, -2.6f) }.Index())
            whiteToys.AddTuft(page.Part("Wool", new(x, y, -1.6f)).Lands(hits[i + 1], 16, 0.2f), 2.4f);
    }

    // Adds the black knight in a white fleece. The middle of the fleece is the origin.
    private void AddSheep(SceneObject part)
    {
        whiteToys.AddFleece(part, paints.Black);
        PrintedPiece.PrintHead(part.Part("Head", new(1.7f, -2.2f, -0.3f), new(0, 0, -10)), 1.6f, paints.Black, paints.Paper);
        var wool = part.Part("Wool", new(0, 0, -0.5f));
        foreach (var (x, y, radius) in new[] { (1.5f, 0.8f, 2.9f), (0.6f, 3.4f, 2.1f), (2.3f, 5.2f, 1.7f) })
            whiteToys.AddTuft(wool.Part("Tuft", new(x, y, 0)), radius);
        // The ear hangs down.
        wool.Draw(1, paints.Black, Blob(1, (2.7f, 5), (1.9f, 5.1f), (0.7f, 4.1f), (0.5f, 3.1f), (1.3f, 3.2f), (2.4f, 4)));
    }

    // The black knight is a sheep. Black lambs follow him in wide windows.
    private void WearTheFleece(SceneObject page)
    {
        AddSheep(page.Part("Sheep", new(-1, 1.2f, 0)).Toggles(6, Steps(20.5, 22)));
        for (var i = 0; i < 3; i++)
        {
            var lamb = page.Part("Lamb", new(-8.6f - 4.2f * i, -2.9f, 0)).Toggles(-8, Steps(20.5, 22)).Sized(0.36f);
            lamb.Draw(0, paints.Black, Oval(4.4f, 3.4f, 4.4f, 4));
            whiteToys.AddFleece(lamb.Part("Fleece", new(0, 0, -0.3f)), paints.Black);
        }
    }

    // The sheep lies on his back.
    private void RollTheSheep(SceneObject page) =>
        AddSheep(page.Part("Sheep", new(0.6f, 3.4f, 0)).Toggles(24, Steps(22, 23)).Part("Turned", default, new(0, 0, 168)).Sized(0.85f));

    // The shadows of the white pieces are the limbs of jumping jacks. Only wide windows show the bishop and the rook.
    private void FaceTheKing(SceneObject page)
    {
        foreach (var (x, piece, shoulders) in new[] { (0, PrintedPiece.King, 4.1f), (-11, PrintedPiece.Bishop, 3.4f), (11, PrintedPiece.Rook, 3.4f) })
        {
            var body = page.Sized(1.1f, new(x, 0.3f, 0));
            var limbs = body.Part("Limbs", new(0, 2, 0)).Grows(course.Bar(23.25), 0.25f).Part("Hips", new(0, -2, 0));
            redToys.AddLimbs(limbs, shoulders, isStretched: false, Steps(24, 25.5));
            PrintWhite(body.Part("Body", new(0, 0, -1)), piece, 1);
        }

        PrintBlack(Front(page, 3.9f, -9.2f).Nods(-12, Steps(23.25, 25.5)), -0.75f);
    }

    // The king is a jumping jack.
    private void PullTheKing(SceneObject page) =>
        whitePieces.AddJack(page.Part("King", new(0, -3.4f, 0)).Toggles(8, Steps(25.5, 26.5)), 1.1f, Steps(25.5, 26.5));

    // The king kicks the black knight away. Only wide windows show more of him than his leg.
    private void KickTheKnight(SceneObject page)
    {
        const float size = 2.3f;
        var kick = page.Part("Kick", new(-10, -1, 0)).Nods(14, Steps(26.5, 28));
        whiteToys.AddLeg(kick.Sized(size), 1, (104, -4));
        PrintWhite(page.Part("King", new(-11.5f, -5, -0.5f), new(0, 0, 14)), PrintedPiece.King, 1.8f);
        PrintBlack(Front(page, 2.7f, 6.4f).Tilts(50, Steps(26.5, 28)).Part("Middle", new(0, -2, 0)), 0.7f);
    }

    // The toys ride on a merry-go-round. The black knight stands before it and looks at them.
    private void RideTheToys(SceneObject page)
    {
        var steps = Steps(28, 31);
        var wheel = page.Part("Wheel", new(0, -1.2f - WheelRadius, 0), new(0, 0, WheelStep / 3)).Tilts(-WheelStep / 3, steps);
        AddWheel(wheel, paints.White, whitePieces, steps, -2, -1, 0, 1, 2, 3, 4, 5);
        PrintBlack(Front(page, -3.8f, -9.2f).Nods(8, steps), 0.75f);
    }

    // Adds a wheel with toys on its edge. Its middle is the origin, and the place with the number 0 is at the top.
    private static void AddWheel(SceneObject wheel, Material paint, ToyPieces pieces, double[] steps, params ReadOnlySpan<int> places)
    {
        wheel.Draw(0, paint, Oval(0, 0, 2 * WheelRadius, 2 * WheelRadius));
        Action<SceneObject>[] toys =
            [part => pieces.AddDuck(part, 1.25f, steps), pieces.AddJester, part => pieces.AddTop(part, 0.62f), part => pieces.AddJack(part, 0.75f, steps)];
        foreach (var place in places) toys[(place + 4) % 4](wheel.Part("Turned", default, new(0, 0, WheelStep * place)).Part("Toy", new(0, WheelRadius, 0)));
    }

    // The black knight hangs his head and weeps.
    private void HangTheHead(SceneObject page)
    {
        PrintBlack(page.Part("Knight", new(-7.3f, -1.4f, 0), new(0, 0, -36)).Tilts(-3, Steps(30.75, 31.5)), 2.6f);
        page.Part("Tear", new(3, 0.4f, -0.6f)).Steps(new(0, -2.4f, 0), Steps(30.75, 31.5))
            .Draw(0, paints.White, Blob(1, (0, 1.9f), (0.5f, 0.5f), (0.8f, -0.3f), (0, -1), (-0.8f, -0.3f), (-0.5f, 0.5f)));
    }

    // The black knight is alone.
    private void StayAlone(SceneObject page) => PrintBlack(page.Part("Knight", new(2.4f, 2, 0)).Flips(course.Bar(32)), 0.42f);

    // The huge shadow bends down to the black knight.
    private void MeetTheShadow(SceneObject page)
    {
        var shadow = page.Part("Shadow", new(-9.6f, -17, 0)).Tilts(-3, course.Bar(34), course.Bar(34.5));
        redToys.AddRockingHorse(shadow.Sized(2.2f));
        PrintBlack(Front(page, 3.5f, -1.4f).Nods(-10, Steps(33, 35)), -0.75f);
    }

    // The black knight rocks on a runner, which is as white as the line.
    private void RockTheKnight(SceneObject page)
    {
        double[] beats = [.. course.Beats(course.Bar(35), course.Song.End, 1)];
        var knight = page.Part("Knight", new(0, -2.8f, 0)).Toggles(20, beats).Part("Leans", default, new(0, 0, -10));
        AddLineRunner(knight.Sized(1.6f), 45);
        PrintBlack(Front(knight, -0.6f, 1.1f), 1.8f);
    }

    // Adds a runner that looks like the path with the line on it.
    private void AddLineRunner(SceneObject part, float half)
    {
        blackToys.AddRunner(part, 0, half + 1, width: 1.7f);
        whiteToys.AddRunner(part, 1, half, width: 0.9f);
    }

    // The black knight is a rocking horse on the merry-go-round, and his shadow is a wild horse.
    private void Gallop(SceneObject page)
    {
        const float top = -3.7f, x = -0.6f;
        var steps = Steps(36, 50);
        var wheel = page.Part("Wheel", new(x, top - WheelRadius, 0), new(0, 0, -3 * WheelStep));
        AddWheel(wheel, paints.Red, new(paints.Rose, paints.Red, paints.Paper), steps, 2, 4);
        redToys.AddWildHorse(page.Part("Shadow", new(-2.9f, 2.2f, 0)).Sized(0.82f), steps);
        var knight = Front(page, x, top).Toggles(-24, steps).Part("Leans", default, new(0, 0, 12));
        AddLineRunner(knight.Sized(0.6f), 30);
        PrintBlack(knight.Part("Knight", new(0, 0.5f, -0.1f)), 0.8f);
    }
}
