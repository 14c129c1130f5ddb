using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages after midnight. The moustache turns against the clock, until the clock gives it up.
internal sealed partial class ChaosCourse
{
    // The line turns round before a bull, whose horns are the moustache. The bull comes nearer.
    private void ThreatenWithHorns(SceneObject page)
    {
        var nears = course.Bar(32);
        AddBull(page.Part("Bull", new(2.6f, 0.4f, 0)).Steps(new(-2, 4, 0), nears).Scales(new(2, 2, 1), nears).Sized(0.36f));
    }

    // The bull fills the page. Then the clock hangs in its nose as a ring.
    private void ChargeLikeABull(SceneObject page)
    {
        var caught = course.Bar(34.5);
        var head = page.Part("Bull", new(0, 3.3f, -0.5f)).Steps(new(0, -0.5f, 0), caught).Scales(new(0.66f, 0.66f, 1), caught)
            .Part("Shakes", default).Ticks(caught, 0.25f, 1, new(0, 0, -20));
        AddBull(head.Sized(1.3f));
        // Wide windows show the whole body.
        page.Shown(caught).Draw(0, paints.Note, Blob(1, (3.4f, 3), (6, 5.6f), (9, 5.4f), (13, 4.6f), (16, 4.4f), (16.6f, 1), (16.4f, -4),
            (16.4f, -12), (14.4f, -12), (14, -4), (13, -1), (10, -1.4f), (8.6f, -2), (8.4f, -12), (6.4f, -12), (6.2f, -3), (4.6f, 0)));
        AddBareClock(head.Part("Ring", default).Comes(caught, new(0, -12, 0), 0.25f), 0, -6, 3);
    }

    private void AddBull(SceneObject place)
    {
        moustache.Add(place.Part("Horns", new(0, 3, -0.5f)).Sized(0.52f), 20);
        // A line in the colour of the page separates the head from the body.
        var head = Blob(1, (-4, 3), (0, 4), (4, 3), (3.4f, -1), (2.6f, -4), (0, -5), (-2.6f, -4), (-3.4f, -1));
        place.Sized(1.13f).Draw(0, paints.Page, head);
        place.Draw(1, paints.Note, head);
        foreach (var side in Pages.Sides)
        {
            place.Draw(2, paints.Ink, new(2.6f * side, 1.4f), new(0.8f * side, 0.4f), new(1.8f * side, -0.2f));
            place.Draw(2, paints.Ink, Oval(1.2f * side, -3, 0.8f, 1.1f));
        }
    }

    // The moustache is the handlebar of a bicycle, and the clock is its wheel.
    private void RideTheClock(SceneObject page)
    {
        const float road = -1.8f, radius = 3.2f;
        page.Draw(0, paints.Paper, Box(-60, 60, -14, road));
        // The small wheel stays on the road when the large one rises.
        var bicycle = page.Part("Bicycle", new(-4, road, 0)).Part("Rises", default).Ticks(course.Bar(38.5), 0.25f, 1, new(0, 0, 12))
            .Part("Lands", default).Ticks(course.Bar(40), 0.25f, 1, new(0, 0, -12)).Sized(0.92f);
        clock.AddBare(Roll(Figure(bicycle, 4.8f, radius, radius), 37));
        var frame = bicycle.Part("Frame", new(0, 0, -1.5f));
        frame.Draw(0, paints.Ink, Ink.Stroke(new Vector3(4.8f, radius, 0.6f), new Vector3(4.8f, 8, 0.6f)));
        frame.DrawCurved(0, paints.Ink, Ink.Stroke(Curve(new(4.8f, 7.4f, 0.6f), new(1.8f, 6.4f, 0.6f), new(0, 3.6f, 0.6f), new(0, 1, 0.6f))));
        frame.Draw(0, paints.Ink, Oval(0, 1, 2, 2));
        moustache.Add(frame.Part("Bar", new(4.8f, 7.8f, -0.1f)).Sized(0.44f));
        note.Add(Figure(bicycle, 4.4f, 9.4f, 1.4f, 1));
    }

    // Rolls a figure to the right for four bars.
    private SceneObject Roll(SceneObject figure, int bar)
    {
        foreach (var time in course.Beats(course.Bar(bar), course.Bar(bar + 4), every: 2))
            figure = figure.Part("Rolls", default).Ticks(time, 0.25f, 1, new(0, 0, -60));
        return figure;
    }

