using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the cocoon, and of the bow that flies to the open boot. Each one lasts four bars.
internal sealed partial class SpringCourse
{
    // The caterpillar hangs on the lace of one boot, tiny and far away. In the third bar, its head is near.
    private void HangOnTheLace(SpringPage page)
    {
        const float top = 11, length = 8;
        var (far, near) = Change(page, 2);
        var hangs = far.Part("Top", new(0, top, 0)).Sways(0, 2 * beat, -1, new(0, 0, 4));
        hangs.Draw(0, paints.Lace, Ink.Stroke(new(0, 0, 0.3f), new(0, -length - 0.2f, 0.3f)));
        hangs = hangs.Sized(0.34f, new(0, -length, 0));
        hero.AddLeg(hangs.Part("Boot", new(0, -6.6f, 0), new(0, 0, 180)), 2, 1.6f, 0.7f);
        hero.Add(hangs, 10, 3, new(0, -0.6f), 1, new(0, -5.4f, 2), new(-0.4f, -6.6f, 3), new(0.3f, -8.4f, 3.2f), new(0, -11, 4));

        var head = near.Part("Top", new(0, top, 0), new(0, 0, 180)).Sways(0, 2 * beat, -1, new(0, 0, 5));
        hero.AddHead(head.Sized(2, new(0, 7, 0)), hero.AddBody(head, 2, new(0, -6, 5.4f), new(0, 4, 5.4f)), new(0, 0.6f, -12), 1);
    }

    // Every half bar, the lace goes around the caterpillar once more, until it is a cocoon.
    private void SpinTheCocoon(SpringPage page)
    {
        var hangs = page.Root.Part("Cocoon", new(0, 13.2f, 0)).Sways(0, 2 * beat, -1, new(0, 0, 1.6f)).Part("Hangs", new(0, -12, 0));
        var neck = hero.AddBody(hangs, 2, new(0, -4, 5.4f), new(0, 0, 6.4f));
        hero.AddHead(hangs.Sized(1.6f, new(0, 3.4f, 0)), neck, new(0, -0.6f, 12), -0.2f);
        hangs.AddLace(0, paints, new(0, -1, 1.3f), new(-40, 9, 1.3f));
        hero.AddLeg(hangs.Part("Leg", new(2.2f, 0.4f, 0), new(0, 0, 70)), 40, 1.5f, 0.38f);
        foreach (var (i, (y, width)) in new[]
            { (-5.2f, 5), (-3.5f, 6.2f), (-1.8f, 6.8f), (-0.1f, 7.1f), (1.6f, 7.2f), (6.7f, 5.6f), (3.3f, 7.1f), (5, 6.6f) }.Index())
            hangs.Part("Winding", new(-width / 2, y, 0), new(0, 0, -90)).Flows(After(page, 0.5 * i), 0.15f, isUpwards: true)
                .AddWinding(60 + 2 * i, paints, width);
    }

    // The page is dark. Only the eyes of the caterpillar are visible.
    private void WaitInTheDark(SpringPage page)
    {
        var eyes = page.Root.Part("Eyes", new(0, 4, 0)).Steps(new(1.4f, 0, 0), After(page, 2)).Steps(new(-2.8f, 0, 0), After(page, 3));
        foreach (var side in Pages.Sides) eyes.DrawCurved(0, paints.Skin, Oval(1.5f * side, 0, 1.3f, 1.6f));
    }

    // The lace with the cocoon is taut. In wide windows, the boots pull at both ends. One loop after the other comes out of the cocoon, which gets smaller.
    private void PullTheEnds(SpringPage page)
    {
        const float ground = -1.4f, height = 2.4f, size = 0.68f;
        page.Root.Draw(0, paints.Field, Box(-40, 40, -40, ground));
        page.Root.AddLace(1, paints, new(-40, height, 1), new(40, height, 1));
        var (first, second) = (After(page, 1), After(page, 3));
        var knot = page.Root.Part("Knot", new(0, height, 0));
        foreach (var (i, side) in Pages.Sides.Index())
        {
            for (var n = 0; n < 8; n++)
                page.Root.Part("Boot", new((8.4f + 2.6f * n) * side, ground + 5.4f * size, 0), new(0, 0, 10 * side))
                    .Answers(PlayedNote.At(page.Taps), pull => (pull.turn, pull.release) = (new(0, 0, 10 * side), 0.3f))
                    .Sized(size * side).AddBoot(2 + 6 * (n % 2), paints);
            knot.Part("Loop", default, new(0, 0, 40 * side)).Grows(i == 0 ? first : second, 0.2f).Sized(0.86f).AddLoop(20, paints, side);
        }

        hero.AddBall(knot.Scales(new(0.64f, 0.64f, 1), first, second).Sized(1.14f), 24);
    }

