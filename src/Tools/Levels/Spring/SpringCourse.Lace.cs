using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the caterpillar that pulls its lace, until it is wound up. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The caterpillar is proud of its boots. In the third bar, it sees that one of them has no bow.
    private void ShowTheBoots(SpringPage page)
    {
        const float ground = -4.2f;
        var (proud, sees) = Change(page, 2);
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        foreach (var (i, x) in new[] { -5.4f, -3, 0.7f, 2.9f }.Index()) hero.AddPair(proud, 4 + 18 * i, new(x, 1.2f), ground, 0.4f, hasBow: i != 3);
        hero.AddBody(proud, 80, 0, (0.3f, 0.41f), new(-9.4f, 0.6f, 1.8f), new(-7, 1, 3), new(-4, 1.2f, 3.5f), new(0.6f, 1.1f, 3.5f), new(3.4f, 2.6f, 3.4f),
            new(3.2f, 4.7f, 3.2f), new(1.4f, 5.8f, 3), new(0, 6.3f, 2.8f));
        hero.AddHead(proud.Sized(-0.86f, new(-0.6f, 6.3f, 0), -14), 90, Mood.Proud, 0);
        lace.AddEnd(proud, 100, 1, new(3.4f, -2.3f, 0.5f), new(4.9f, -3.2f, 0.5f), new(4.1f, -5.6f, 0.5f), new(4.6f, -7.8f, 0.5f), new(8, -8.4f, 0.5f),
            new(12, -5, 0.5f), new(15, -5.6f, 0.5f));

        hero.AddBody(sees, 80, 0.8f, default, new(-14, 9, 6), new(-8, 8, 6), new(-3.4f, 6.8f, 6));
        hero.AddHead(sees.Sized(1.5f, new(-1.8f, 6, 0), -30), 90, Mood.Worried, 0.6f);
        boot.Add(sees.Sized(0.7f, new(2, 0.6f, 0)), 110);
        lace.AddEnd(sees, 120, 1, new(2.6f, 0.2f, 0.7f), new(1.4f, 1.4f, 0.7f), new(-0.6f, 1.2f, 0.7f), new(-1.4f, -0.6f, 0.7f),
            new(-2.8f, -1.4f, 0.7f), new(-4, -0.2f, 0.7f));
    }

    // The caterpillar pulls the end of the lace. Its own foot comes along, and kicks it in the third bar.
    private void PullTheLace(SpringPage page)
    {
        const float ground = -3.4f;
        Meadow.Add(page.Root, 0, paints, ground, -10);
        var (pulls, kicks) = Change(page, 2);
        foreach (var (i, x) in new[] { -11, -8, -4.6f }.Index()) hero.AddPair(pulls, 4 + 18 * i, new(x, 0), ground, 0.46f, hasBow: true);
        hero.AddBody(pulls, 70, 0.2f, (0.4f, 0.52f), new(-17, 0, 2), new(-11, 0.8f, 4), new(-5.4f, 0.8f, 4.2f), new(-2.8f, 2.8f, 4), new(-3, 5.4f, 3.4f));
        pulls.Draw(69, paints.Fur, Ink.Stroke(new(-2.4f, 1.6f, 1.6f), new(2, 2.1f, 1.3f)));
        boot.Add(pulls.Sized(0.6f, new(1.8f, 2.1f, 0), 62), 80);
        hero.AddHead(pulls.Sized(0.92f, new(-2.8f, 5.9f, 0), 12), 90, Mood.Strains, 0.5f);
        lace.Add(pulls, 100, 1, new(-1.2f, 5.2f, 0.6f), new(3, 2.5f, 0.6f));

        hero.AddBody(kicks, 40, 1, default, new(-16, 2, 7), new(-9, 3, 7), new(-4.6f, 4.4f, 6.4f));
        hero.AddHead(kicks.Sized(1.6f, new(-3.2f, 4.6f, 0), 16), 50, Mood.Strains, 1);
        lace.Add(kicks, 60, 1, new(-1.8f, 2.6f, 0.7f), new(-1.4f, 0, 0.7f), new(1, -0.8f, 0.7f), new(3, 0.4f, 0.7f), new(3.4f, 3, 0.7f));
        kicks.Draw(69, paints.Fur, Ink.Stroke(new(4, 4, 2.4f), new(24, 2, 3.4f)));
        boot.Add(kicks.Sized(-0.9f, new(4.8f, 4, 0), -90), 70);
    }

    // The same lace comes out of one pair of boots after another.
    private void OpenTheBows(SpringPage page)
    {
        const float size = 0.5f, apart = 3, top = 4.9f;
        Meadow.Add(page.Root, 0, paints, -3.4f, 10);
        for (var i = 0; i < 3; i++)
        {
            var (opens, y) = (After(page, 0.5 + i), top - apart * i);
            boot.Add(page.Root.Shown(0, opens).Sized(size, new(-0.9f, y, 0)), 14, hasBow: true);
            boot.Add(page.Root.Shown(opens).Sized(size, new(-0.9f, y, 0)), 14);
            lace.Add(page.Root.Shown(opens), 24 + 3 * i, 1, i == 0
                ? [new(-0.4f, y - 0.9f, 0.7f), new(1.6f, y - 0.2f, 0.7f), new(3.4f, y + 1.4f, 0.7f), new(2.4f, y + 2.6f, 0.7f), new(-0.6f, y + 0.9f, 0.7f)]
                : [new(-0.4f, y - 0.9f, 0.7f), new(1.6f, y - 0.5f, 0.7f), new(3.8f, y + 0.3f, 0.7f), new(3.8f, y + 1.8f, 0.7f), new(1.6f, y + 2.3f, 0.7f),
                    new(-0.4f, y + apart - 0.9f, 0.7f)]);
        }

        foreach (var (i, x) in new[] { -13f, -10, -7 }.Index()) hero.AddPair(page.Root, 4 + 18 * i, new(x, -1), -5.4f, size);
        hero.AddBody(page.Root, 60, 0.3f, (0.5f, 0.6f), new(-20, -1.6f, 2), new(-12, -1.4f, 3.4f), new(-6.6f, -1, 3.8f), new(-4, 1.6f, 3.8f),
            new(-3.8f, 4.4f, 3.6f), new(-3.4f, 6, 3.2f));
        hero.AddHead(page.Root.Sized(0.92f, new(-2.8f, 6.5f, 0), -18), 70, Mood.Worried, 0.4f);
    }

    // The caterpillar stands on a heap of lace, and sinks in.
    private void SinkIntoTheHeap(SpringPage page)
    {
        Meadow.Add(page.Root, 0, paints, -2, 10);
        var (high, deep) = Change(page, 2);
        hero.AddBody(high, 4, 0.3f, default, new(0, 0, 3), new(-0.6f, 2, 4), new(0, 5, 3.6f));
        hero.AddHead(high.Sized(1, new(0.2f, 5.4f, 0)), 20, Mood.Strains, 0.5f);
        AddHeap(high, 40, 2.4f, 10);

        AddHeap(deep, 4, 8.4f, 20);
        foreach (var side in Pages.Sides) boot.Add(deep.Sized(0.6f * side, new(2.2f * side, 1.6f - side, 0), 16 * side), 200);
        hero.AddHead(deep.Sized(1.2f, new(-0.4f, 4, 0)), 210, Mood.Worried, 0);
        lace.Add(deep, 220, 1, new(-5, -0.6f, 1), new(-3.4f, 1.8f, 1), new(0, 1.6f, 1), new(3, 2.6f, 1), new(5.4f, 1.4f, 1));
    }

    // Adds a heap of loops, which are drawn from the top to the ground.
    private void AddHeap(SceneObject part, int layer, float high, int loops)
    {
        const float ground = -1.6f;
        const int corners = 8;
        var points = Enumerable.Range(0, corners * loops + 1).Select(i =>
        {
            var (share, (sin, cos)) = ((float)i / (corners * loops), MathF.SinCos(MathF.Tau * i / corners));
            // The loops go to and fro, and farther below.
            var middle = (2 + 4.5f * share) * MathF.Sin(1.3f * i / corners);
            return new Vector3(middle + 2 * cos, float.Lerp(high, ground, share) + 1.3f * sin, 0.9f);
        });
        lace.AddEnd(part, layer, 2 * loops, [.. points]);
    }

    // The lace ties the front boots to the back boots. Then it is tight around the whole body.
    private void TieTheBoots(SpringPage page)
    {
        const float ground = -4.2f;
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        var (arch, tight) = Change(page, 2);
        foreach (var (i, x) in new[] { -5, -3.4f, 2.8f, 4.4f }.Index()) hero.AddPair(arch, 4 + 18 * i, new(x, 0), ground, 0.4f);
        hero.AddBody(arch, 80, 0.2f, (0.4f, 0.56f), new(4.2f, -0.6f, 2.6f), new(4, 3, 3.2f), new(2.4f, 6.4f, 3.2f), new(-0.4f, 7.4f, 3.2f), new(-3, 6, 3.2f),
            new(-4, 3, 3), new(-3.4f, 0.6f, 2.8f), new(-1.8f, 0.6f, 2.4f));
        hero.AddHead(arch.Sized(0.8f, new(-1, 1.4f, 0)), 90, Mood.Worried, 0.4f);
        lace.Add(arch, 100, 1, new(-5.7f, -2.3f, 0.6f), new(-4, -2.6f, 0.6f), new(3.6f, -2.6f, 0.6f), new(5.2f, -2.3f, 0.6f));

        tight = tight.Sized(0.84f, new(0.1f, -0.4f, 0));
        foreach (var (i, x) in new[] { -12.4f, -8.4f, -4.4f, -0.4f }.Index()) hero.AddPair(tight, 4 + 18 * i, new(x, 1), ground, 0.44f);
        hero.AddBody(tight, 80, 0.3f, default, new(-16, 3, 2), new(-14.4f, 3, 3), new(-12.4f, 3, 6), new(-10.4f, 3, 3), new(-8.4f, 3, 6), new(-6.4f, 3, 3),
            new(-4.4f, 3, 6), new(-2.4f, 3, 3), new(-0.4f, 3, 6), new(1.4f, 3.4f, 3.4f), new(2.4f, 4, 3.4f));
        hero.AddHead(tight.Sized(1.1f, new(2.4f, 4.6f, 0), 10), 90, Mood.Strains, 1);
        foreach (var x in new[] { -15f, -13.8f, -11, -9.8f, -7, -5.8f, -3, -1.8f })
            lace.Add(tight, 100, 1, new(x - 0.4f, 0.8f, 0.9f), new(x + 0.2f, 3, 1), new(x - 0.4f, 5.2f, 0.9f));
    }

    // Every half bar, the lace goes around the caterpillar once more.
    private void WindUp(SpringPage page)
    {
        Meadow.Add(page.Root, 0, paints, -2, 10);
        var stands = page.Root.Part("Stands", new(0, -2, 0)).Sways(0, beat, -1, new(0, 0, 2)).Part("Middle", new(0, 4.2f, 0));
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
                boot.Add(stands.Sized(0.38f * side, new(2.7f * side, -1 + 1.9f * i, 0)), 4 + 8 * i);
        // The lace comes from both sides.
        foreach (var side in Pages.Sides) lace.Add(stands, 36, 1, new(0, 0.6f + side, 0.8f), new(40 * side, 3 + 8 * side, 0.8f));
        hero.AddBody(stands, 40, 0.6f, default, new(0, -2.4f, 4), new(0, 0, 4.4f), new(0, 3.4f, 4));
        var turns = After(page, 2);
        hero.AddHead(stands.Shown(0, turns).Sized(0.9f, new(0.3f, 4.4f, 0)), 50, Mood.Strains, 1);
        hero.AddHead(stands.Shown(turns).Sized(-0.9f, new(-0.3f, 4.8f, 0)), 50, Mood.Worried, 0.4f);
        for (var i = 0; i < Cocoon.Windings; i++) cocoon.AddWinding(stands.Shown(After(page, 0.5 * i)).Sized(0.7f, new(0, 0.4f, 0)), 60 + 3 * i, i);
    }
}
