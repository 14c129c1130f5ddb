using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The scenes on and beside the keys after the fall of the line, and the audience.
internal sealed partial class PianoCourse
{
    // In phrase 8, the path leads below the ribs of the piano. They rise one after another, and fly away at the climax.
    private void RaiseRibs()
    {
        const int count = 8;
        var from = course.Phrase(8);
        var to = course.Phrase(9);
        for (var i = 0; i < count; i++)
        {
            var time = from + (i + 1.6) * beat;
            var rib = show.Rib(from + (i + 1) * course.Beat, to - 0.7 + 0.05 * i);
            var place = new Vector3(Aside((float)(time / song.BarLength)) + 8, course.FloorAt(time).Height, CourseWay.Ahead(time));
            course.Put(rib, new(time, place, 0));
        }
    }

    // In phrase 8, a cloth covers the keys until the climax of the song.
    private void CoverKeys()
    {
        var climax = course.Phrase(9);
        for (var bar = 28; bar < 38; bar++)
            foreach (var (from, to, height) in terraces.In(bar))
            {
                var cloth = show.Cloth(bar, from, to, climax - 0.3 + (bar - 31) * 0.1);
                course.Put(cloth, At(bar) with { Place = new(Aside(bar), height, bar * parts.Octave) });
            }

        course.Put(show.Roll(), At(28));
        foreach (var crash in new[] { climax, course.Phrase(11) }) course.Put(Moods.Quake(crash), course.On(crash));
    }

    // At the climax, the pipes of an organ shoot up on both sides, and the line runs between them.
    private void RaisePipes()
    {
        const int pairs = 17;
        const float apart = 4;
        var climax = course.Phrase(9);
        var to = course.Phrase(10) - 0.9;
        var first = CourseWay.Ahead(climax) + 8;
        for (var i = 0; i < 2 * pairs; i++)
        {
            var pair = i / 2;
            var isRight = i % 2 > 0;
            var z = first + pair * apart;
            var time = z / CourseWay.Ahead(1);
            // The pipes of each side stand in two rows.
            var away = 10.3f + pair % 2 * 2.4f;
            var place = new Vector3(EdgeOf(z, isRight) + (isRight ? away : -away), course.FloorAt(time).Height - 4.6f, z);
            var height = 10 + 7 * MathF.Abs(MathF.Sin(0.45f * pair)) + pair % 2 * 2.4f;
            course.Put(show.Pipe(climax - 0.1 + 0.05 * pair, Math.Min(time + 1.6, to), height, i), new(time, place, 0));
        }
    }

    // Trumpeters rise one after another beside the keys, except where the pipes stand. Candles stand on the keys of the last phrases.
    private void PutOrchestra()
    {
        foreach (var bar in Enumerable.Range(29, 16).Where(static bar => bar is < 32 or > 36))
        {
            var isRight = bar < 33 || bar % 3 > 0;
            var comes = isRight ? course.Phrase(8) + (bar - 28) * beat : course.Phrase(9) - 0.4 + (bar - 33) * 0.12;
            PutBeside(show.Trumpeter(comes, bar * song.BarLength, isRight), Beside(bar + 0.05f, isRight).Moved(isRight ? 3 : -14, 0), 3.5f);
        }

        for (var bar = 37; bar < 47; bar++)
        {
            var first = Math.Max(bar - 1.5, 36) * song.BarLength;
            PutBeside(Concert.Candles([first, first + beat / 3, first + beat * 2 / 3], paint.Brass, paint.White, paint.Glow, paint.Candle),
                Beside(bar + 0.5f, bar % 2 == 1));
        }
    }

    // From phrase 11 on, a large hammer strikes the strings beside the path with each leap of the line.
    private void StrikeHammers()
    {
        const float away = 7, below = 2.4f;
        var flights = leaps.Flights.Where(leap => leap.Note > course.Phrase(11)).ToArray();
        var first = course.On(flights[0].Note).Straight;
        course.Put(HammerRow.Build(paint, [.. flights.Select(leap => (leap.Starts, PlaceOf(leap) - first.Place))]), first);

        Vector3 PlaceOf(PianoLeap leap)
        {
            var z = CourseWay.Ahead(leap.Starts);
            return new(EdgeOf(z, isRight: false) - away, course.FloorAt(leap.Starts).Height - below, z);
        }
    }

    // The line ends on a round stage, which the conductor catches with both hands.
    private void EndOnStage()
    {
        var caught = song.End + 0.5;
        var stage = course.On(song.End).Straight.Moved(0, 5);
        course.Put(new Podium(paint.White, paint.Black, paint.Brass, paint.Felt, paint.Wood).Build(), stage);
        course.Put(new Embrace(paint.Conductor).Build(caught), stage);
        course.Put(Moods.Quake(caught, 0.5f), course.On(song.End));
        var shower = course.Phrase(11);
        course.Put(Concert.Petals(shower, song.End + 6, new(0.9f, 0.16f, 0.24f), new(1, 0.6f, 0.3f)), course.On(shower).Straight);
        LookAtTheEnd();
    }

    // When the line lands on the stage, the camera comes close.
    private void LookAtTheEnd()
    {
        var view = new SceneObject("Last view");
        var angles = view.Part("Angles", default, new(-23, 0, 0)).Transform;
        var distance = view.Part("Distance", default).Transform;
        distance.LocalScale = new(1.35f);
        view.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 2, 0), size: new(14, 5, 0.5f)));
        view.Add<CameraTrigger>(camera =>
        {
            camera.EndRot = angles;
            camera.EndScale = distance;
            camera.duration = 1.3f;
        });
        course.Put(view, course.On(leaps.Flights[^1].Lands).Straight);
    }

    // Spectators sit to the right of the keys. Where the line runs inside the piano, they sit beyond its rim.
    private void Applaud()
    {
        double[] claps = [.. course.Beats(0, song.End, every: 1.5), .. course.Beats(song.End, song.End + 4, every: 0.5)];
        for (var bar = -1; bar < LastBar; bar++)
        {
            // In phrase 5, the lid of the piano stands where the spectators would sit.
            if (bar is >= 17 and < 21) continue;
            // The camera sees these parts of the course from above, from the side or from far away, so more rows of spectators are visible.
            var isSeen = bar is >= 11 and < 19 or >= 35;
            var rows = isSeen ? 3 : bar < 5 ? 2 : 1;
            for (var row = 0; row < rows; row++) PutGuests(bar, row, claps);
        }
    }

    private void PutGuests(int bar, int row, IEnumerable<double> claps)
    {
        const int people = 6;
        var now = bar * song.BarLength;
        var guests = Concert.Audience([.. claps.Where(clap => clap > now - 5 && clap < now + 7)], parts.Octave, paint.Felt, paint.Clothes, paint.Face,
            [paint.Black, paint.Wood, paint.White], people * (3 * bar + row));
        var seats = At(bar).Moved(33 + 14 * row, 0).Up(-9 + 3 * row);
        if (IsDrawnOut(bar)) guests = DrawOut(guests, new(0, -18, 0));
        if (IsInside(bar))
        {
            // These spectators appear when the lid opens.
            var inside = new SceneObject("Beyond the rim");
            inside.Part("Comes", default).Comes(course.Phrase(6) - 0.6, new(0, -18, 0), 0.8f).Take(guests);
            guests = inside;
            seats = seats.Moved(10, 0).Up(8.5f);
        }

        course.Put(guests, seats);
    }
}
