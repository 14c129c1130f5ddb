using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the last four phrases.
internal sealed partial class TheWarCourse
{
    // Adds the white knight with a fleece. He looks to the left.
    private void AddRam(SceneObject part, float size)
    {
        var ram = part.Sized(-size);
        PrintWhite(ram, PrintedPiece.Knight, 1);
        foreach (var (x, y, radius) in new[] { (-0.1f, 5.4f, 0.9f), (-1, 4.2f, 1.2f), (-1.5f, 2.7f, 1.2f), (-0.5f, 1.9f, 1.2f) })
            whiteToys.AddTuft(ram.Part("Tuft", new(x, y, -0.3f)), radius);
    }

    // The white knight has a fleece. The black one looks at him.
    private void MeetTheRam(SceneObject page)
    {
        const float floor = -2;
        page.Draw(0, paints.Red, Box(-60, 60, -30, floor));
        AddRam(page.Part("Ram", new(2.5f, floor, -0.1f)).Nods(-6, Steps(18, 19)), 1.65f);
        PrintBlack(Front(page, -3.5f, floor).Nods(8, Steps(18, 19)), 0.85f);
        CastTheWish(page, -1);
    }

    // The knights charge at each other. At each blow, wool sticks to the black one.
    private void ClashTheHeads(SceneObject page)
    {
        const float size = 2.2f, floor = -3.9f;
        page.Draw(0, paints.Rose, Box(-60, 60, -30, floor));
        double[] hits = [course.Bar(19), .. Blows(20)[..3]];
        foreach (var side in Pages.Sides)
        {
            var head = Front(page, 5.15f * side, floor).Nods(6 * side, hits);
            if (side < 0) PrintBlack(head, size);
            else AddRam(head, size);
        }

        foreach (var (i, (x, y)) in new[] { (-4.6f, 6.4f), (-5.2f, 2), (-4.4f, -2.6f) }.Index())
            whiteToys.AddTuft(page.Part("Wool", new(x, y, -1.6f)).Lands(hits[i + 1], 16, 0.2f), 2.4f);
    }

    // The black knight is a sheep. Black lambs follow him in wide windows.
    private void WearTheFleece(SceneObject page)
    {
        knight.AddSheep(page.Part("Sheep", new(-1, 1.2f, 0)).Toggles(6, Steps(20.5, 22)));
        for (var i = 0; i < 3; i++)
        {
            var lamb = page.Part("Lamb", new(-8.6f - 4.2f * i, -2.9f, 0)).Toggles(-8, Steps(20.5, 22)).Sized(0.36f);
            lamb.Draw(0, paints.Black, Oval(4.4f, 3.4f, 4.4f, 4));
            whiteToys.AddFleece(lamb.Part("Fleece", new(0, 0, -0.3f)), paints.Black);
        }
    }

    // The fleece falls off. Only a few tufts of it are left.
    private void ShearTheKnight(SceneObject page)
    {
        knight.AddPoodle(page.Part("Knight", new(0.6f, -3.8f, 0)).Toggles(-8, Steps(22, 23)).Part("Leans", default, new(0, 0, 4)), 1.65f);
        whiteToys.AddTuft(Front(page, -0.6f, 0).Leaves(course.Bar(22), new(0, -18, 0), 0.4f), 5.6f);
    }

    // The king is a jumping jack.
    private void PullTheKing(SceneObject page)
    {
        whitePieces.AddJack(page.Part("King", new(0, -3.4f, 0)).Toggles(8, Steps(23, 25.5)), 1.1f, Steps(23, 25.5));
        // Only wide windows show the black knight, who looks at the king.
        var watcher = page.Part("Knight", new(-11.4f, -8, 0)).Nods(-5, Steps(23, 25.5));
        PrintedPiece.Draw(watcher, 2.3f, 0, paints.Rose, PrintedPiece.Knight.Rim);
        PrintedPiece.Knight.Print(watcher, 2.3f, paints.BlackWood with { Cut = paints.Rose }, 1);
    }

    // The black knight has the limbs of the king.
    private void PullTheKnight(SceneObject page) =>
        knight.AddJack(page.Part("Knight", new(-0.2f, -4, 0)).Toggles(-8, Steps(25.5, 26.5)), 1.18f, Steps(25.5, 26.5));

    // The king kicks the black knight away.
    private void KickTheKnight(SceneObject page)
    {
        var king = page.Part("King", new(-2.6f, -3.4f, 0), new(0, 0, 7)).Nods(5, Steps(26.5, 28));
        whiteToys.AddLeg(king.Part("Leg", new(0.9f, 0.6f, -0.2f)).Sized(1.3f), 1, (118, -4));
        whiteToys.AddLeg(king.Part("Leg", new(-0.6f, 0.6f, -0.2f), new(0, 0, -12)).Sized(1.3f), 1, (0, 0));
        PrintWhite(king.Part("Body", new(0, 0, -1)), PrintedPiece.King, 1.35f);
        knight.Add(Front(page, 2.5f, 5.6f).Tilts(-8, Steps(26.5, 28)).Part("Middle", new(0, -2.4f, 0)), 0.85f);
        CastTheWish(page, 1);
    }

