using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the bow and of the moth. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The caterpillar sleeps in the cocoon, and has no hair. In the third bar, the empty boots pull both ends of the lace.
    private void PullTheEnds(SpringPage page)
    {
        const float ground = -1.8f, size = 0.5f, high = 5;
        var (sleeps, pulls) = Change(page, 2);
        foreach (var side in Pages.Sides) boot.AddRow(sleeps.Sized(side), 2, 0.6f, ground, false, -16, -12, -8);
        cocoon.Add(sleeps.Sized(1.1f, new(0, 6, 0)), 20);
        sleeps.Draw(45, paints.Violet.Dark, Outlines.Oval(0, 5, 6.6f, 8));
        moth.AddHead(sleeps.Part("Head", new(0, 5, 0)).Sways(0, 2 * beat, -1, new(0, 0, 5)).Sized(0.72f), 50, isAwake: false);

        foreach (var side in Pages.Sides)
        {
            for (var i = 0; i < 4; i++)
                boot.Add(pulls.Part("Boot", new((4 + 3.4f * i) * side, ground, 0), new(0, 0, -26 * side))
                    .Answers(PlayedNote.At(page.Taps), pull => (pull.turn, pull.release) = (new(0, 0, -10 * side), 0.3f))
                    .Sized(-size * side, new(0, LacedBoot.Height * size, 0)), 10);
            lace.Add(pulls, 4, 1, new(0, high, 0.7f), new(4.6f * side, ground + 2.6f, 0.7f), new(20 * side, ground + 2.6f, 0.7f));
        }

        hero.AddSnout(pulls.Sized(0.84f, new(0, high - 0.8f, 0)), 36);
        cocoon.Add(pulls.Sized(0.62f, new(0, high + 0.6f, 0), 90), 40);
    }

    // One loop after the other comes out of the knot.
    private void TieTheBow(SpringPage page)
    {
        const float high = 4;
        foreach (var (i, side) in Pages.Sides.Index())
        {
            var time = After(page, i == 0 ? 0.25 : 2);
            lace.AddLoop(page.Root.Part("Loop", new(0, high, 0), new(0, 0, 12 * side)).Grows(time, 0.2f).Sized(0.66f), 10 + 5 * i, side);
            AddShadow(page.Root.Shown(time), side, 0.8f, 0);
            lace.AddEnd(page.Root, 4, 1, new(0, high, 1), new(2 * side, high - 2.4f, 1), new(5 * side, high - 4.4f, 1), new(16 * side, high - 4, 1));
        }

        cocoon.AddSleeper(page.Root.Sized(0.33f, new(0, high, 0)), 60, hero);
    }

    // Adds the shadow of a loop to the ground.
    private void AddShadow(SceneObject part, int side, float size, float turn) =>
        part.Sized(size, new(0, -5.6f, 0), turn * side).DrawCurved(1, paints.Shadow, Lace.Loop(side));

    // The knot of the bow is a face. In the second bar, it opens its eyes.
    private void OpenTheEyes(SpringPage page)
    {
        var (sleeps, wakes) = Change(page, 1);
        foreach (var (part, isAwake) in new[] { (sleeps, false), (wakes, true) })
        {
            foreach (var side in Pages.Sides) lace.AddLoop(part.Sized(1.7f, new(0, 5, 0), 20 * side), 10, side);
            moth.AddHead(part.Sized(isAwake ? 1.12f : 0.9f, new(0, 4.4f, 0)), 30, isAwake);
        }
    }

    // The moth flies. In the third bar, it sees its boots.
    private void Fly(SpringPage page)
    {
        var (flies, sees) = Change(page, 2);
        moth.Add(flies.Sized(0.8f, new(0, 4, 0)), 10, page.Taps);
        foreach (var side in Pages.Sides)
        {
            AddShadow(flies, side, 0.8f, 20);
            AddShadow(flies, side, 0.6f, -36);
        }

        moth.Add(sees.Sized(0.6f, new(0.2f, 5.2f, 0), -50), 20, page.Taps);
        boot.AddRow(sees, 4, 0.5f, -1.6f, false, -16, -12, -8, -4, 0, 4, 8, 12, 16);
    }

    // The moth rests in a field of hair. In the third bar, the field is the back of a young caterpillar, which wears the boots.
    private void FindTheYoung(SpringPage page)
    {
        var (rests, walks) = Change(page, 2);
        young.AddCords(rests, 0, Enumerable.Range(-18, 37).Select(static i => Cord.Hanging(new(1.1f * i, 12), new(0.6f, -24), 0.5f)));
        moth.Add(rests.Sized(0.6f, new(0.4f, 4.4f, 0), 20), 20, page.Taps);

        walks.Draw(0, paints.Sky, Outlines.Box(-40, 40, -20, 20));
        AddWalker(walks, young, -1.4f, hasBows: false);
        moth.Add(walks.Sized(0.36f, new(1.6f, 7, 0), -10), 50, page.Taps);
    }

    // The moth lifts the hair from the eyes of the young caterpillar. In the third bar, it is a bow in this hair.
    private void LiftTheHair(SpringPage page)
    {
        var (lifts, ties) = Change(page, 2);
        young.AddBody(lifts, 4, 6, new(-24, 3.6f), new(-16, 5), new(-10, 3.6f), new(-3, 3.8f));
        young.AddUncovered(lifts.Sized(0.74f, new(-1.6f, 1.6f, 0)), 20, new(0.8f, 5.8f));
        moth.Add(lifts.Sized(0.37f, new(-0.9f, 7.2f, 0)), 50, page.Taps);

        // The path is in the hair.
        young.AddBack(ties.Sized(1.9f, new(0, -0.8f, 0)), 20);
        moth.AddBow(ties.Sized(0.6f, new(0, 5.6f, 0)), 40);
    }

    // The moth ties up the hair, and the young caterpillar sees.
    private void TieTheFringe(SpringPage page)
    {
        var (down, tied) = Change(page, 2);
        AddTail(page.Root, young, -1.8f);
        young.AddFront(down.Sized(1.06f, new(0, 3.6f, 0)), 10, Fringe.Down);
        moth.AddBow(down.Sized(0.46f, new(0, 7.4f, 0)), 30);
        young.AddFront(tied.Sized(1, new(0, 3.5f, 0)), 10, Fringe.Tied);
        moth.AddBow(tied.Sized(0.4f, new(Mop.Knot + new Vector2(0, 3.5f), 0)), 30);
    }

    // The young caterpillar looks at its boot. The path is the lacing of the boot, and at the last note, the line becomes its bow.
    private void TieTheBoot(SpringPage page)
    {
        const float size = 2, rim = 1.2f;
        foreach (var x in new[] { -15, -9, 9, 15 }) boot.AddFront(page.Root.Sized(1, new(x, rim, 0)), 20, hasBow: true);
        boot.AddFront(page.Root.Sized(size, new(0, rim, 0)), 20);
        young.AddFront(page.Root.Sized(0.7f, new(0, 4.6f, 0)), 40, Fringe.Tied);
        moth.AddBow(page.Root.Sized(0.3f, new(0.7f * Mop.Knot + new Vector2(0, 4.6f), 0)), 90);
        // The line stops a little later than the song.
        var tied = course.Song.End + 3.5 * beat;
        TieTheLine(page.Root, tied, new(0, -4.8f), new(2.5f, -3.2f), new(-2.5f, -1.4f), new(2.5f, 0.4f), new(0, 0.4f));
        var bow = page.Root.Part("Bow", new(0, -0.2f, 0)).Grows(tied + 0.5, 0.25f);
        foreach (var side in Pages.Sides) lace.AddLoop(bow.Sized(0.56f, default, -6 * side), 50, side);
        cocoon.Add(bow.Sized(0.16f), 60);
    }

    // Lets the lace go on from the end of the line, from one eyelet of the boot to the next.
    private void TieTheLine(SceneObject root, double time, params IReadOnlyList<Vector2> eyelets)
    {
        const float width = 0.6f, seconds = 0.12f;
        foreach (var (i, (from, to)) in eyelets.Zip(eyelets.Skip(1)).Index())
        {
            var way = to - from;
            var strip = root.Part("Strip", new(from, 0), new(0, 0, MathF.Atan2(-way.X, way.Y) / Maths.Radians))
                .Flows(time + seconds * i, seconds, isUpwards: true);
            lace.Add(strip, 28 + 3 * i, 1, new(0, -width / 2, width), new(0, way.Length() + width / 2, width));
        }
    }
}
