using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the cocoon and of the moth. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The cocoon hangs above the empty boots, which fall off one after another.
    private void LoseTheBoots(SpringPage page)
    {
        const float ground = -4.2f, size = 0.4f, middle = 4.2f;
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        lace.Add(page.Root, 2, 1, new(0, 20, 0.6f), new(0, 8, 0.6f));
        cocoon.Add(page.Root.Part("Cocoon", new(0, middle, 0)).Scales(new(1.04f, 0.97f, 1), After(page, 1), After(page, 3)).Sized(0.76f), 30);
        for (var i = 0; i < 8; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            // The lowest boots fall first, and land farthest from the middle in wide windows.
            var stuck = new Vector3(2.1f * side, middle - 1.6f + 1.4f * (i / 2), 0);
            var lands = new Vector3((2 + 2.9f * (i / 2)) * side, ground + LacedBoot.Height * size, 0);
            boot.Add(page.Root.Part("Boot", lands).Rises(After(page, 0.25 + 0.5 * i), stuck - lands, 0.25f, Ease.InQuad).Sized(size * side), 4);
        }
    }

    // Only the nose looks out of the cocoon. In the third bar, the caterpillar looks out, too, and sees the ends of the lace.
    private void StickOutTheNose(SpringPage page)
    {
        const float ground = -5.4f;
        var (smells, looks) = Change(page, 2);
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        // In wide windows, the empty boots stand around the cocoon.
        foreach (var side in Pages.Sides) boot.AddRow(page.Root.Sized(side), 4, 0.72f, ground, -15.4f, -10.4f);
        cocoon.Add(smells.Sized(1.7f, new(0, 8.4f, 0)), 10);
        smells.Draw(60, paints.Boot, Outlines.Oval(0, 3.4f, 3, 2.8f));
        cocoon.Add(looks.Sized(1.2f, new(0, 5.4f, 0)), 10);
        looks.Draw(49, paints.Fur, Outlines.Oval(0, 5, 6.4f, 5.6f));
        hero.AddSmoothHead(looks.Sized(1.25f, new(-0.4f, 4.9f, 0)), 50, Mood.Worried);
        foreach (var i in new[] { 2, 3 }) cocoon.AddWinding(looks.Sized(1.2f, new(0, 5.4f, 0)), 60 + 3 * i, i);
    }

    // The empty boots pull both ends of the lace, and the cocoon becomes a knot.
    private void PullTheEnds(SpringPage page)
    {
        const float ground = -3.8f, size = 0.56f;
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        var (loose, tight) = Change(page, 2);
        foreach (var (part, lean, high) in new[] { (loose, 8, 3f), (tight, 26, 4) })
            foreach (var side in Pages.Sides)
            {
                for (var i = 0; i < 4; i++)
                    boot.Add(part.Part("Boot", new((4.3f + 2.6f * i) * side, ground, 0), new(0, 0, -lean * side))
                        .Answers(PlayedNote.At(page.Taps), pull => (pull.turn, pull.release) = (new(0, 0, -10 * side), 0.3f))
                        .Sized(-size * side, new(0, LacedBoot.Height * size, 0)), 10 + 8 * (i % 2));
                lace.Add(part, 4, 1, new(0, high, 0.7f), new(5 * side, ground + 3, 0.7f), new(20 * side, ground + 3, 0.7f));
            }

        hero.AddSmoothHead(loose.Sized(0.94f, new(1.9f, 4.4f, 0)), 30, Mood.Worried);
        cocoon.Add(loose.Sized(0.7f, new(-2, 4, 0), 90), 40);
        cocoon.Add(tight.Sized(0.6f, new(0, 4, 0)), 40);
        hero.AddSmoothHead(tight.Sized(1.2f, new(0, 4, 0)), 80, Mood.Strains);
    }

    // One loop after the other comes out of the knot.
    private void TieTheBow(SpringPage page)
    {
        const float high = 1.4f;
        lace.Add(page.Root, 2, 1, new(-40, high, 1), new(40, high, 1));
        var knot = page.Root.Part("Knot", new(0, high, 0));
        foreach (var (i, side) in Pages.Sides.Index())
            lace.AddLoop(knot.Part("Loop", default, new(0, 0, 52 * side)).Grows(After(page, i == 0 ? 0.25 : 2), 0.2f).Sized(0.98f), 10 + 5 * i, side);
        hero.AddSmoothHead(knot.Sized(1.1f), 60, Mood.Worried);
    }

    // The caterpillar is the knot of a bow, and then the loops are its wings.
    private void SpreadTheWings(SpringPage page)
    {
        var (bow, wings) = Change(page, 2);
        foreach (var side in Pages.Sides)
        {
            lace.AddEnd(bow, 2, 1, new(0.4f * side, 4, 1.4f), new(2.4f * side, 0, 1.4f), new(4 * side, -4, 1.4f), new(4.4f * side, -8, 1.4f));
            lace.AddLoop(bow.Sized(0.8f, new(0, 4.4f, 0), 8 * side), 10, side);
        }

        hero.AddSmoothHead(bow.Sized(1, new(0, 4.4f, 0)), 60, Mood.Proud);
        moth.Add(wings.Sized(0.94f, new(0, 3.6f, 0)), 10, page.Taps);
    }

    // The moth comes back for its boots. In the third bar, it wears them and tries to take off, and its legs get long.
    private void FlyInBoots(SpringPage page)
    {
        const float ground = -3.4f, size = 0.44f, hip = 4.8f, rim = ground + LacedBoot.Height * size;
        Meadow.Add(page.Root, 0, paints, ground + 0.8f, 10);
        var (comes, strains) = Change(page, 2);
        boot.AddRow(comes, 4, 0.7f, ground, -14, -9, -4, 2.6f, 7.6f, 12.6f);
        moth.Add(comes.Sized(0.86f, new(-1.8f, 6, 0), -56), 40, page.Taps, Mood.Wonders);

        foreach (var (i, x) in new[] { -4.2f, -3, 1.2f, 2.4f }.Index())
        {
            strains.Draw(4, paints.Fur, Ink.Stroke(new(0.1f * x, hip, 0.5f), new(x, rim - 0.2f, 0.5f)));
            boot.Add(strains.Sized(size, new(x, rim, 0)), 14 - 8 * (i % 2), isFar: i % 2 == 1);
        }

        moth.Add(strains.Sized(0.6f, new(0, hip + 1.4f, 0)), 40, page.Taps, Mood.Strains);
    }

    // The moth leaves its boots behind. In the third bar, a young caterpillar finds them.
    private void LeaveTheBoots(SpringPage page)
    {
        const float ground = -3.8f;
        var (flies, finds) = Change(page, 2);
        moth.Add(flies.Sized(1, new(-0.4f, 5.4f, 0), 24), 40, page.Taps);
        foreach (var (x, y, turn) in new[] { (-3.9f, -0.6f, 35), (3.6f, 0.6f, -50), (-9, 4, -80), (10, -2, 30), (14, 6, -20), (-14, -2, 60) })
            boot.Add(flies.Part("Boot", new(x, y, 0), new(0, 0, turn)).Sways(0, 2 * beat, -1, new(0, 0, 8)).Sized(0.66f, new(0, 2, 0)), 60);

        Meadow.Add(finds, 0, paints, ground + 0.8f, 10);
        boot.AddRow(finds, 4, 0.6f, ground, -11.4f, -7.6f, -3.8f, 2, 5.8f, 9.6f);
        young.AddBody(finds, 2, 0, (0.4f, 0.6f), new(-3.8f, -1, 2.2f), new(-3.4f, 3, 2.6f), new(-1, 5.8f, 2.8f), new(1.6f, 5, 2.6f));
        young.AddHead(finds.Sized(0.8f, new(2.2f, 3.8f, 0), -30), 50, Mood.Wonders, 0);
    }

    // The young caterpillar sees that its boot has no bow. In the third bar, the moth comes.
    private void MeetTheYoung(SpringPage page)
    {
        var (sees, meets) = Change(page, 2);
        Meadow.Add(sees, 0, paints, -2.6f, -10);
        young.AddBody(sees, 80, 0, default, new(14, 8, 6), new(8, 7.6f, 6), new(3.8f, 6.6f, 5.6f));
        young.AddHead(sees.Sized(-1.4f, new(2, 6, 0), 30), 90, Mood.Worried, 0);
        boot.Add(sees.Sized(-0.7f, new(-2, 0.6f, 0)), 110);

        moth.Add(meets.Sized(-1.2f, new(2.4f, 2.8f, 0)), 4, page.Taps);
        young.AddBody(meets, 40, 0.2f, default, new(-12, -4, 3.4f), new(-7, -2.4f, 3.4f), new(-4.4f, 0, 3.4f), new(-3.6f, 2.4f, 3));
        young.AddHead(meets.Sized(0.9f, new(-3.2f, 3, 0), 24), 50, Mood.Wonders, 0);
    }

    // The young caterpillar looks out of a boot. The moth is its bow, and at the last note, the line becomes its lace.
    private void TieTheLastBoot(SpringPage page)
    {
        const float size = 1.3f;
        var (rim, end) = (new Vector2(-2.2f, 2), course.Song.End);
        Meadow.Add(page.Root, 0, paints, -4.4f, 10);
        young.AddBody(page.Root, 4, 0, default, new(rim.X, rim.Y - 3, 3.4f), new(rim.X, rim.Y + 2, 3.4f));
        // The line stops a little later than the song.
        var tied = end + 3.5 * beat;
        young.AddHead(page.Root.Shown(0, tied).Sized(1, new(rim.X + 0.2f, rim.Y + 3, 0)), 10, Mood.Wonders, 0.2f);
        young.AddHead(page.Root.Shown(tied).Sized(1, new(rim.X + 0.2f, rim.Y + 3, 0)), 10, Mood.Proud, 0.2f);
        boot.Add(page.Root.Sized(size, new(rim, 0)), 20);
        var knot = new Vector2(1, 0.3f);
        var bow = page.Root.Part("Moth", new(knot, 0)).Rises(After(page, 0.25), new(0, 12, 0), 0.25f).Part("Leans", default, new(0, 0, -14));
        foreach (var side in Pages.Sides) lace.AddLoop(bow.Sized(0.54f), 40, side);
        hero.AddSmoothHead(bow.Sized(0.62f), 50, Mood.Proud);
        TieTheLine(page.Root, tied, new(-0.5f, -4.8f), rim + size * new Vector2(3.2f, -3), rim + size * new Vector2(1.4f, -2.9f), knot);
    }

    // Lets the lace go on from the end of the line, from one corner to the next.
    private void TieTheLine(SceneObject root, double time, params IReadOnlyList<Vector2> corners)
    {
        const float width = 0.6f, seconds = 0.12f;
        foreach (var (i, (from, to)) in corners.Zip(corners.Skip(1)).Index())
        {
            var way = to - from;
            var strip = root.Part("Strip", new(from, 0), new(0, 0, MathF.Atan2(-way.X, way.Y) / Maths.Radians))
                .Flows(time + seconds * i, seconds, isUpwards: true);
            lace.Add(strip, 28 + 3 * i, 1, new(0, -width / 2, width), new(0, way.Length() + width / 2, width));
        }
    }
}
