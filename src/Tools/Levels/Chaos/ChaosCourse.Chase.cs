using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages before midnight. The note flees with the moustache.
internal sealed partial class ChaosCourse
{
    private const string Pink = "FF9CC2", Red = "FF4B55", Blue = "5C8DFF", Violet = "6C38E8", Turquoise = "1DBDC4";

    // The clock sleeps behind its moustache, which is as wide as the window. Then the note pulls at one end.
    private void PullTheMoustache(SceneObject page)
    {
        var wakes = course.Bar(2.5);
        var face = Figure(page, 0, 4.6f, 5.4f).Part("Tilts", default).Ticks(wakes, 0.2f, 1, new(0, 0, 15));
        clock.Add(face, wakes: wakes);
        new Moustache(paints.Ink, paints.Paper, isLong: true).Add(face.Part("Lip", new(0, -6.3f, -0.3f)), -8);
        AddHair(page.Shown(0, wakes).Part("Root", new(0, 0.9f, -0.2f)));
        note.Add(Figure(page.Part("Pulls", default).Rises(wakes, new(-7, 0, 0), 0.2f), -4.1f, -3, 1.6f, 2), 20);
    }

    // Very close: the note wears the moustache, and the clock does not.
    private void TearItOff(SceneObject page)
    {
        var (tears, flees) = (course.Bar(6), course.Bar(7.5));
        var face = Figure(page, -1.4f, 5.3f, 7);
        clock.Add(face);
        clock.AddMouth(face.Shown(tears));
        moustache.Add(face.Shown(0, tears).Part("Lip", new(0, -4.4f, -0.3f)).Sized(0.9f));
        AddWearer(page.Part("Thief", default).Steps(new(8, 0, 0), flees).Rises(tears, new(10, -4, 0), 0.2f), 1.5f, -0.5f, 3.1f);
    }

    // The moustache is the wings of the note. The clock follows it on its hands, as on stilts.
    private void FlyWithIt(SceneObject page)
    {
        var rises = course.Bar(11);
        var flies = page.Part("Flies", new(0, 5.2f, -1)).Steps(new(0, 2.2f, 0), rises).Scales(new(0.56f, 0.56f, 1), rises);
        moustache.AddWings(flies.Sized(0.62f), -4, 18, course.Beat);
        note.Add(Figure(flies, -2.2f, -4.6f, 2.6f), 20);
        var stilts = page.Part("Stilts", default).Rises(rises, new(-3.4f, -9.4f, 0), 0.28f);
        foreach (var side in Pages.Sides) clock.AddHand(stilts.Part("Hand", new(1.6f * side, 0, 0), new(0, 0, 180 + 15 * side)), paints.Paper, 12);
        AddBareClock(stilts, 0, 0.4f, 3);
    }

    // The moustache is a boat, and the note is its mast. The island that rises below it is the head of the clock, and the boat slips off it.
    private void SailInIt(SceneObject page)
    {
        var (emerges, slips) = (course.Bar(13.5), course.Bar(15.5));
        var boat = page.Part("Boat", new(0, 2, 0)).Steps(new(0, 3, 0), emerges).Steps(new(2, -0.8f, 0), slips)
            .Part("Slips", default).Ticks(slips, 0.25f, 1, new(0, 0, -24)).Part("Rocks", default).Sways(0, 2 * course.Beat, -1, new(0, 0, 5));
        note.Add(Figure(boat, -1, 2, 1.9f));
        moustache.Add(boat.Part("Hull", new(0, 0, -0.5f)).Sized(0.5f));
        AddSea(page, 1);
        var head = page.Part("Head", new(0, -4, -2)).Rises(emerges, new(0, -14, 0), 0.28f);
        head.Draw(0, paints.Paper, BrushClock.Blot(default, 8.4f, 0));
        foreach (var side in Pages.Sides) clock.AddKeyhole(head.Part("Eye", new(2.4f * side, 5, 0)));
    }

