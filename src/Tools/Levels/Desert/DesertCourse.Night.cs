using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from the night to the next noon: the king asleep, awake, after a mirage, and on his knees.
internal sealed partial class DesertCourse
{
    // The sleeping king is the horizon. He dreams of water, and wakes when the dream ends.
    private void Sleep()
    {
        var (dreams, wakes) = (24 + Fifth, 27 + Fifth);
        Picture("Sleeper", 21, dreams, new(9, 0, 76)).Part("Drifts", default).Rises(course.Bar(21), new(42, 0, 0), 3.4f, Ease.InOutSine)
            .Take(new DesertKing(paints.Page, paints.Gold, paints.Skin).Sleeping(3.8f, paints.Ridge));
        Flat(Picture("Hand", 21, dreams, new(-20.5f, 0, -6)), 36, 0.24f)
            .Take(new DesertKing(paints.Ridge, paints.Gold, paints.Skin).Hand(2.4f, course.Bar(21), step, 7));
        var page = Picture("Caravan", 21, dreams, new(-2, 0, 54));
        page.Part("Walks", default).Floats(course.Bar(21), 8 * step, 1, new(14, 0, 0), Ease.Linear).Take(DesertCaravan.Row(5, 2.4f, paints.Shadow));
        Dream(dreams, wakes);
        const float size = 9;
        var king = new DesertKing(paints.Page, paints.Gold, paints.Skin);
        Picture("Awake", wakes, 29, new(-2, 0, 76)).Take(king.Peering(size, course.Bar(28))).Take(king.Fingers(size));
    }

    // The king drinks the dreamt lake through a straw, which stands in the water beside the path. His eyes are closed.
    private void Dream(double from, double to)
    {
        const float size = 7.4f;
        var page = Picture("Dreaming king", from, to, new(-3, 0, 78));
        page.Part("Drinks", new(0, -12.5f * size, 0)).Floats(course.Bar(25), step / 2, 12, new(0, -1.4f, 0)).Take(figure.Dreaming(size));
        page.Part("Straw", new(0, 0, -2), new(0, 77, 0))
            .Board(Ink.Stroke(Ink.Round(new(0, 5, 1.6f), new(16, 9, 1.6f), new(42, 8, 1.5f), new(64, -1, 1.3f))), default, 1, 1, 0.01f, paints.Tongue);
    }

    // The king runs after a mirage, which has legs, too. When the tune has climbed to its highest note, the mirage is gone, and he is stuck in the sand.
    private void ChaseTheMirage()
    {
        var (beat, fall) = (course.Beat, course.Bar(34));
        const float size = 1.45f;
        var page = Picture("Running king", 29, 34, new(-12, 0, 66)).Part("Runs", default).Floats(course.Bar(29), step, 11, new(4, 0, 0));
        page.Take(figure.Running(size, course.Bar(29), beat, 7 * 5));
        AddCast(page, 0.025f, 2.4f, king => king.Running(size, course.Bar(29), beat, 7 * 5));
        var lake = Picture("Running mirage", 29, 34, new(16, 0, 48)).Part("Jumps", default).Floats(course.Bar(29), beat, 7 * 5, new(0, 2, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var leg = lake.Part("Leg", new(2.5f * side, 7, 0)).Sways(course.Bar(29), beat, 7 * 5, new(0, 0, 40 * side));
            leg.Board("-0.8,0 0.8,0 0.7,-5.6 2.6,-6 2.6,-7 -0.8,-7", default, 1, 1, 0.01f, paints.Leaf);
        }

        var shore = Ink.Shape(Ink.Mirror(new(0, 5, 0), new(6, 5.6f, 0), new(9, 7.4f, 0), new(6, 9, 0), new(0, 9.4f, 0)));
        lake.Board(shore, new(0, 0, -0.1f), 1, 1, 0.01f, paints.Lake);
        lake.Part("Palm", new(-1, 7.6f, -0.2f)).Take(DesertPalm.Build(24, 1, paints.Leaf));
        course.Put(Moods.Quake(fall, 0.5f), course.On(fall));
        Picture("Stuck king", 34, 35, new(24, 0, 70)).Part("Dives", default).Comes(fall, new(-8, 36, 0), 0.25f, Ease.InQuad)
            .Take(figure.Diving(3.7f, fall, beat, 7));
    }

    // The king is on his knees. A vulture lands on his crown, and his head sinks in each slow bar.
    private void Thirst()
    {
        const float size = 2.1f;
        var page = Picture("Thirsty king", 35, 41, new(0, 0, 66)).Part("Drifts", default).Rises(course.Bar(35), new(22, 0, 0), 2.6f, Ease.InOutSine);
        Flat(page, 180, 0.08f).Part("Tongue", default).Flows(course.Bar(35), 6 * step, isUpwards: true, Ease.OutCubic)
            .Board(Ink.Stroke(Ink.Round(new(0, -2, 5), new(8, 8, 6), new(14, 26, 6), new(15, 50, 5),
                new(11, 70, 5), new(13, 90, 6), new(12.6f, 98, 5), new(12, 101, 1))),
                default, 1, 1, 0.01f, paints.Tongue);
        page.Part("Body", new(0, -8.7f * size, 0)).Take(figure.Kneeling(size, paints.Tongue, out var head));
        var nod = head.Parent!.Part("Nods", default);
        for (var bar = 36; bar < 41; bar++) nod = nod.Part("Nod", default).Floats(course.Bar(bar), 0.6f, 1, new(0, -0.7f * size, 0), Ease.OutCubic);
        nod.Take(head);
        var vulture = nod.Part("Vulture", new(0, 22 * size, 0.1f)).Comes(course.Bar(36), new(50, -9, 0), 7 * course.Beat, Ease.OutCubic);
        vulture.Take(DesertVulture.Build(0.85f * size, paints.Shadow, paints.Tongue, course.Bar(37)));
    }
}
