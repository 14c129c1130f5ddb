using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages after midnight. The moustache bursts into single hairs. Everybody catches one but the clock, which gets the line.
internal sealed partial class ChaosCourse
{
    // The thief is a bull, whose horns are the moustache. The clock hangs in its nose as a ring.
    private void HangInTheNose(SceneObject page)
    {
        var caught = course.Bar(34.5);
        var head = page.Part("Bull", new(0, 3, -0.5f)).Steps(new(0, 0.4f, 0), caught).Scales(new(0.8f, 0.8f, 1), caught);
        AddBull(head);
        longMoustache.Add(head.Part("Horns", new(0, 3, -0.5f)).Sized(0.52f), 5);
        var ring = Figure(head.Part("Ring", default).Comes(caught, new(0, -12, 0), 0.25f), 0, -5.4f, 3, 1);
        clock.Add(ring, ClockMood.Alarmed);
        clock.AddMouth(ring);
    }

    private void AddBull(SceneObject place)
    {
        place.Draw(1, paints.Note, Blob(1, (-4, 3), (0, 4), (4, 3), (3.4f, -1), (2.6f, -4), (0, -5), (-2.6f, -4), (-3.4f, -1)));
        place.Draw(2, paints.Ink, Blob(1, (-4.2f, 2.4f), (0, 1.4f), (4.2f, 2.4f), (3.4f, -0.6f), (1.6f, -0.6f), (0, 0.2f), (-1.6f, -0.6f), (-3.4f, -0.6f)));
        foreach (var side in Pages.Sides)
        {
            place.Draw(3, paints.Note, new(2.8f * side, 1.2f), new(1.2f * side, 0.4f), new(2.2f * side, 0));
            place.Draw(3, paints.Ink, Oval(1.2f * side, -3, 0.8f, 1.1f));
        }
    }

    // The hands of the clock have caught the moustache. They carry it round to the lip.
    private void CarryItRound(SceneObject page)
    {
        const float first = 120, step = -37.5f, length = 5.6f;
        var face = Figure(page, 0, 2.2f, 4.7f);
        var carried = face.Part("Carried", Around(90 + first, length) with { Z = -0.6f });
        var moods = new List<(double, ClockMood)>();
        foreach (var time in course.Beats(course.Bar(37), course.Bar(41), every: 2))
        {
            var angle = first + step * moods.Count;
            carried = carried.Steps(Around(90 + angle + step, length) - Around(90 + angle, length), time);
            moods.Add((time, ClockMood.At(angle + step)));
        }

        clock.Add(face, ClockMood.At(first), [.. moods]);
        clock.AddMouth(face);
        moustache.Add(carried.Sized(0.8f));
        // Wide windows show the thief, who looks on.
        thief.Add(Figure(page, -12.6f, 0, 3.8f));
    }

    // The moustache is back in its place, and the thief lies below. The clock rings for joy, and the moustache bursts.
    private void BurstForJoy(SceneObject page)
    {
        var bursts = course.Bar(43);
        thief.Add(Figure(page.Shown(0, bursts), 0, -0.8f, 2.8f), 6, isAsleep: true);
        var figure = AddRinging(page, bursts, course.Bar(45), 0, 4.8f, 3, 1).Scales(new(1.2f, 1.2f, 1), bursts).Steps(new(0, -5, 0), bursts);
        clock.Add(figure, ClockMood.Angry, (bursts, ClockMood.Alarmed));
        clock.AddMouth(figure.Shown(bursts));
        moustache.Add(Lip(figure).Shown(0, bursts).Sized(1.3f));
        foreach (var (side, x, y) in new[] { (-1, -1.9f, -8.2f), (1, 2.1f, -4.4f) })
            moustache.AddHalf(page.Shown(bursts).Part("Half", new(x, y, -2)).Rises(bursts, new(-x, 3 - y, 0), 0.25f).Sized(0.31f), side, 24);
        page.Part("Hairs", new(0, 3, 0)).Grows(bursts, 0.25f).Engrave(0, paints.Ink, Enumerable.Range(0, 70).Select(static i => FlyingHair(i)));
    }

    // Returns one of the hairs that fly away from the origin.
    private static Vector2[] FlyingHair(int number)
    {
        var (angle, size) = (137.5f * number, 2 + 2 * Parts.Any(number, 1));
        var place = Around(angle, 2 + 0.26f * number);
        return Engraving.Arc(0.3f, new(place.X, place.Y), new(size), angle + 50, angle + 130);
    }

