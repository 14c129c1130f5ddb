using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the caterpillar and its lace, until it is a cocoon. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The caterpillar does not see its open lace. In the third bar, the lace ties its boots together, and its hair flies up.
    private void StepOnTheLace(SpringPage page)
    {
        const float size = 0.8f, ground = -3.6f, rim = ground + LacedBoot.Height * size;
        var (stands, trips) = Change(page, 2);
        AddTail(page.Root, hero, ground + 1.4f);
        foreach (var part in new[] { stands, trips })
        {
            part.Draw(9, paints.Shadow, Outlines.Oval(0, ground, 12, 1.6f));
            foreach (var side in Pages.Sides) boot.AddFront(part.Sized(size, new(3.2f * side, rim, 0), part == trips ? -8 * side : 0), 10, hasBow: side > 0);
        }

        hero.AddFront(stands.Sized(1.14f, new(0, 4.8f, 0)), 30, Fringe.Down);
        lace.AddEnd(stands, 20, 1, new(-3.2f, rim - 0.4f, 0.6f), new(-4.6f, rim - 1.4f, 0.6f), new(-4.5f, ground - 0.6f, 0.6f), new(-7, ground - 1.6f, 0.6f),
            new(-11, ground, 0.6f), new(-15, ground - 2, 0.6f));
        hero.AddFront(trips.Sized(0.72f, new(0, 4.2f, 0), -10), 30, Fringe.Up);
        lace.Add(trips, 20, 1, new(-3.4f, rim - 0.8f, 0.6f), new(0, rim - 1.2f, 0.6f), new(3.4f, rim - 0.8f, 0.6f));
    }

    // Adds the rest of a caterpillar whose head looks out of the page. It goes on to the right edge of wide windows, and covers nine layers.
    private void AddTail(SceneObject part, Mop mop, float ground)
    {
        boot.AddRow(part, 0, 0.5f, ground, true, 7, 10.4f, 13.8f, 17.2f);
        mop.AddBody(part, 7, 4, new(3, ground + 7), new(8, ground + 6), new(13, ground + 7), new(22, ground + 6));
    }

    // The caterpillar walks, and its front boots stop. The rear ones walk on, until the body is a bridge above the path.
    private void PileUp(SpringPage page)
    {
        const float size = 0.5f, ground = -6.6f, foot = 4.8f, apart = 2 * foot;
        var (walks, piles) = Change(page, 2);
        // The caterpillar is so long that it passes twice.
        var rows = walks.Sized(0.78f);
        AddWalkingBody(rows, hero, 5, hasBows: true, 24);
        AddWalker(rows.Part("Front", new(0, 0, -1.5f)), hero, -2.4f, hasBows: true);

        // In wide windows, the bridge has more arches.
        for (var i = -2; i <= 0; i++)
        {
            var x = apart * i;
            hero.AddBody(piles, 20, 3.4f, new(x - foot, 1.4f), new(x - foot, 3), new(x - 3, 7), new(x, 8.6f), new(x + 3, 7), new(x + foot, 3),
                new(x + foot, 1.4f));
        }

        foreach (var x in new[] { -3 * foot, -foot, foot })
        {
            hero.AddBody(piles, 10, 8, new(x - 0.7f, 4), new(x + 0.8f, 4));
            boot.AddRow(piles, 2, size, ground, x < foot, x - 0.4f);
        }

        lace.AddEnd(piles, 14, 1, new(foot + 0.6f, -4.4f, 0.6f), new(foot + 3, -3.6f, 0.6f), new(foot + 5, -6, 0.6f), new(foot + 8, -4, 0.6f),
            new(foot + 11, -5.6f, 0.6f));
        hero.AddSide(piles.Sized(-0.56f, new(2.8f, 3.4f, 0)), 30, 1);
    }

    // Adds a caterpillar that walks to the right. It comes from the left edge of wide windows, and covers forty layers.
    private void AddWalker(SceneObject part, Mop mop, float ground, bool hasBows)
    {
        AddWalkingBody(part, mop, ground, hasBows, -2);
        mop.AddSide(part.Part("Head", new(-0.4f, ground + 6.4f, 0)).Sways(0, beat, -1, new(0, 0, 4)).Sized(0.66f), 30);
    }

    // Adds a walking body from the left edge of wide windows to a position. It covers 22 layers.
    private void AddWalkingBody(SceneObject part, Mop mop, float ground, bool hasBows, float to)
    {
        const float size = 0.5f, left = -24, apart = 3.6f, wave = 5;
        for (var i = 0; to - apart * i > left; i++)
            boot.AddRow(part.Part("Step", default).Floats(i % 2 * beat, beat, -1, new(0, 0.5f, 0)), 4, size, ground, hasBows, to + 1 - apart * i);
        var waves = (int)((to - left) / wave) + 1;
        mop.AddBody(part, 20, 3.8f, [.. Enumerable.Range(0, waves + 1).Select(i => new Vector2(to - wave * (waves - i), ground + (i % 2 == 0 ? 5.7f : 6.4f)))]);
    }

    // The caterpillar pulls the lace. It gets longer, because it is the lace of all boots.
    private void PullTheLace(SpringPage page)
    {
        const float high = 6;
        var (pulls, loops) = Change(page, 2);
        foreach (var part in new[] { pulls, loops })
        {
            boot.AddFront(part.Sized(2, new(0, 1.2f, 0)), 20);
            foreach (var x in new[] { -15, -9, 9, 15 }) boot.AddFront(part.Sized(1, new(x, 1.2f, 0)), 20);
            hero.AddFront(part.Sized(0.78f, new(0, high, 0)), 40, Fringe.Down);
        }

        lace.Add(pulls, 30, 1, new(2.5f, 0.4f, 0.6f), new(3.4f, 1.4f, 0.6f), new(2, 2.6f, 0.6f), new(0, 2.3f, 0.6f));
        foreach (var side in Pages.Sides)
        {
            lace.Add(loops, 10, 1, new(2.5f * side, 0.4f, 0.7f), new(4.8f * side, 1.6f, 0.7f), new(5 * side, 5.4f, 0.7f), new(3.4f * side, 7, 0.7f),
                new(2.2f * side, 4.6f, 0.7f), new(0, 2.3f, 0.7f));
            lace.Add(loops, 30, 1, new(2.5f * side, -0.6f, 0.7f), new(6 * side, -2, 0.7f), new(9 * side, 0.8f, 0.7f), new(12 * side, -2, 0.7f),
                new(15 * side, 0.8f, 0.7f), new(20 * side, -2, 0.7f));
        }
    }

    // The caterpillar turns round and round, and the lace with it. In the third bar, it turns so fast that it flies.
    private void Spin(SpringPage page)
    {
        var (once, often) = Change(page, 2);
        foreach (var (part, place, lean, hoops) in new[] { (once, new Vector2(0, -2), 7, 1), (often, new(-4.7f, 3.4f), -80, 3) })
        {
            AddFlyingBoots(part);
            var top = part.Part("Top", new(place, 0), new(0, 0, lean)).Sways(0, beat, -1, new(0, 0, 4)).Sized(hoops > 1 ? 0.88f : 1);
            foreach (var side in Pages.Sides) boot.AddFront(top.Sized(0.5f, new(1.3f * side, 2.4f, 0)), 10);
            hero.AddBody(top, 20, 3, new(-1.6f, 4.6f), new(0, 5), new(1.6f, 4.6f));
            hero.AddFront(top.Sized(0.72f, new(0, 7.4f, 0)), 40, Fringe.Spun);
            for (var i = 0; i < hoops; i++) AddHoop(top, new(0, 2.6f + 1.2f * i), 4.4f - 0.5f * i);
        }
    }

    // Adds boots that fly around on the lace, at both sides of wide windows.
    private void AddFlyingBoots(SceneObject part)
    {
        foreach (var side in Pages.Sides)
        {
            lace.Add(part, 2, 1, new(0, 4, 0.7f), new(7 * side, 4 + side, 0.7f), new(13 * side, 4, 0.7f), new(24 * side, 3, 0.7f));
            for (var i = 0; i < 3; i++)
            {
                var flies = part.Part("Boot", new((8.4f + 3.8f * i) * side, 3.6f + 0.6f * side, 0), new(0, 0, (70 - 20 * i) * side));
                boot.Add(flies.Sways(0, beat, -1, new(0, 0, 10)).Sized(0.5f * side), 8);
            }
        }
    }

    // Adds a ring of lace around a body.
    private void AddHoop(SceneObject part, Vector2 middle, float radius)
    {
        foreach (var (layer, start) in new[] { (4, 0), (30, 180) })
            lace.Add(part, layer, 1, [.. Enumerable.Range(0, 8).Select(i => Outlines.Around(start - 7 + 27.7f * i, radius))
                .Select(point => new Vector3(middle.X + point.X, middle.Y + 0.26f * point.Y, 0.7f))]);
    }

    // Every half bar, the lace goes around the caterpillar once more.
    private void WindUp(SpringPage page)
    {
        var stands = page.Root.Part("Stands", new(0, -1.3f, 0)).Sways(0, beat, -1, new(0, 0, 2)).Part("Middle", new(0, 4.6f, 0));
        foreach (var side in Pages.Sides)
        {
            for (var i = 0; i < 4; i++) boot.Add(stands.Sized(0.38f * side, new(2.6f * side, -1 + 1.9f * i, 0)), 4);
            // The lace comes from both sides.
            lace.Add(stands, 12, 1, new(0, 0.6f + side, 0.8f), new(40 * side, 3 + 8 * side, 0.8f));
        }

        hero.AddBody(stands, 20, 4, new(-2, 1), new(0, 1.6f), new(2, 1));
        hero.AddFront(stands.Sized(0.8f, new(0, 3.6f, 0)), 30, Fringe.Down);
        for (var i = 0; i < Cocoon.Windings; i++) cocoon.AddWinding(stands.Shown(After(page, 0.5 * i)).Sized(0.76f, new(0, 0.4f, 0)), 60 + 3 * i, i);
    }

    // The boots fall off the cocoon, one after another. In the third bar, the last one falls towards the window, and the path is on its sole.
    private void LoseTheBoots(SpringPage page)
    {
        const float ground = -3, size = 0.56f, middle = 4.2f;
        var (hangs, falls) = Change(page, 2);
        hangs.Draw(0, paints.Shadow, Outlines.Oval(0, -6, 8, 3));
        foreach (var (part, high, cocoonSize) in new[] { (hangs, middle, 0.7f), (falls, 6.4f, 0.5f) })
        {
            lace.Add(part, 2, 1, new(0, high + 2, 0.6f), new(0, 20, 0.6f));
            cocoon.AddSleeper(part.Part("Hung", new(0, high, 0)).Sways(0, 2 * beat, -1, new(0, 0, 3)).Sized(cocoonSize), 30, hero);
        }

        boot.AddSole(falls.Part("Sole", new(0, 2.6f, 0)).Pops(After(page, 2), 0.3f), 100);
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var stuck = new Vector3(2 * side, middle - 1.6f + 1.4f * (i / 2), 0);
            var lands = new Vector3((i < 2 ? 4.4f : 9.4f) * side, ground + LacedBoot.Height * size, 0);
            // The upper boots stay on the cocoon until the third bar.
            var hung = i < 4 ? hangs.Part("Boot", lands).Rises(After(page, 0.125 * i), stuck - lands, 0.25f, Ease.InQuad) : hangs.Part("Boot", stuck);
            boot.Add(hung.Sized(size * side), 4);
            boot.Add(falls.Part("Boot", new((7.6f + 3 * (i / 2)) * side, 5 - 2.6f * (i / 2) + side, 0), new(0, 0, 50 * i)).Sways(0, beat, -1, new(0, 0, 9))
                .Sized(0.5f + 0.1f * (i / 2)), 4);
        }
    }

    // The hair falls out of the cocoon, and lands on two boots.
    private void LoseTheHair(SpringPage page)
    {
        var (hangs, lands) = Change(page, 2);
        foreach (var side in Pages.Sides) boot.AddRow(page.Root.Sized(side), 2, 0.52f, -1.6f, false, -16.4f, -12.6f, -8.8f);
        hero.AddBack(hangs.Sized(1, new(0, 2.6f, 0)), 20);
        cocoon.AddSleeper(hangs.Sized(0.8f, new(0, 6, 0)), 30, hero);

        cocoon.AddSleeper(lands.Part("Cocoon", new(3.5f, 6.2f, 0)).Sways(0, 2 * beat, -1, new(0, 0, 4)).Sized(0.48f), 30, hero);
        // The empty hair walks off in the boots.
        var walks = lands.Part("Hair", new(-2.2f, -1.2f, 0), new(0, 0, 3)).Sways(0, beat, -1, new(0, 0, -6));
        foreach (var side in Pages.Sides) boot.AddFront(walks.Sized(0.46f, new(1.6f * side, 2.7f, 0)), 10);
        hero.AddBack(walks.Sized(0.74f, new(0, 4.6f, 0)), 20);
    }
}