    // Half of the moustache is a wave that breaks over the clock. Then only the hands of the clock are above the water, and the note sails away.
    private void BreakLikeAWave(SceneObject page)
    {
        var breaks = course.Bar(18.5);
        AddWave(page.Part("Sinks", default).Leaves(breaks, new(0, -14, 0), 0.25f).Part("Wave", new(3.9f, -6, -1), new(0, 0, 80)).Sized(1.4f));
        var surfer = page.Part("Surfer", new(-3.3f, -0.1f, 0)).Steps(new(0, -8, 0), breaks);
        AddBareClock(surfer, 0, 1.5f, 1.8f);
        clock.AddHand(surfer.Part("Hand", new(-3, -0.4f, 0), new(0, 0, -94)), paints.Ink, 7);
        var rises = page.Part("Rises", default).Rises(breaks, new(0, -12, 0), 0.25f);
        foreach (var side in Pages.Sides) clock.AddHand(rises.Part("Hand", new(0, -3, -1.2f), new(0, 0, -24 * side)), paints.Ink, 10 - 1.5f * side);
        var boat = rises.Part("Boat", new(3.6f, -0.7f, -1));
        note.Add(Figure(boat, -0.2f, 0.6f, 0.6f));
        moustache.Add(boat.Sized(0.16f));
        AddSea(page, -1.4f);
    }

    // Adds a wave with drops at its tip.
    private void AddWave(SceneObject wave)
    {
        moustache.AddHalf(wave, 1);
        foreach (var (x, y, size) in new[] { (5, 2.4f, 0.7f), (6.2f, 1.4f, 0.55f), (7.4f, 1.7f, 0.4f), (5.2f, 1, 0.4f), (4, 1.8f, 0.35f) })
            wave.Draw(6, paints.Paper, Oval(x, y, size, size));
    }

    // The moustache is the tail of a whale. It flings the clock up to the sky.
    private void SlapLikeAWhale(SceneObject page)
    {
        var (slaps, flies) = (course.Bar(22.5), course.Bar(23.5));
        var tail = page.Part("Tail", new(0, -3.4f, 0));
        tail.Draw(0, paints.Ink, Ink.Stroke(Curve(new(0, -4, 10), new(0, 1, 5.6f), new(0, 4, 2.6f), new(0, 7, 1.5f))));
        // Wide windows show the head of the whale, too.
        page.Draw(0, paints.Ink, Oval(-12, -2.4f, 10.4f, 9));
        page.Draw(1, paints.Paper, Oval(-14.4f, -0.2f, 0.7f, 0.7f));
        moustache.Add(tail.Part("Fluke", new(0, 7, 0)).Sized(0.6f), 14, (slaps, -26));
        AddBareClock(page.Part("Clock", new(0, 6, 0)).Steps(new(1.6f, 1, 0), slaps, flies).Scales(new(0.3f, 0.3f, 1), flies), 0, 0, 2.2f);
        AddSea(page, -1.4f);
    }

    // Adds a white sea with waves. `level` is its height.
    private void AddSea(SceneObject page, float level) => page.Part("Sea", new(0, 0, -1.5f)).Draw(0, paints.Paper, Ink.Shape([new(60, -14), new(-60, -14),
        .. Enumerable.Range(-120, 241).Select(x => new Vector2(x / 2f, level + 0.5f * MathF.Abs(MathF.Sin(0.4f * x))))]));

    // The clock is the moon, and moustaches fly past it like bats. One of them sits in the right place for a moment.
    private void SwarmLikeBats(SceneObject page)
    {
        var (fits, flies) = (course.Bar(27.5), course.Bar(29));
        var face = Figure(page.Part("Moon", new(0, 3.6f, 0)).Scales(new(1.3f, 1.3f, 1), fits), 0, 0, 4.2f);
        clock.Add(face);
        foreach (var (from, to) in new[] { (0, fits), (flies, double.MaxValue) }) clock.AddMouth(face.Shown(from, to));
        foreach (var (i, (x, y, size)) in new[]
        {
            (-3.6f, 8.2f, 0.17f), (3.8f, 8, 0.15f), (-3.4f, -1.4f, 0.2f), (3.6f, -1.2f, 0.18f), (-3.8f, -5.4f, 0.17f), (4, -6.4f, 0.15f), (-3.4f, -9, 0.14f),
            (-8.6f, 3.6f, 0.3f), (-13.6f, 7.4f, 0.3f), (14.4f, 7, 0.26f), (-13, -3.4f, 0.4f), (12.4f, -4.6f, 0.44f),
        }.Index())
        {
            var bat = page.Part("Bat", new(x, y, -2 - 0.4f * i)).Steps(new(x < 0 ? -4 : 4, 0, 0), fits).Sized(size);
            moustache.AddWings(bat, 10, 24, course.Beat / 2);
            foreach (var side in Pages.Sides) bat.Draw(6, paints.Note, Oval(1.1f * side, 0.3f, 1.1f, 1.1f));
        }

        var guest = face.Part("Guest", default).Steps(new(18, 4, 0), flies).Comes(fits, new(-20, 20, 0), 0.25f);
        moustache.Add(guest.Part("Lip", new(0, -4.2f, -0.3f)).Sized(0.68f));
    }
}
