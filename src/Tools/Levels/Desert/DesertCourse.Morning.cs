using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day.
internal sealed partial class DesertCourse
{
    // The palm pulls the king out of the sand by his beard. It loses its water.
    private void PullTheBeard(SceneObject page)
    {
        var comes = course.Bar(43);
        AddSand(page, -0.6f, 9);
        var (pulls, flies) = (page.Shown(0, comes), page.Shown(comes));
        Place(pulls, 3.6f, -2.4f, 6).Sways(course.Bar(41), course.Beat, 14, new(0, 0, 5)).Take(king.Profile(0.42f, isAwake: true));
        Place(pulls, 0, 0, 36).Draw(0, paints.Ground, DesertKing.Curves("1.6,-2.9 2.2,-1.9 3.6,-1.1 5.4,-1.5 8,-3 | 8,-5.2 4,-5 2.4,-3.8 1.6,-2.9"));
        Place(pulls, -2.6f, -2.6f, 16).Part("Pulls", default, new(0, 0, 22)).Sways(course.Bar(41), course.Beat, 14, new(0, 0, 4))
            .Take(DesertPalm.Running(0.26f, 1, paints, course.Bar(41), course.Beat, 14));
        AddLock(pulls, 22, "3.3,-2 2.2,-1.2 -1.2,0.7 -3.3,1.4 -4.3,1.3 -4.9,0.7", 0.8f);
        AddTail(pulls, 8, "-4.3,1.3 -4.9,0.7 -4.8,-0.4 -3.4,-1.8 -1.4,-2.5 0,-2.7", 0.8f);
        AddTail(flies, 5, "4,2.8 3.2,0.4 1.2,-1.2 0,-2.6", 1.2f);
        Place(flies, 4.4f, 1, 12).Floats(comes, course.Beat, 14, new(0, 0.4f, 0)).Part("Flies", default, new(0, 0, 28))
            .Take(king.Walking(0.3f, comes, course.Beat, 14, 40));
        Place(flies, -2.7f, -2.4f, 4).Part("Falls", default, new(0, 0, 30)).Take(DesertPalm.Running(0.19f, 1, paints, comes, course.Beat, 14));
    }

    // The palm has no water any more. The king weeps, and his tears make it green again.
    private void WaterThePalm(SceneObject page)
    {
        var (from, green) = (course.Bar(45), course.Bar(47));
        AddSand(page, -1.4f, 10);
        foreach (var (part, isAwake) in new[] { (page.Shown(0, green), false), (page.Shown(green), true) })
            Place(part, isAwake ? -1.4f : -1, 1.5f, 8).Part("Bows", default, new(0, 0, isAwake ? -4 : -10)).Take(king.Bearded(0.66f, isAwake, 0.52f));
        for (var i = 0; i < 3; i++)
            Place(page, 3.5f, -2, 20 + i).Rains(from + i * 1.2 * course.Beat, 3.6f * course.Beat, 8, new(-1.3f, 4.8f, 0)).Draw(0, paints.Lake, tear);
        var pool = Place(page, 3.9f, -2.9f, 15).Part("Pool", default).Grows(from + 4 * course.Beat, 0.3f).Scales(new(1.4f, 1.4f, 1), course.Bar(46), green,
            course.Bar(48));
        pool.Draw(0, paints.Lake, Outlines.Oval(0, 0, 1.3f, 0.4f));
        Place(page, 3.6f, -2.8f, 16).Shown(0, green).Take(DesertPalm.Build(4, 1, paints.Dry, 60));
        Place(page, 3.4f, -2.8f, 16).Shown(green).Scales(new(1.3f, 1.3f, 1), course.Bar(48)).Take(DesertPalm.Build(5, 1, paints.Leaf));
    }

    // The oasis is a giant. It stands over the king and gives him a shower.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        AddSand(page, -1, 12, hasNearDunes: false);
        foreach (var side in Pages.Sides)
            foreach (var (x, height) in new[] { (8.6f, 7f), (12.4f, 10), (16.4f, 8) })
                Place(page, side * x, -1.4f, 5).Take(DesertPalm.Build(height, side, paints.Leaf));
        var washed = new DesertKing(paints.Ink, paints.Foam, paints.Dune, paints.Gold, paints.Skin, Layer);
        foreach (var (look, part) in new[] { (king, page.Shown(0, course.Song.End)), (washed, page.Shown(course.Song.End)) })
            Place(part, 0, -1.4f, 8).Take(look.Bearded(0.39f, isAwake: false, 0.5f));
        page.Draw(15, paints.Ground, DesertKing.Both("0,-3.5 | 2.4,-3.4 6,-2.9 12,-3.2 20,-2.8 | 20,-12 0,-12"));
        foreach (var (x, length) in new[] { (-3.9f, 2.4f), (0, 5.4f), (3.9f, 2.4f) })
            page.Draw(17, paints.Foam, Ink.Stroke(Outlines.Curve(new(x - length / 2, -3.4f, 0), new(x, -3.9f, 0.2f), new(x + length / 2, -3.4f, 0))));
        AddGiant(page, 3.6f, from, step, 24, 1);
        const int streams = 14;
        for (var i = 0; i < streams; i++)
            Place(page, 0.44f * (i - (streams - 1) / 2f), -2.4f, 7).Rains(from + 0.07 * (i * 5 % streams), 0.5f, 80, new(0, 5.4f, 0))
                .Draw(0, paints.Foam, "-0.12,0 0.12,0 0.12,1.6 -0.12,1.6");
    }
}
