/*
 * Builds one page for each phrase from 6 to 10, as a picture that changes its meaning at the start
 * of a bar. Each method gets its page from Page and its times from Bar, then hangs what vanishes
 * on Shown(0, time), what appears on Shown(time), and what stays on the page itself. The trick
 * works because shapes of both states share points, places or paint, so a change to one state
 * often needs the same change in the other. Higher layers cover lower ones, and the kitten lies
 * above them all.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures of the last five phrases.
internal sealed partial class CrystalCourse
{
    // Distance of the last page. The end of the path lies before it, at the bell of the cat.
    private const float LastPage = 92;

    // A cave with a hill before its entrance. Its stalactites turn white, and the cave bites.
    private void BiteWithTheCave()
    {
        // Bar counts from 1, so Bar(6, 3) lies two bar lengths after the start of the phrase.
        var (page, bites) = (Page(6), Bar(6, 3));
        page.Shown(0, bites).Draw(0, paints.Moon, Oval(1.6f, 4, 3, 3));
        var hill = page.Part("Hill", default).Steps(new(0, 1, 0), Bar(6, 2));
        hill.Draw(1, paints.Pink, Oval(0, -9, 15, 15.6f));
        // The kitten is a child of the hill, so the step of the hill carries it along.
        AddKitten(hill, 6, new(-2.6f, -1.9f), 0.9f, Sits);
        foreach (var isUpper in new[] { true, false })
        {
            // The lower jaw is the upper one turned by 180 degrees. The turn also swaps left and
            // right, which does not show, as the gums are symmetric and the teeth stand in pairs.
            var jaw = page.Part("Jaw", new(0, isUpper ? 8 : -8.4f, 0), new(0, 0, isUpper ? 0 : 180)).Steps(new(0, -1.9f, 0), bites);
            // The gums are sampled at whole x from -18 to 18. Gum(18) is 0.6 - 0.028 * 324 =
            // -8.47, which nearly meets the corners at -9, so the edge runs on without a visible
            // step.
            jaw.Draw(4, paints.Fur, Ink.Shape([new(-24, 14, 0), new(-24, -9, 0), .. Enumerable.Range(-18, 37).Select(static x => new Vector3(x, Gum(x), 0)),
                new(24, -9, 0), new(24, 14, 0)]));
            foreach (var side in Pages.Sides)
            {
                AddTooth(jaw, side * 3.8f, 1.5f, isUpper ? 6.8f : 4.6f);
                AddTooth(jaw, side * 0.8f, 0.7f, isUpper ? 2.4f : 1.4f);
                foreach (var (x, length) in new[] { (7.4f, 3.4f), (10.4f, 2.8f), (13, 2) }) AddTooth(jaw, side * x, 1.3f, length);
            }
        }

        void AddTooth(SceneObject jaw, float x, float half, float length)
        {
            // The root reaches 1 above the gum and lies on a lower layer than the jaw, which hides
            // it, so no gap opens where the gum slopes.
            var tooth = jaw.Part("Tooth", new(x, Gum(x), 0));
            var outline = Ink.Shape([new(-half, 1, 0), .. Curve(new(-half, 0.3f, 0), new(-0.8f * half, -0.4f * length, 0), new(0, -length, 0),
                new(0.8f * half, -0.4f * length, 0), new(half, 0.3f, 0)), new(half, 1, 0)]);
            // Until the bite, the tooth has the paint of the jaw and looks like a part of the
            // rock. The same outline then returns in the paint of the moon, so only the colour
            // changes.
            tooth.Shown(0, bites).Draw(2, paints.Fur, outline);
            tooth.Shown(bites).Draw(3, paints.Moon, outline);
        }

        // Returns the height of the gums, which bend towards the corners of the mouth.
        static float Gum(float x) => 0.6f - 0.028f * x * x;
    }

    // A wooded mountain bristles, and then stands up. It is the cat, which arches its back above the path.
    private void ArchTheMountain()
    {
        var (page, bristles, arches) = (Page(7), Bar(7, 2), Bar(7, 3));
        AddLand(page, 0, (-18, 2), (-11, 5), (-6, 3), (2, 5), (8, 2.4f), (14, 5), (22, 2));
        // These points shape both the mountain top and the back of the cat, and also place the
        // trees and the spikes. Sharing them keeps the skyline in place when one replaces the
        // other.
        Vector3[] back = [new(-4.7f, 1, 0), new(-3.2f, 4.6f, 0), new(-0.6f, 6.4f, 0), new(2, 5, 0), new(3.6f, 2, 0)];
        var (mountain, cat) = (page.Shown(0, arches), page.Shown(arches));
        mountain.Draw(2, paints.Fur, Ink.Shape([new(-30, -20, 0), .. Curve([new(-30, -9, 0), new(-16, -7, 0), new(-9, -4, 0), .. back, new(8, -4, 0),
            new(16, -7.4f, 0), new(30, -9, 0)]), new(30, -20, 0)]));
        // In a wide window, the mountain has paws.
        foreach (var side in Pages.Sides)
        {
            mountain.Draw(2, paints.Fur, Oval(12.4f * side, -8.2f, 7.4f, 5.4f));
            // The third number of a point in a stroke is its width, so these lines taper upwards
            // from 0.3 to 0.04.
            foreach (var x in new[] { 11.4f, 13.4f }) mountain.Draw(3, paints.Coat, Ink.Stroke(new(x * side, -9.6f, 0.3f), new(x * side, -7.4f, 0.04f)));
        }

        // The first curve goes up one leg, over the back and down the other leg. The second
        // returns under the belly from right to left, which leaves the arch between the legs open.
        cat.Draw(2, paints.Fur, Ink.Shape([.. Curve([new(-4.7f, -7.6f, 0), new(-4.6f, -5, 0), new(-5.2f, -2, 0), .. back, new(4.4f, -1.6f, 0),
            new(4.4f, -5, 0), new(4.3f, -7.6f, 0)]),
            .. Curve(new(2.4f, -7.6f, 0), new(2.5f, -5.4f, 0), new(2.2f, -2, 0), new(1, 0.6f, 0), new(-0.6f, 1.4f, 0), new(-2.2f, 0.2f, 0), new(-3, -2.6f, 0),
            new(-3, -5.4f, 0), new(-2.9f, -7.6f, 0))]));
        foreach (var x in new[] { -3.5f, 3.6f }) cat.Draw(2, paints.Fur, Oval(x, -7.1f, 2.7f, 1.7f));
        cat.Draw(2, paints.Fur, Oval(-3.5f, 2.4f, 2.4f, 4));
        var slopes = Curve([new(-9, -4, 0), .. back, new(8, -4, 0)]);
        // Takes every eighth point and leaves out the ends of the slope. The trees lie one layer
        // behind the mountain, so only what rises above its edge shows.
        for (var i = 5; i < slopes.Length - 5; i += 8)
            mountain.Part("Tree", slopes[i]).Scales(new(1.1f, 1.7f, 1), bristles).Draw(1, paints.Fur, "-0.5,-1 0.5,-1 0,1.2");
        var ridge = Curve(back);
        for (var i = 14; i < ridge.Length - 6; i += 8)
        {
            // The neighbours on both sides give the direction of the back at this point. The
            // bounds of the loop keep i - 1 and i + 1 inside the array.
            var along = ridge[i + 1] - ridge[i - 1];
            // The angle is turned into degrees, so that the spike stands square to the back: 0
            // where the back is level, and 45 where it climbs at 45 degrees.
            cat.DrawAt(1, paints.Fur, "-0.5,-0.5 0.5,-0.5 0,1.4", new(ridge[i].X, ridge[i].Y), 1, MathF.Atan2(along.Y, along.X) / Maths.Radians);
        }

        var tail = Curve(new(-3.6f, -0.6f, 2.2f), new(-4.6f, 2.4f, 1.8f), new(-4.3f, 5.6f, 1.5f), new(-4.7f, 8.6f, 1.3f));
        cat.Draw(2, paints.Fur, Ink.Stroke(tail));
        // Repaints the last sixth of the same curve, so it must get the spine from which the tail
        // was drawn.
        AddTip(cat, 3, tail);
        AddStars(page, 3, (-1.4f, 3.8f, 0.3f), (-3.9f, -1.4f, 0.24f), (3.4f, -4.4f, 0.24f));
        page.AddMarks(3, paints.Coat, (0.6f, 3.6f, -20));
        // Hangs on the page and not on the mountain or the cat, so the kitten keeps walking on the
        // summit while they change places.
        AddKitten(page, 7, new(-0.6f, 7.3f), 0.8f, Walks);
        AddHead(cat.Part("Head", new(1.9f, 1.5f, 0)).Sized(0.6f, default, -6), 4);
    }

    // A pink flower stands in the grass, which the wind bends. The flower turns out to be a nose, and the blades are the whiskers beside it.
    private void RaiseTheWhiskers()
    {
        var (page, sniffs) = (Page(8), Bar(8, 3));
        AddStars(page, 0, (-3.9f, 8.8f, 0.24f), (4.4f, 7.6f, 0.3f), (8, 9, 0.2f), (-9, 8, 0.3f), (14, 7.6f, 0.24f), (-15, 6, 0.2f));
        var hill = Curve(new(0, -0.6f, 0), new(2, -0.7f, 0), new(5, -1.8f, 0), new(9, -4.8f, 0), new(16, -8, 0), new(24, -9, 0));
        // Twofold takes the right half of an outline, from the middle round to the middle. The
        // hill is stored from the middle outwards, so it is reversed to lead back from the right
        // edge.
        page.Draw(1, paints.Shade, Ink.Shape(Twofold([new(0, -14, 0), new(24, -14, 0), .. hill.Reverse()])));
        foreach (var side in Pages.Sides)
            page.AddTufts(1, paints.Shade, [.. hill.Select(corner => Mirrored(corner, side))], 1.1f * side, 0.1f, 0.34f, 0.6f);
        var meadow = page.Shown(0, sniffs);
        // Flips the whole meadow of blades about x = 0, places included: the blade that grows at x
        // = -5 and bends to the right then grows at x = 5 and bends to the left.
        var grass = meadow.Part("Grass", default).Scales(new(-1, 1, 1), Bar(8, 2));
        foreach (var (x, y, size) in new[] { (-5, -2.4f, 0.9f), (-3.7f, -2, 0.6f), (1, -1.4f, 1), (2.2f, -1.6f, 0.7f), (4.9f, -2.6f, 0.8f),
            (-8, -5, 1.3f), (-11.6f, -7.4f, 1.6f), (-15.4f, -9, 1.4f), (7, -4.6f, 1.2f), (10, -6.6f, 1.6f), (13.6f, -8.4f, 1.3f) })
            grass.Sized(size, new(x, y, 0)).Draw(0, paints.Moon, Ink.Stroke(Curve(new(0, 0, 0.9f), new(0.2f, 3.4f, 0.7f), new(1.5f, 6.6f, 0.4f),
                new(4.2f, 9, 0.02f))));
        meadow.Draw(3, paints.Moon, Ink.Stroke(new(0, 5, 0.28f), new(0, -0.8f, 0.36f)));
        // Only the petals belong to the meadow. The heart of the flower is the nose, which is
        // added to the page below.
        meadow.Draw(5, paints.Pink, "-2.62,7 -2.4,9.2 -1.2,7.8 0,9.6 1.2,7.8 2.4,9.2 2.62,7");
        foreach (var side in Pages.Sides)
            foreach (var (i, end) in new[] { 5f, 0.6f, -3.4f }.Index())
            {
                // Each lower whisker starts 0.3 further out and 1.3 further down, and takes 0.1
                // longer to settle. On the right, the last one starts at (2.5, 1.8) and ends at
                // (15.5, -1.6). The sign of the turn keeps both sides mirror images.
                var whisker = page.Shown(sniffs).Part("Whisker", new((1.9f + 0.3f * i) * side, 4.4f - 1.3f * i, 0))
                    .Answers(Taps(8), twitch => (twitch.turn, twitch.release) = (new(0, 0, 5 * side), 0.6f + 0.1f * i));
                whisker.Draw(3, paints.Moon, Ink.Stroke(Curve(new(0, 0, 0.5f), new(1.6f * side, 0.2f * end, 0.44f), new(5 * side, 0.55f * end, 0.3f),
                    new(13 * side, end, 0.03f))));
                whisker.Draw(4, paints.Moon, Oval(0, 0, 0.6f, 0.6f));
            }

        // Belongs to the page, so it is there before and after the change. When the petals and the
        // stem vanish, the same shape reads as a nose.
        page.Part("Nose", default).Answers(Taps(8), static sniff => (sniff.move, sniff.release) = (new(0, 0.6f, 0), 0.45f)).Draw(5, paints.Pink,
            Blob(1, (-2.6f, 7.6f), (0, 8), (2.6f, 7.6f), (2.7f, 6.6f), (1, 4.9f), (0, 4.4f), (-1, 4.9f), (-2.7f, 6.6f)));
        var face = page.Shown(sniffs);
        // Takes the place of the stem. Its upper end at 5 is hidden by the nose, which reaches
        // down to 4.4 on the layer above.
        face.Draw(4, paints.Moon, Box(-0.14f, 0.14f, 1.2f, 5));
        foreach (var side in Pages.Sides)
            face.Draw(4, paints.Moon, Ink.Stroke(Curve(new(0, 1.3f, 0.28f), new(1.2f * side, 0.5f, 0.34f), new(2.6f * side, 0.5f, 0.3f),
                new(3.7f * side, 1.5f, 0.05f))));
        AddKitten(meadow, 8, new(-3.5f, -1.3f), 1.8f, LooksAway);
        // The size is negative, but AddKitten uses its absolute value for the hop, which is still
        // upwards by 0.7 * 1.1 = 0.77.
        AddKitten(face, 8, new(-3.6f, -2.8f), -1.1f, Leaps);
    }

    // Thick trunks stand beside the path, with the moon between them. A head comes down, and they are legs. A wide window shows all four of them.
    private void StandAmongTheTrees()
    {
        var (page, looks) = (Page(9), Bar(9, 3));
        // The trunks end at -4.6, well below the edge of the land, which lies on the next layer
        // and hides their feet.
        foreach (var (x, width) in new[] { (-14.6f, 1.6f), (-10.4f, 2.2f), (-1.4f, 0.9f), (1.9f, 0.7f), (8, 1.2f), (16.6f, 1.4f) })
            page.Draw(0, paints.Shade, Box(x - width / 2, x + width / 2, -4.6f, 20));
        AddLand(page, 1, (-18, -2.6f), (-6, -1.6f), (4, -2.4f), (18, -1.8f));
        // The front legs share x = 0 and differ by their side, as AddLeg already sets them off
        // from the middle. The others are shifted copies: the one at 5.2 stands between about x =
        // 8 and 9.9 at the height -1.
        foreach (var (x, side) in new[] { (0f, -1), (0, 1), (5.2f, 1), (8.4f, 1) }) AddLeg(page.Part("Leg", new(x, 0, 0)), side);
        AddStars(page, 3, (-4.4f, 1.2f, 0.26f), (4, 7.9f, 0.2f), (-1.4f, 9.2f, 0.26f), (9, 8.6f, 0.3f));
        // The moon stands where the open eye appears.
        page.Shown(0, looks).Draw(1, paints.Moon, Oval(-1.85f, 2.7f, 2.5f, 2.5f));
        var belly = Curve(new(-5.6f, 9, 0), new(-4.9f, 7.2f, 0), new(-2.4f, 6.6f, 0), new(0, 6.7f, 0), new(5, 6.9f, 0), new(10, 6.4f, 0),
            new(15, 7, 0), new(17.4f, 9.4f, 0));
        // Has the layer and paint of the legs, whose tops reach up to 12 and so merge with the
        // body without a seam.
        page.Draw(2, paints.Fur, Ink.Shape([new(-5.6f, 20, 0), .. belly, new(17.4f, 20, 0)]));
        page.AddTufts(2, paints.Fur, belly, -1.7f, 0.56f);
        // The thigh of the hind legs.
        page.Draw(2, paints.Fur, Oval(11, 4, 8.4f, 11));
        // The arc repeats the middle of the oval above and half of its width and height, 8.4 / 2 =
        // 4.2 and 11 / 2 = 5.5, so that the tufts sit on its edge. Change both together.
        page.AddTufts(2, paints.Fur, Arc(new(11, 4), new(4.2f, 5.5f), 40, -60), 1.4f, 0.6f);
        var tail = Curve(new(14, 9, 2), new(16.3f, 6, 1.8f), new(16.6f, 2, 1.7f), new(15.8f, -1.4f, 1.6f), new(16.4f, -4, 1.5f));
        page.Draw(3, paints.Fur, Ink.Stroke(tail));
        AddTip(page, 4, tail);
        // The offset is where the motion starts, so the head comes down from 6 above its place.
        var head = page.Shown(looks).Part("Head", new(0, 4.5f, 0)).Rises(looks, new(0, 6, 0), 0.16f, Ease.OutCubic);
        AddHead(head.Sized(0.95f), 4);
        AddKitten(page, 9, new(3.8f, -3.4f), 0.9f, LooksAway);

        void AddLeg(SceneObject leg, int side)
        {
            var inner = Curve(new(2.5f * side, 12, 0), new(2.8f * side, 4, 0), new(2.8f * side, -2, 0), new(2.5f * side, -5, 0), new(2 * side, -6.6f, 0),
                new(2.4f * side, -7.3f, 0));
            var outer = Curve(new(5 * side, -7.3f, 0), new(5.3f * side, -6.6f, 0), new(4.9f * side, -4.6f, 0), new(4.7f * side, -1, 0),
                new(4.8f * side, 5, 0), new(5.4f * side, 12, 0));
            // The inner edge runs down and the outer edge runs up, so that together they go once
            // round the leg.
            leg.Draw(2, paints.Fur, Ink.Shape([.. inner, .. outer]));
            leg.AddTufts(2, paints.Fur, inner, -1.2f * side, 0.2f);
            // The outer edge is reversed, so both edges are given from the top down, as Cheek
            // does. The opposite signs make the tufts point away from the leg on either side.
            leg.AddTufts(2, paints.Fur, [.. outer.Reverse()], 1.2f * side, 0.5f);
            // The lines between the toes wait for the head, as they would give the legs away while
            // these still pass for trunks.
            foreach (var x in new[] { 3.1f, 4.2f })
                leg.Shown(looks).Draw(3, paints.Shade, Ink.Stroke(new(x * side, -7.4f, 0.24f), new(x * side, -6, 0.04f)));
        }
    }

    // The whole cat sits with its back to the path. At dawn, it turns round. The line rings its bell, and the cat opens its other
    // eye, which is the sun. In the light of day, the cat closes the moon.
    private void OpenTheSun()
    {
        // The tail and the head both use this sway and the same start, which keeps them in step.
        var (end, turns, sway) = (course.Song.End, Bar(10, 2), 2.5f * course.Beat);
        var page = Page(10, LastPage);
        page.Shown(turns).Draw(0, paints.Dawn, Box(-60, 60, -24, 24));
        // Covers the dawn, which stays beneath it, with a box of the same size one layer higher.
        page.Shown(end).Draw(1, paints.Day, Box(-60, 60, -24, 24));
        AddLand(page, 2, (-18, -4.4f), (-9, -5.6f), (0, -5), (9, -5.8f), (18, -4.2f));
        AddFirs(page, 3, (-5.1f, -5.6f, 0.34f), (-5.5f, -5.8f, 0.26f), (-7.2f, -5.7f, 0.5f), (11, -5.7f, 0.46f));
        // The hills at the sides of a wide window are cats, too.
        AddSleeper(page, 2, new(-12, -3.6f, 0), 0.8f, turns, end);
        // The sleepers have the layer and paint of the land, so their heads look like hills. Their
        // eyes open at the end of the song, together with the sun.
        AddSleeper(page, 2, new(14.6f, -4.4f, 0), 0.56f, turns, end);
        var cat = page.Part("Cat", default);
        // The part lies at the root of the tail, and the spine is relative to it, so the sway
        // swings the tail about its root, which is hidden in the body.
        var tail = cat.Part("Tail", new(3, -6.6f, 0)).Sways(course.Phrase(10), sway, 6, new(0, 0, 4));
        var spine = Curve(new(-1, 0.2f, 1.8f), new(2.4f, 0.1f, 1.8f), new(4.4f, 1.8f, 1.7f), new(4.2f, 4.6f, 1.6f), new(5.2f, 7, 1.5f), new(7, 7.6f, 1.2f));
        tail.Draw(3, paints.Fur, Ink.Stroke(spine));
        // The last value is 0.24 on one side and 0.56 on the other, so that the tufts do not stand
        // opposite each other.
        foreach (var side in Pages.Sides) tail.AddTufts(3, paints.Fur, CrystalFur.Beside(spine, side), 1.2f * side, 0.4f + 0.16f * side);
        AddTip(tail, 4, spine);
        var flank = Curve(new(3.2f, -7.8f, 0), new(4.4f, -7.5f, 0), new(4.9f, -6.2f, 0), new(4.5f, -3.6f, 0), new(3.2f, -0.6f, 0), new(2.6f, 2, 0));
        cat.Draw(3, paints.Fur, Ink.Shape(Twofold([new(0, -7.8f, 0), .. flank, new(0, 2, 0)])));
        // The flank was listed from the bottom up for the outline, and is reversed here so that
        // the fur is laid from the top down.
        foreach (var side in Pages.Sides)
            cat.AddTufts(3, paints.Fur, [.. flank.Reverse().Select(corner => Mirrored(corner, side))], 1.3f * side, 0.14f, 0.34f);
        AddStars(cat, 4, (-3, -3.6f, 0.3f), (3.7f, -6.4f, 0.26f));
        foreach (var x in new[] { -2.6f, -1.5f, 1.5f, 2.6f }) cat.Shown(turns).Draw(4, paints.Moon, Ink.Stroke(new(x, -7.8f, 0.16f), new(x, -6.7f, 0.03f)));
        // This band lies above the body on layer 3 and below the head on layer 6. It is visible
        // from the start, while the bell only comes with the turn of the cat.
        cat.Draw(5, paints.Ink, Ink.Stroke(Curve(new(-3.2f, -0.2f, 0.8f), new(-1.8f, -1, 0.8f), new(0, -1.3f, 0.8f), new(1.8f, -1, 0.8f),
            new(3.2f, -0.2f, 0.8f))));
        AddBell(cat.Shown(turns), end);
        var head = cat.Part("Head", new(0, 4.3f, 0)).Sways(course.Phrase(10), sway, 6, new(0, 0, 2));
        // Draws the bare head here instead of calling AddHead, whose face would show from the
        // start and keep the eye of the sun closed.
        head.Draw(6, paints.Fur, Ink.Shape(Head));
        AddCheeks(head, 6);
        AddKitten(head.Shown(0, turns), 10, new(0, 2.9f), 0.9f, LooksAway);
        // Both kittens have the same place on the head and change over as the cat turns, so it
        // seems that one kitten turns round with it.
        AddKitten(head.Shown(turns), 10, new(0, 2.9f), 0.9f, Sits);
        AddDipper(head.Shown(0, turns), 7);
        // The face replaces the stars on the back of the head. It uses layers 7 to 9, which is the
        // room left between the head and the kitten on layer 10.
        OpenTheEye(head.Shown(turns), end);
    }
}