    // The black knight wears all things of the toys at once. Each blow takes one of them.
    private void WearEverything(SceneObject page)
    {
        const float size = 1.45f, foot = -1.6f;
        var hits = Blows(30);
        var all = page.Part("All", new(-0.3f, foot, 0)).Toggles(6, Steps(28, 30)).Part("Leans", default, new(0, 0, -3));
        knight.Add(all, size);
        var cap = Front(all, 0.5f * size, 5.1f * size).Leaves(hits[0], new(-9, 9, 0), 0.3f).Part("Cap", new(0, -1.8f, 0), new(0, 0, 10));
        trims.AddCap(cap.Lands(course.Bar(28.75), 16, 0.2f).Sized(0.7f));
        var wool = Front(all, 0, 0).Leaves(hits[1], new(12, 3, 0), 0.3f).Part("Wool", default).Lands(course.Bar(28.25), 16, 0.2f);
        foreach (var (x, y, radius) in new[] { (-1.8f, 3.5f, 1.5f), (1, 2.5f, 1.5f), (-0.6f, 2, 1.9f) })
            whiteToys.AddTuft(wool.Part("Tuft", new(x, y, 0)), radius);
        var cart = all.Part("Cart", new(0, 0, -0.4f)).Leaves(hits[2], new(14, -4, 0), 0.3f);
        trims.AddSpring(cart.Sized(1.2f), 3);
        trims.AddWheels(cart.Part("Wheels", new(0, -6.2f, 0)), 2.6f, 1.5f);
        whitePieces.AddBilledPawn(page.Part("Duck", new(-13, -8, 0)).Nods(6, Steps(28, 30)), 2.7f);
        whitePieces.AddJester(page.Part("Jester", new(11, -8, 0)).Nods(-6, Steps(28, 30)).Sized(1.8f));
    }

    // The black knight hangs his head and weeps.
    private void HangTheHead(SceneObject page)
    {
        knight.Add(page.Part("Knight", new(-7.3f, -1.4f, 0), new(0, 0, -36)).Tilts(-3, Steps(30.75, 31.5)), 2.6f);
        page.Part("Tear", new(3, 0.4f, -0.6f)).Steps(new(0, -2.4f, 0), Steps(30.75, 31.5))
            .Draw(0, paints.White, Blob(1, (0, 1.9f), (0.5f, 0.5f), (0.8f, -0.3f), (0, -1), (-0.8f, -0.3f), (-0.5f, 0.5f)));
    }

    // The black knight lies on his face. Wide windows also show what he has lost.
    private void FallOver(SceneObject page)
    {
        knight.Add(page.Part("Knight", new(-4.8f, 2.4f, 0)).Tilts(-10, course.Bar(32)).Part("Lies", default, new(0, 0, -76)), 1.7f);
        trims.AddWheels(page.Part("Wheels", new(-12, -6, 0), new(0, 0, 28)), 2.6f, 1.6f);
        trims.AddCap(page.Part("Cap", new(11.8f, -9, 0), new(0, 0, -14)).Sized(1.05f));
        trims.AddLeg(page.Part("Leg", new(10, 7, 0), new(0, 0, 40)).Sized(1.4f), 1, (0, 0));
        trims.AddSpring(page.Part("Spring", new(-14.4f, 7, 0), new(0, 0, 50)).Sized(1.7f), 5);
    }

    // The huge shadow bends down to the black knight. He stands on a white line.
    private void MeetTheShadow(SceneObject page)
    {
        const float ground = -3;
        var shadow = page.Part("Shadow", new(-9.6f, -17, 0)).Tilts(-3, course.Bar(34), course.Bar(34.5));
        redToys.AddRockingHorse(shadow.Sized(2.2f));
        knight.Add(Front(page, 3.2f, ground).Nods(-10, Steps(33, 35)), -0.95f);
        foreach (var (paint, more) in new[] { (paints.Black, 0.35f), (paints.White, 0) })
            page.Part("Line", new(0, ground, more - 1)).Draw(0, paint, Box(0.9f - more, 60, -0.9f - more, more));
    }

    // The black knight rocks on a runner, which is as white as the line.
    private void RockTheKnight(SceneObject page)
    {
        double[] beats = [.. course.Beats(course.Bar(35), course.Song.End, 1)];
        var rider = page.Part("Knight", new(0, -2.8f, 0)).Toggles(20, beats).Part("Leans", default, new(0, 0, -10));
        AddLineRunner(rider.Sized(1.6f), 45);
        knight.Add(Front(rider, -0.6f, 1.1f), 1.8f);
    }

    // Adds a runner that looks like the path with the line on it.
    private void AddLineRunner(SceneObject part, float half)
    {
        blackToys.AddRunner(part, 0, half + 1, width: 1.7f);
        whiteToys.AddRunner(part, 1, half, width: 0.9f);
    }

    // The black knight is a rocking horse on a hill, and his shadow is a wild horse. The toys are his friends. Only wide windows show them.
    private void Gallop(SceneObject page)
    {
        const float top = -3.7f, x = -0.6f, radius = 20, apart = 24;
        var steps = Steps(36, 50);
        var toys = new ToyPieces(paints.TrimWood, paints.TrimWood);
        var hill = page.Part("Hill", new(x, top - radius, 0));
        hill.Draw(0, paints.Red, Oval(0, 0, 2 * radius, 2 * radius));
        toys.AddDuck(hill.Part("Turned", default, new(0, 0, apart)).Part("Duck", new(0, radius, 0)), 1.25f, steps);
        toys.AddTop(hill.Part("Turned", default, new(0, 0, -apart)).Part("Top", new(0, radius, 0)), 0.62f);
        redToys.AddWildHorse(page.Part("Shadow", new(-3, 2.8f, 0)).Sized(0.74f), steps);
        var rider = Front(page, x, top).Toggles(-24, steps).Part("Leans", default, new(0, 0, 12));
        AddLineRunner(rider.Sized(0.85f), 25);
        knight.Add(rider.Part("Knight", new(0, 0.7f, -0.1f)), 1.15f);
    }
}
