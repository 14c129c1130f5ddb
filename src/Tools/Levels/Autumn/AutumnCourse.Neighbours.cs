using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The neighbours, which wear their coats.
internal sealed partial class AutumnCourse
{
    // Adds the heads of two cows in woollen coats, which look at the bare one. They are only visible in wide windows.
    private void AddNeighbours(SceneObject page)
    {
        foreach (var side in Pages.Sides) AddNeighbour(page, side);
    }

    private void AddNeighbour(SceneObject page, int side)
    {
        var wool = WoolOf(side);
        var neighbour = page.Part("Neighbour", new(12.6f * side, 4.6f, 0)).Sized(side * 0.95f);
        new Knitting(9, 5, new(1, -1.4f, 3), new(3.4f, -3, 5), new(9, -7, 9)).Draw(neighbour, 3, wool, paints.Rust, 2, 6);
        cow.AddProfile(neighbour, 5, [], CowCoat.Bare with { HasCap = true, Wool = wool });
    }

    // Returns the wool of the neighbour on the left side (-1) or on the right one (1).
    private Wool WoolOf(int side) => side < 0 ? paints.Yellow : paints.Ivory;

    // Two neighbours hold a knitted curtain with their teeth, and the cow hides behind it. The line unravels the curtain from below.
    private void HideBehindTheCurtain(SceneObject page)
    {
        var (notes, worries) = (Taps(6), course.Bar(42));
        AddLand(page, 1);
        AddKickingLegs(page, 3, 0.4f, notes, 4, 10);
        cow.Body.AddChest(page.Part("Chest", new(0, 2.2f, 0)).Sized(0.95f), 8);
        var head = page.Part("Head", new(0, 7.2f, 0)).Sized(0.5f);
        cow.AddHead(head.Shown(0, worries), 16, notes, CowCoat.Naked, CowMood.Glad);
        cow.AddHead(head.Shown(worries), 16, notes, CowCoat.Naked);
        foreach (var side in Pages.Sides)
        {
            var coat = new CowCoat { HasCap = true, Wool = WoolOf(side), Tail = Worn.Never };
            var neighbour = page.Part("Neighbour", new(9.9f * side, 3.6f, 0)).Sized(0.8f * side);
            cow.AddSide(neighbour, 3, notes, coat, 7.4f, hasHead: false);
            new Knitting(4, 4, new(-5, 2.7f, 2.6f), new(-3.8f, 1.8f, 3.6f), new(-2, 0.6f, 4.6f)).DrawRows(neighbour, 26, coat.Wool, 0, 4);
            cow.AddProfile(neighbour.Part("Head", new(-5.8f, 3.5f, 0)).Sized(0.66f), 28, notes, coat);
        }

        double[] gone = [.. new[] { 39, 39.5, 40, 40.5, 41, 41.5, 42, 42 }.Select(course.Bar)];
        Unravel(page, 14, new(11, 6, new(0, 4.3f, 6.2f), new(0, 3.2f, 5.8f), new(0, 1, 5.6f), new(0, -1.4f, 5.8f)), gone, 1, 5, 9);
        DrawThread(page, 13, (2.4f, 3.4f), (3.4f, 1.6f), (2.6f, -0.4f), (3, -2), (0.6f, -2.4f), (0, -3.3f));
    }
}
