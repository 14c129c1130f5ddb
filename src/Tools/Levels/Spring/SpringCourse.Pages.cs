using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages of the phrases. Half the height of the screen is 10 units.
internal sealed partial class SpringCourse
{
    // The song ends with the first beat of this bar.
    private const int LastBar = 59;

    // Distances of the last two pages. The first one hides the finish. On the other one, the finish ends below the cuckoo.
    private const float NearPage = 74, LastPage = 94;

    private static readonly int[] Sides = [-1, 1];

    private static readonly string Drop = Ink.Shape(Twofold(Curve(new(0, 0, 0), new(0.9f, 0.4f, 0), new(0.8f, 1.5f, 0), new(0, 3.2f, 0))));

    // Adds the page that begins with one bar and ends before another. The last page stays.
    private SceneObject Page(int from, int to, float distance = Pages.Distance) =>
        course.AddPage(Begins(from), to > LastBar ? course.Song.End + 60 : Begins(to), paints.Page, default, distance);

    // Adds the bird of this story.
    private void AddBird(SceneObject perch, int layer, float size) => perch.AddCuckoo(layer, size, paints.Bird, paints.Page, paints.Beak, calls);

    // A huge seed lies in the earth, and the cuckoo sits on it. Its halves move apart at the first claps, and a sprout comes out.
    private void SplitTheSeed()
    {
        var seed = Page(1, 5).Part("Seed", new(0.5f, -1.4f, 0), new(0, 0, -8)).Sized(0.86f);
        seed.DrawLine(4, paints.Leaf, course.Bar(3), course.Song.BarLength, new(0, 0.6f, 1.3f), new(0.1f, 4, 1.3f), new(0.9f, 6.8f, 1.2f), new(2.8f, 7, 1.1f),
            new(3.4f, 5.2f, 1), new(2.3f, 4.4f, 0.8f));
        foreach (var side in Sides)
        {
            var half = seed.Part("Half", default, new(0, 0, -1.2f * side));
            foreach (var bar in new[] { 2.5, 2.75 }) half = half.Part("Opens", default).Ticks(course.Bar(bar), 0.25f, 1, new(0, 0, -10 * side));
            half.Draw(side < 0 ? 1 : 2, paints.Bloom,
                Ink.Shape(Curve(new(0, 0, 0), new(3.4f * side, 0.6f, 0), new(5 * side, 3.6f, 0), new(3.4f * side, 7.4f, 0), new(0, 9.6f, 0))));
            if (side < 0) AddBird(half.Part("Perch", new(-1.2f, 8.8f, 0), new(0, 0, 8)), 5, 0.6f);
        }
    }

    // Two seed leaves open a little more with each half of a bar.
    private void OpenTheSprout()
    {
        var sprout = Page(5, 9).Part("Sprout", new(0.6f, 0, 0));
        sprout.Draw(0, paints.Leaf, Ink.Stroke(Curve(new(-1.4f, -12, 1.6f), new(-0.9f, -5, 1.5f), new(0, 1, 1.4f))));
        foreach (var side in Sides)
        {
            var leaf = sprout.Part("Leaf", new(0, 0.4f, 0), new(0, 0, -8 * side));
            foreach (var bar in new[] { 6, 6.5, 7, 7.5, 8, 8.5 }) leaf = leaf.Part("Opens", default).Ticks(course.Bar(bar), 0.35f, 1, new(0, 0, -9 * side));
            leaf.Draw(side < 0 ? 1 : 2, paints.Leaf, CutOuts.Petal(6, 9));
        }

        AddBird(sprout.Part("Perch", new(0.2f, 2.4f, 0)), 3, 0.5f);
    }

    // The first leaf is a hand, which gets a finger with each half of a bar. In the last bar, the cuckoo lands on it.
    private void CountTheFingers()
    {
        var hand = Page(9, 13).Part("Hand", new(0.6f, -4.5f, 0)).Sized(1.15f);
        hand.AddHand(0, paints.Leaf, paints.Page, course.Bar(9.5), course.Bar(10), course.Bar(10.5), course.Bar(11), course.Bar(11.5));
        AddBird(hand.Part("Perch", new(0, 9.6f, 0)).Rises(course.Bar(12) - 0.3, new(-14, 6, 0), 0.3f, Ease.OutQuad), 8, 0.6f);
    }