    // The moustache is a sledge. The clock rolls after it and becomes a huge snowball.
    private void SledgeDownhill(SceneObject page)
    {
        var grows = course.Bar(43);
        page.Draw(0, paints.Paper, "-60,32 60,-28 60,-40 -60,-40");
        var sledge = page.Part("Sledge", new(1.4f, 2.8f, -1), new(0, 0, -27)).Steps(new(1.6f, -0.6f, 0), grows).Scales(new(0.7f, 0.7f, 1), grows);
        moustache.Add(sledge.Sized(0.4f));
        note.Add(Figure(sledge, 0, 1.8f, 1.7f));
        clock.AddBare(Roll(Figure(page.Part("Ball", new(-3.4f, 5.4f, -2)).Scales(new(3, 3, 1), grows), 0, 0, 1.7f), 41));
    }

    // The moustache is a seesaw. The clock lands on one end and flings the note up.
    private void JumpOnTheSeesaw(SceneObject page)
    {
        var lands = course.Bar(46.5);
        page.Draw(0, paints.Paper, "-12,-14 0,2.6 12,-14");
        var board = page.Part("Board", new(0, 3, -1), new(0, 0, -22)).Part("Tips", default).Ticks(lands, 0.2f, 1, new(0, 0, 44));
        moustache.Add(board.Sized(0.56f));
        AddBareClock(page.Part("Clock", default).Rises(lands, new(0, 12, 0), 0.15f, Ease.InQuad), -2.9f, 4.6f, 2.6f, 2);
        note.Add(Figure(page.Part("Note", default).Steps(new(-2.4f, 4.4f, 0), lands), 3, 3, 1.8f, 2));
    }

    // The note enjoys the moustache. Then everybody has one but the clock.
    private void SeeItEverywhere(SceneObject page)
    {
        var all = course.Bar(50.5);
        AddWearer(page.Shown(0, all), -0.4f, 3, 5.4f);
        var crowd = page.Shown(all);
        crowd.Add<StaticObjectsContainer>();
        for (var row = -3; row < 4; row++)
            for (var i = -5; i < 6; i++)
            {
                // The clock stands in the middle, and the path needs an aisle.
                var x = 3.6f * i + 1.8f * (row & 1);
                if (MathF.Abs(x) > (row < 0 ? 3.5f : row == 2 ? 0 : -1)) AddWearer(crowd, x, 3.1f * row - 0.9f, 1.35f);
            }

        AddBareClock(crowd, 0, 5.3f, 1.9f, 3);
    }

    // The clock is tiny and alone. It sees its moustache in the stars.
    private void SeeItInTheStars(SceneObject page)
    {
        AddBareClock(page, 0, 0.6f, 1.3f);
        var sky = page.Part("Sky", new(0, 5.6f, 0)).Sized(0.54f);
        foreach (var place in Moustache.Stars())
        {
            // The stars in the middle come first.
            var star = sky.Shown(course.Bar(53.5 + Math.Min((int)place.X / 3, 3) / 4.0));
            foreach (var side in Pages.Sides) star.Draw(0, paints.Paper, Oval(side * place.X, place.Y, place.Z, place.Z));
        }
    }

    // The clock tries its hands as a moustache, and lets them fall. The line climbs up to it and becomes a white moustache, which is larger than the black one.
    private void GrowTheWhiteOne(SceneObject page)
    {
        var (falls, end) = (course.Bar(59), course.Song.End);
        var grows = end + 2 * course.Beat;
        var head = page.Part("Clock", new(0, 4.9f, 0)).Scales(new(0.72f, 0.72f, 1), falls).Scales(new(0.68f, 0.68f, 1), grows).Steps(new(0, 1.3f, 0), grows);
        var face = Figure(head, 0, 0, 7.2f);
        clock.Add(face, falls, grows);
        clock.AddMouth(face.Shown(falls, grows));
        foreach (var side in Pages.Sides)
            clock.AddHand(page.Part("Falls", new(0, 2.6f, -0.8f)).Leaves(falls, new(4 * side, -20, 0), 0.3f).Part("Hand", default, new(0, 0, -112 * side)),
                paints.Ink, 5.2f + side);
        AddStem(page, end + course.Beat);
        new Moustache(paints.Paper, paints.Ink, edge: 0.4f, isLong: true).Add(page.Part("Lip", new(0, 1.3f, -1.2f)).Grows(grows, 0.3f).Sized(0.55f));
        // The thief looks up at it.
        AddWearer(page.Part("Thief", default).Rises(grows + course.Beat, new(12, -4, 0), 0.3f), 3.2f, -7, 1.7f);
    }

    // Lengthens the line from the end of the path up to the clock.
    private void AddStem(SceneObject page, double time)
    {
        // The path ends at this place in the window.
        var stem = page.Part("Stem", new(0.42f, -3.4f, -1)).Flows(time, 0.2f, isUpwards: true);
        foreach (var (layer, paint, edge) in new[] { (0, paints.Ink, 0.26f), (1, paints.Paper, 0) })
            stem.Draw(layer, paint, Ink.Stroke(new Vector3(0, 0, 0.3f + edge), new Vector3(-0.4f, 4.8f, 0.7f + edge)));
    }
}