    // The hairs rain down as small moustaches. The thief catches one.
    private void CatchAHair(SceneObject page)
    {
        var lands = course.Bar(45.5);
        var figure = Figure(page, -0.4f, 2, 4.8f);
        thief.Add(figure);
        moustache.AddSmall(figure.Part("Hair", new(-0.2f, -4.2f, -1), new(0, 0, 12)).Rises(lands, new(0, 16, 0), 0.25f).Sized(0.56f));
        var falls = page.Part("Rain", default).Floats(course.Bar(45), 16 * course.Beat, 1, new(0, -5, 0), Ease.Linear);
        foreach (var (x, y) in new[]
        {
            (-4, 9.6f), (1, 10.4f), (-4.4f, -0.8f), (4.2f, 0.6f), (-9, 6), (-14, 1), (-10, -3), (10, 8), (15, 4), (9, -1), (13.6f, -5),
        }) moustache.AddSmall(falls.Sized(0.13f, new(x, y, -0.2f), 9 * x));
    }

    // Everybody has a moustache but the clock.
    private void SeeItEverywhere(SceneObject page)
    {
        var all = course.Bar(50.5);
        var few = page.Shown(0, all);
        foreach (var (x, y) in new[] { (-1.8f, 5.2f), (1.6f, -0.4f), (-12, 1), (10, 4) }) AddSmallWearer(few, x, y, 3.4f);
        var crowd = page.Shown(all);
        crowd.Add<StaticObjectsContainer>();
        for (var row = -3; row < 4; row++)
            for (var i = -5; i < 6; i++)
            {
                // The clock stands in the middle, and the path needs an aisle.
                var x = 3.6f * i + 1.8f * (row & 1);
                if (MathF.Abs(x) > (row < 0 ? 3.5f : row == 2 ? 0 : -1)) AddSmallWearer(crowd, x, 3.1f * row - 0.9f, 1.35f);
            }

        clock.Add(Figure(crowd, 0, 3.4f, 2.8f, 3), ClockMood.Sad);
    }

    private void AddSmallWearer(SceneObject page, float x, float y, float radius)
    {
        var figure = Figure(page, x, y, radius);
        thief.Add(figure);
        moustache.AddSmall(figure.Part("Hair", new(-0.2f, -4.2f, -0.2f), new(0, 0, 12)).Sized(0.56f));
    }

    // The clock has only its hands as a moustache.
    private void StandAlone(SceneObject page)
    {
        // In wide windows, others look at the clock from both sides.
        foreach (var side in Pages.Sides) AddSmallWearer(page, 12.4f * side, 1.6f * side - 1, 3.8f);
        var figure = Figure(page, 0, 4.2f, 7);
        clock.Add(figure, ClockMood.Angry, (course.Bar(54.5), ClockMood.Sad));
        clock.AddMouth(figure);
    }

    // The clock lies on its side. The line climbs up to it and becomes a white moustache, which is larger than the black one.
    private void GrowTheWhiteOne(SceneObject page)
    {
        var end = course.Song.End;
        var (sees, grows) = (course.Bar(59), end + 2 * course.Beat);
        var face = AddRinging(page, grows, grows + 10, 0, 2.2f, 4).Scales(new(1.2f, 1.2f, 1), end + course.Beat).Part("Lies", default, new(0, 0, 84))
            .Part("Sees", default).Ticks(sees, 0.25f, 1, new(0, 0, -50)).Part("Stands", default).Ticks(end + course.Beat, 0.25f, 1, new(0, 0, -34));
        clock.Add(face, ClockMood.Asleep, (sees, ClockMood.Alarmed), (grows, ClockMood.Angry));
        clock.AddMouth(face);
        AddStem(page, end + course.Beat);
        new Moustache(paints.Paper, paints.Ink, edge: 0.4f, isLong: true).Add(page.Part("Lip", new(0, -0.4f, -1.2f)).Grows(grows, 0.3f).Sized(0.55f));
        AddSmallWearer(page.Part("Thief", new(0, 0, -1.6f)).Rises(grows + course.Beat, new(12, -4, 0), 0.3f), 3.2f, -7, 1.7f);
    }

    // Lengthens the line from the end of the path up to the clock.
    private void AddStem(SceneObject page, double time)
    {
        // The path ends at this place in the window.
        var stem = page.Part("Stem", new(0.42f, -3.4f, -1)).Flows(time, 0.2f, isUpwards: true);
        foreach (var (layer, paint, edge) in new[] { (0, paints.Ink, 0.26f), (1, paints.Paper, 0) })
            stem.Draw(layer, paint, Ink.Stroke(new Vector3(0, 0, 0.3f + edge), new Vector3(-0.4f, 3, 0.7f + edge)));
    }
}