    // A frond grows below the path. Each half of a bar adds a leaf to it.
    private void GrowTheFrond()
    {
        const int leaves = 7;
        var frond = Page(13, 17).Part("Frond", new(1.6f, -12, 0), new(0, 0, 8));
        frond.Draw(0, paints.Leaf, Ink.Stroke(Curve(new(0, -4, 2), new(0.4f, 6, 1.6f), new(0, 12, 1.4f), new(-0.6f, 16.6f, 1.2f), new(-2, 19.2f, 1.1f),
            new(-4.2f, 18.9f, 1), new(-4.6f, 17.3f, 1))));
        frond.Draw(3, paints.Leaf, Oval(-4.2f, 17, 1.9f, 1.9f));
        AddBird(frond.Part("Perch", new(-2.2f, 19.5f, 0), new(0, 0, -8)), 4, 0.45f);
        for (var i = 0; i < leaves; i++)
        {
            var turn = (i % 2 == 0 ? 1 : -1) * (66 - 3 * i);
            frond.Part("Leaf", new(0, 2.6f * i + 0.4f, 0), new(0, 0, turn)).Flows(i < 3 ? 0 : course.Bar(12 + 0.5 * i), 0.4f, isUpwards: true, Ease.OutBack)
                .Draw(1 + i % 2, paints.Leaf, CutOuts.Lobe(2.8f, 7.6f - 0.3f * i));
        }
    }

    // The plant, seen from above, is a wreath of hands, which clap in pairs. The path runs across it.
    private void LookDownAtTheHands()
    {
        const int count = 4;
        var page = Page(17, 21);
        var plant = page.Part("Plant", new(0, 0.6f, 0), new(0, 0, 32)).Sized(0.84f);
        for (var i = 0; i < count; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var hand = plant.Part("Place", default, new(0, 0, 360f * i / count)).Part("Claps", default)
                .Answers(claps, clap => (clap.turn, clap.attack, clap.release) = (new(0, 0, 22 * side), 0.1f, 0.5f)).Part("Side", new(0, 1.6f, 0));
            hand.Transform.LocalScale = new(-side, 1, 1);
            hand.Draw(0, paints.Leaf, Ink.Stroke(new(0, -2.4f, 1.1f), new(0, 0.8f, 1.5f)));
            hand.AddPalm(side < 0 ? 1 : 5, paints.Leaf, paints.Page);
        }

        AddBird(page.Part("Perch", new(3.5f, -9.2f, 0)), 10, -0.55f);
    }

    // Two leaves are hands that clap in the gaps of the refrain.
    private void ClapTheHands()
    {
        var page = Page(21, 25);
        foreach (var side in Sides)
        {
            var hand = page.Part("Hand", new(4.6f * side, -3, 0)).Part("Claps", default, new(0, 0, -10 * side))
                .Answers(claps, clap => (clap.turn, clap.move, clap.attack, clap.release) = (new(0, 0, 24 * side), new(-1.2f * side, 0, 0), 0.12f, 0.5f))
                .Part("Side", default);
            hand.Transform.LocalScale = new(side, 1, 1);
            hand.AddHand(side < 0 ? 0 : 6, paints.Leaf, paints.Page);
        }

        page.Draw(12, paints.Leaf, Ink.Stroke(new(20, 7.4f, 0.6f), new(6, 6.7f, 0.3f), new(0.4f, 6.6f, 0.06f)));
        AddBird(page.Part("Perch", new(2.4f, 6.6f, 0)), 13, -0.6f);
    }

    // The cuckoo sits on the finger of a hand that is as high as the page. The hand sways.
    private void HoldTheCuckoo()
    {
        var hand = Page(25, 29).Part("Hand", new(2.6f, -6, 0), new(0, 0, 6))
            .Sways(Begins(25), (float)course.Song.BarLength, 4, new(0, 0, 4)).Sized(1.25f);
        hand.AddHand(0, paints.Leaf, paints.Page);
        AddBird(hand.Part("Perch", new(-2.7f, 8.3f, 0)), 8, 0.5f);
    }

    // A bud hangs its head in the rain.
    private void HangTheBud()
    {
        var page = Page(29, 33);
        page.Draw(0, paints.Leaf, Ink.Stroke(Curve(new(-5, -12, 1.1f), new(-4.6f, -2, 1), new(-3.4f, 6, 0.9f), new(-0.4f, 8.8f, 0.8f), new(2, 7, 0.7f))));
        var bud = page.Part("Bud", new(2, 7.2f, 0), new(0, 0, 176));
        bud.AddBud(1, paints.Bloom, paints.Page, paints.Leaf);
        // A drop falls on the cuckoo with each bar.
        var hits = Notes(30, 31, 32);
        page.Part("Drop", new(-2.8f, -6.2f, 0)).Rains(course.Bar(29), (float)course.Song.BarLength, 3, new(0, 30, 0)).Draw(5, paints.Rain, Drop);
        AddBird(page.Part("Perch", new(-3, -8.6f, 0)).Answers(hits, static hit => (hit.stretch, hit.attack) = (new(1.3f, 0.4f, 1), 0.02f)), 6, 0.6f);
    }