    // The bow is as large as the page, and its ends hang down on both sides of the path. In the third bar, the loops rise, and are wings.
    private void SpreadTheWings(SpringPage page)
    {
        var (bow, wings) = Change(page, 2);
        bow = bow.Part("Bow", new(0, 4, 0));
        foreach (var side in Pages.Sides)
        {
            bow.AddLace(0, paints, new(0.4f * side, 0, 1.4f), new(2.6f * side, -4, 1.6f), new(4 * side, -9, 1.6f), new(4.2f * side, -16, 1.6f));
            bow.Sized(0.76f).AddLoop(1, paints, side);
            // In wide windows, the lace goes around the page as around a parcel.
            bow.AddLace(0, paints, new(5 * side, -0.2f, 1.2f), new(40 * side, -0.2f, 1.2f));
        }

        butterfly.AddKnot(bow, 5);
        butterfly.Add(wings.Sized(0.76f, new(0, 3.4f, 0)), 0, page.Taps);
    }

    // The sixteen boots stand on two shelves. In the third bar, all of them run away, except for the only one that is still open.
    private void FindTheOpenBoot(SpringPage page)
    {
        const float wide = 4.45f, size = 0.6f;
        foreach (var (row, y) in new[] { 6.8f, 0.8f }.Index())
        {
            page.Root.Draw(0, paints.Field, Box(-40, 40, y - 5.7f * size - 0.5f, y - 5.7f * size));
            for (var column = 0; column < 8; column++)
            {
                var isOpen = (row, column) == (1, 4);
                var boot = page.Root.Part("Boot", new(wide * (column - 3.5f) - 0.9f, y, 0));
                if (!isOpen) boot.Leaves(After(page, 2), new(40, 0, 0), 0.3f);
                boot.Sized(size).AddBoot(2, paints, !isOpen);
            }
        }
    }

    // The butterfly flies high above an empty page, and the rest of its lace hangs down. In the third bar, it turns to the other side.
    private void FlyAway(SpringPage page)
    {
        var (left, right) = Change(page, 2);
        AddFlight(left, new(-2, 5.6f), 0.4f, page.Taps);
        AddFlight(right, new(1.4f, 5.2f), 0.5f, page.Taps);
    }

    private void AddFlight(SceneObject part, Vector2 place, float size, double[] notes)
    {
        part.AddEnd(0, paints, new(place, 0.3f), new(1.2f * place.X, 0.5f * place.Y, 0.3f), new(0.2f * place.X, 0.4f, 0.3f), new(0.5f * place.X, -1.6f, 0.3f));
        butterfly.Add(part.Sized(size, new(place, 0), -5 * place.X), 2, notes);
    }

    // A boot is as large as the page. In the second bar, the butterfly lands on it, and is its bow. At the last note, a young caterpillar looks out.
    private void TieTheLastBoot(SpringPage page)
    {
        const float size = 1.48f;
        var (rim, end) = (new Vector2(-2.3f, 1.8f), course.Song.End);
        for (var i = -1; i <= 1; i++)
        {
            var place = new Vector3(rim.X + 12 * i, rim.Y, 0);
            var young = page.Root.Part("Young", place).Comes(end, new(0, -5, 0), 0.2f);
            hero.AddHead(young.Sized(1.1f, new(0, 3, 0)), hero.AddBody(young, 2, new(0, -3, 3.8f), new(0, 1.4f, 3.8f)), new(0.4f, 0.3f), 0.7f);
            page.Root.Sized(size, place).AddBoot(40, paints, isLaced: i != 0);
        }

        var knot = rim + size * new Vector2(1.9f, -1.2f);
        // The line stops a little later than the song.
        TieTheLine(page.Root, end + 3.5 * beat, new(-0.5f, -4.8f), rim + size * new Vector2(3.2f, -3), rim + size * new Vector2(1.2f, -2.6f), knot);
        var flies = page.Root.Part("Butterfly", new(knot, 0)).Rises(After(page, 0.25), new(0, 8, 0), 0.25f);
        butterfly.AddBow(flies.Sized(0.5f), 60);
    }

    // Lets the lace go on from the end of the line, from one corner to the next.
    private void TieTheLine(SceneObject root, double time, params IReadOnlyList<Vector2> corners)
    {
        const float width = 0.56f, seconds = 0.12f;
        foreach (var (i, (from, to)) in corners.Zip(corners.Skip(1)).Index())
        {
            var way = to - from;
            root.Part("Strip", new(from, 0), new(0, 0, MathF.Atan2(-way.X, way.Y) / Maths.Radians)).Flows(time + seconds * i, seconds, isUpwards: true)
                .Draw(50, paints.Lace, Box(-width / 2, width / 2, 0, way.Length() + width / 2));
        }
    }
}
