using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the last four phrases.
internal sealed partial class TheWarCourse
{
    // Two knights charge at each other.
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
    }

    // Adds the black knight in a white fleece. The middle of the fleece is the origin.
    private void AddSheep(SceneObject part)
    {
        PrintBlack(part.Part("Knight", new(1.6f, 0, 0)), 1.5f);
        toys.AddFleece(part.Part("Fleece", new(0, 0, -0.3f)), paints.White, paints.Black);
        ChessToys.AddTuft(part.Part("Tuft", new(1.9f, 7.8f, -0.4f)), paints.White, 1.2f);
    }

    // The black knight is a sheep. Black lambs follow him in wide windows.
    private void WearTheFleece(SceneObject page)
    {
        AddSheep(page.Part("Sheep", new(-0.8f, -0.4f, 0)).Toggles(6, Steps(20.5, 22)));
        for (var i = 0; i < 3; i++)
        {
            var lamb = page.Part("Lamb", new(-8.6f - 4.2f * i, -4.4f, 0)).Toggles(-8, Steps(20.5, 22)).Sized(0.36f);
            lamb.Draw(0, paints.Black, Oval(4.4f, 3.4f, 4.4f, 4));
            toys.AddFleece(lamb.Part("Fleece", new(0, 0, -0.3f)), paints.White, paints.Black);
        }
    }

    // The sheep lies on his back.
    private void RollTheSheep(SceneObject page) =>
        AddSheep(page.Part("Sheep", new(0, 3.4f, 0)).Toggles(24, Steps(22, 23)).Part("Turned", default, new(0, 0, 168)).Sized(0.85f));

    // The white pieces stand before the shadow of a jumping jack, so that they have arms and legs.
    private void FaceTheKing(SceneObject page)
    {
        var pulls = Blows(25)[..3];
        AddDancer(page.Part("King", new(0, 0.3f, 0)), PrintedPiece.King, 1.1f, paints.Red, pulls);
        AddDancer(page.Part("Bishop", new(-11, 0.3f, 0)), PrintedPiece.Bishop, 1.1f, paints.Red, pulls);
        AddDancer(page.Part("Rook", new(11, 0.3f, 0)), PrintedPiece.Rook, 1.1f, paints.Red, pulls);
    }

    private void AddDancer(SceneObject part, PrintedPiece piece, float size, Material limbs, double[] pulls)
    {
        var dancer = part.Sized(size);
        toys.AddLimbs(dancer, limbs, piece == PrintedPiece.King ? 4.1f : 3.4f, pulls);
        PrintWhite(dancer.Part("Body", new(0, 0, -1)), piece, 1);
    }

    // The king is a jumping jack.
    private void PullTheKing(SceneObject page) =>
        AddDancer(page.Part("King", new(0, 0, 0)).Toggles(8, Steps(25.5, 26.5)), PrintedPiece.King, 1.18f, paints.White, Steps(25.5, 26.5));

    // The king kicks the black knight away. Only wide windows show more of him than his leg.
    private void KickTheKnight(SceneObject page)
    {
        const float size = 2.3f;
        var kick = page.Part("Kick", new(-10, -1, 0)).Nods(14, Steps(26.5, 28));
        toys.AddLeg(kick.Sized(size), paints.White, 1, (104, -4));
        PrintWhite(page.Part("King", new(-11.5f, -5, -0.5f), new(0, 0, 14)), PrintedPiece.King, 1.8f);
        PrintBlack(Front(page, 3, 6.8f).Tilts(50, Steps(26.5, 28)).Part("Middle", new(0, -2, 0)), 0.7f);
    }

    // The toys ride on a merry-go-round. The black knight stands before it and looks at them.
    private void RideTheToys(SceneObject page)
    {
        const float radius = 20, apart = 24, top = -1.2f;
        var steps = Steps(28, 31);
        var wheel = page.Part("Wheel", new(0, top - radius, 0), new(0, 0, apart / 3)).Tilts(-apart / 3, steps);
        wheel.Draw(0, paints.White, Oval(0, 0, 2 * radius, 2 * radius));
        Action<SceneObject>[] toys =
        [
            part => AddPawnDuck(part, 1.25f, paints.Rose, steps), AddJackInTheRook, part => AddBishopTop(part, 0.62f),
            part => AddDancer(part.Part("Hips", new(0, 3.4f, 0)), PrintedPiece.King, 0.75f, paints.White, steps),
        ];
        for (var i = -2; i < 6; i++) toys[(i + 4) % 4](wheel.Part("Turned", default, new(0, 0, apart * i)).Part("Toy", new(0, radius, 0)));
        PrintBlack(Front(page, -3.8f, -9.2f).Nods(8, steps), 0.75f);
    }

    private void AddJackInTheRook(SceneObject part)
    {
        PrintWhite(part, PrintedPiece.Rook, 0.85f);
        var jester = part.Part("Jester", new(0, 5.8f, -0.3f)).Sized(0.6f);
        toys.AddSpring(jester, paints.White, 3);
        toys.AddJester(jester, paints.White);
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
        toys.AddRockingHorse(page.Part("Shadow", new(-9.6f, -17, 0)).Tilts(-3, course.Bar(34), course.Bar(34.5)).Sized(2.2f), paints.Red);
        PrintBlack(Front(page, 3.5f, -1.4f).Nods(-10, Steps(33, 35)), -0.75f);
    }

    // The black knight rocks on a runner, which is as white as the line.
    private void RockTheKnight(SceneObject page)
    {
        var knight = page.Part("Knight", new(0, -5, 0)).Toggles(24, Blows(35)).Part("Leans", default, new(0, 0, -12));
        toys.AddRocker(knight.Sized(1.6f), paints.White, 45);
        PrintBlack(Front(knight, -0.6f, 1.1f), 2.1f);
    }

    // The knight is a rocking horse, and his shadow is a galloping horse. In wide windows, the toys follow him.
    private void Gallop(SceneObject page)
    {
        var (end, every) = (course.Song.End, (float)course.Song.BarLength / 4);
        toys.AddGallopingHorse(page.Part("Shadow", new(1.2f, 5.6f, 0)).Sways(end, every, 40, new(0, 0, 7)).Sized(0.72f, default, 10), paints.Red);
        var knight = Front(page, -0.6f, -3.6f).Sways(end, every, 40, new(0, 0, -14));
        toys.AddRocker(knight.Sized(0.6f), paints.White, 30);
        PrintBlack(knight.Part("Knight", new(0, 0.5f, -0.1f)), 0.9f);
        var steps = Steps(36, 50);
        AddPawnDuck(page.Part("Duck", new(-9, -3.6f, 0)), 0.8f, paints.Red, steps);
        AddDancer(page.Part("King", new(-14.4f, -0.8f, 0)), PrintedPiece.King, 0.6f, paints.White, steps);
    }
}