    // A drop mirrors the cuckoo before the bird itself comes. The drop grows with each half of a bar, and falls with the last beat.
    private void FillTheDrop()
    {
        var page = Page(33, 37);
        var drop = page.Part("Drop", new(-1.8f, 12, 0)).Floats(course.Bar(36.75), (float)course.Beat, 1, new(0, -16, 0), Ease.InQuad);
        for (var bar = 33.5; bar < 36.75; bar += 0.5) drop = drop.Resizes(1.07f, course.Bar(bar));
        drop.Draw(0, paints.Rain, Blob(1, (0, -9), (2, -8.4f), (2.8f, -6.6f), (2.2f, -4), (1, -1), (0.6f, 4), (-0.6f, 4), (-1, -1), (-2.2f, -4),
            (-2.8f, -6.6f), (-2, -8.4f)));
        AddBird(drop.Part("Image", new(0.4f, -5, 0), new(0, 0, 180)), 1, -0.5f);
        AddBird(page.Part("Perch", new(-2.4f, -9, 0)).Rises(course.Bar(35.5), new(-18, 0, 0), 0.3f, Ease.OutQuad), 2, 0.6f);
    }

    // The bud grows with each clap, until it is larger than the page.
    private void SwellTheBud()
    {
        var bud = Page(37, 41).Part("Bud", new(0, -9, 0));
        foreach (var clap in claps.Where(clap => clap.Time > Begins(37) && clap.Time < Begins(41))) bud = bud.Resizes(1.1f, clap.Time);
        bud.Sized(1.3f).AddBud(0, paints.Bloom, paints.Page, paints.Leaf);
    }

    // The flower is open, and the path runs into its heart. The petals clap in pairs. The cuckoo sits on the heart.
    private void OpenTheFlower()
    {
        var flower = Page(41, 45).Part("Flower", new(0, 3.8f, 0)).Resizes(1.2f, course.Bar(43));
        flower.Part("Petals", default, new(0, 0, 12)).AddPetals(0, paints.Bloom, 8, 4.4f, 6.6f, 1.9f, claps);
        flower.Draw(3, paints.Beak, Oval(0, 0, 5.2f, 5.2f));
        AddBird(flower.Part("Perch", new(0.4f, 1.2f, 0)), 4, 0.75f);
    }

    // The cuckoo flies over the page, seen from above. The path runs along its back.
    private void FlyOff()
    {
        var (from, bars) = (Begins(45), 4 * (float)course.Song.BarLength);
        var bird = Page(45, 49).Part("Flies", new(-1, -2.6f, 0)).Floats(from, bars, 1, new(1.6f, 3, 0)).Part("Bird", default, new(0, 0, -22));
        bird.AddFlyingCuckoo(0, paints.Bird, paints.Page, paints.Beak,
            [.. course.Beats(from, from + bars, 2).Select(static beat => new PlayedNote(beat, 60, 1))]);
    }

    // A cuckoo picks at the end of the path, as if it were a worm, and comes nearer. When the music stops, the branch is empty. The cuckoo returns too late.
    private void WaitForTheCuckoo()
    {
        var (stops, late) = (course.Bar(55.5), course.Bar(56.5));
        var beak = Page(49, 57, NearPage).Part("Beak", new(-1.6f, 2.7f, 0)).Resizes(1.2f, course.Bar(51), course.Bar(53));
        beak.Draw(0, paints.Leaf, Ink.Stroke(Curve(new(24, -5.4f, 1), new(12, -7.4f, 0.8f), new(5, -7, 0.6f), new(0.6f, -7.8f, 0.1f))));
        AddBird(beak.Part("Returns", default).Floats(late - 0.12, 0.14f, 1, new(-24, 0, 0), Ease.OutQuad)
            .Part("Goes", default).Floats(stops, 0.25f, 1, new(24, 0, 0), Ease.InQuad).Part("Perch", new(5.5f, -6.8f, 0)), 1, -2);
    }

    // The whole plant stands at the end of the path: a flower with two leaves that clap. The cuckoo sits in the flower.
    private void ShowTheFlower()
    {
        var page = Page(57, 60, LastPage);
        foreach (var side in Sides)
        {
            var hand = page.Part("Hand", new(3.4f * side, -3.6f, 0)).Part("Claps", default, new(0, 0, -16 * side))
                .Answers(claps, clap => (clap.turn, clap.attack, clap.release) = (new(0, 0, 34 * side), 0.12f, 0.5f)).Part("Side", default);
            hand.Transform.LocalScale = new(0.5f * side, 0.5f, 1);
            hand.AddHand(side < 0 ? 5 : 8, paints.Leaf, paints.Page);
        }

        // Wide windows also show two hands that are as high as the page.
        foreach (var side in Sides)
        {
            var hand = page.Part("Hand", new(13.4f * side, -5, 0)).Answers(claps, clap => (clap.turn, clap.attack, clap.release) = (new(0, 0, 14 * side), 0.12f, 0.5f))
                .Part("Side", default);
            hand.Transform.LocalScale = new(1.2f * side, 1.2f, 1);
            hand.AddHand(11, paints.Leaf, paints.Page);
        }

        var flower = page.Part("Flower", new(0, 3.4f, 0));
        flower.AddPetals(0, paints.Bloom, 6, 3.7f, 4.9f, 0.8f, []);
        AddBird(flower.Part("Perch", new(0.2f, -1.8f, 0)), 4, 0.9f);
    }
}
