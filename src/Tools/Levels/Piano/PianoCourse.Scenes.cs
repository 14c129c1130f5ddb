using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The scenes on and beside the keys, in the order of the song.
internal sealed partial class PianoCourse
{
    // In phrase 2, the conductor jumps onto the keys and plays them with his shoes, until the line has run between them.
    private void StrideOverKeys()
    {
        const float size = 0.85f;
        var (lands, passes, goes) = (course.Bar(6), course.Phrase(3) - 0.3, course.Phrase(3) + 0.1);
        var strider = new Strider(paint.Conductor).Build(lands, goes, beat, [.. course.Beats(lands + beat, goes, every: 1.5)]);
        strider.Transform.LocalScale = new(size);
        course.Put(strider, course.On(passes).Straight.Up(Keyboard.KeyHeight));
        foreach (var (i, bar) in new[] { 8, 9.2f, 10.5f }.Index())
            course.Put(Concert.Metronome(course.Phrase(3) - 1.5 + i * beat, beat, 20, i % 2 == 1, paint.Felt, paint.Brass, paint.Glow),
                Beside(bar, true).Up(0.1f));
    }

    // In phrase 4, the conductor's hands play the keys behind and ahead of the line.
    private void PlayWithBothHands()
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5) + 0.35);
        var hand = new PlayingHand(paint.Conductor, notes, parts.Key);
        foreach (var (ahead, isRight) in new[] { (12.5f, true), (-3.5f, false) })
            course.Put(hand.Build(from, to, isRight), new(from, new(0, course.FloorAt(from + 2).Height, CourseWay.Ahead(from) + ahead), 0));
    }

    // Large notes lie on the strings beside the path: to its left, and inside the piano also to its right.
    private void WriteNotes()
    {
        for (var bar = 2; bar < LastBar - 6; bar++)
            foreach (var side in IsInside(bar) ? (ReadOnlySpan<int>)[-1, 1] : [-1])
            {
                var time = (bar + 0.5 + 0.25 * side) * song.BarLength;
                var z = CourseWay.Ahead(time);
                var place = new Vector3(EdgeOf(z, side > 0) + 5.5f * side, course.FloorAt(time).Height - 3.5f, z);
                // A row of small hammers lies between the keys and the strings.
                if (HasHammers(bar) && place.X < Aside(bar) + 6.5f) place.X = MathF.Min(place.X, Aside(bar) - 8);
                var ink = time > course.Phrase(5) && time < course.Phrase(6) - 1 ? paint.Felt : paint.Glow;
                if (course.TryTake(place, 3.5f, 0, time)) course.Put(show.Written(time, bar % 2 == 0, ink), new(time, place, 0));
            }
    }

    // At the start of phrase 5, the camera also sees the board to the right of the rim, on which two large notes lie.
    private void WriteOnBoard()
    {
        var inside = course.Phrase(5);
        foreach (var (right, ahead, isPair) in new[] { (4.6f, -6, false), (18, -3, true) })
        {
            var time = inside + 2 * beat;
            var piece = new SceneObject("Note on the board");
            piece.Part("Comes", default).Comes(inside + 0.4, new(0, -14, 0)).Take(show.Written(time, isPair, paint.Felt));
            piece.Transform.LocalScale = new(1.3f);
            course.Put(piece, course.On(time).Straight.Moved(right, ahead).Up(-2.3f));
        }
    }

    // The moon is reflected below the path, and a stave with the melody moves along beside the line.
    private void OpenStrings()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7));
        course.Put(Concert.Moon(from, to - 0.5, paint.Moon, paint.Spot), course.On(from).Up(-6).Straight);
        var end = to - 1.2;
        var played = song.Played("piano").Where(note => note.Time > from && note.Time < end);
        new Stave(paint, beat).Build(from, end, PianoStage.Moon, [.. played]).SetParent(course.Root);
    }

    // Dancers appear on the strings: to the right of the path with the violin, and later to the left with the harp.
    private void DanceOnStrings()
    {
        const int count = 4;
        const float size = 1.05f, strings = -4;
        var (violin, harp, end) = (course.Phrase(6), course.Phrase(7), Floors.Step + 0.6);
        // The dancers leap with the tune, and once with the first chord of the harp.
        PlayedNote[] jumps = [.. leaps.Reaches.Select(static leap => leap.Time).Append(harp + course.Beat)
            .Where(time => time > violin && time < end).Order().Select(static time => new PlayedNote(time, 0, 1))];
        var dancer = new Dancer(paint, beat);
        foreach (var (from, facing, side) in new[] { (violin, PianoStage.Moon, 1), (harp, PianoStage.Harp, -1) })
            for (var i = 1; i <= count; i++)
            {
                var time = from - beat + i * song.BarLength;
                var z = CourseWay.Ahead(time);
                var place = new Vector3(EdgeOf(z, side > 0) + 3.6f * side, course.FloorAt(time).Height + strings, z);
                // The dancer stands far enough away to hide none of the path.
                while (!course.TryTake(place, 4, 12, Math.Max(time, from + 1))) place.X += 0.5f * side;
                // The dancer sinks before the edge of a narrow window cuts her off.
                course.Put(dancer.Build(from - 0.3 + 0.15 * i, Math.Min(time - (side > 0 ? 0.3 : -0.5), end), jumps, facing, size), new(from, place, 0));
            }
    }

    // In phrase 8, a cloth covers the keys until the climax of the song.
    private void UncoverGold()
    {
        var climax = course.Phrase(9);
        for (var bar = 28; bar < 38; bar++)
            foreach (var (from, to, height) in terraces.In(bar))
                course.Put(show.Cloth(bar, from, to, climax - 0.3 + (bar - 31) * 0.1), At(bar) with { Place = new(Aside(bar), height, bar * parts.Octave) });
        course.Put(show.Roll(), At(28));
        // The trumpeters on the right rise one after another from phrase 8 on. Those on the left join them at the climax.
        foreach (var bar in Enumerable.Range(29, 16).Where(static bar => bar is < 32 or > 36))
        {
            var isRight = bar < 33 || bar % 3 > 0;
            var comes = isRight ? course.Phrase(8) + (bar - 28) * beat : climax - 0.4 + Math.Max(bar - 33, 0) * 0.12;
            PutBeside(show.Trumpeter(comes, bar * song.BarLength, isRight), Beside(bar + 0.05f, isRight).Moved(isRight ? 3 : -14, 0), 3.5f);
        }

        for (var bar = 37; bar < 47; bar++)
        {
            var first = Math.Max(bar - 1.5, 36) * song.BarLength;
            PutBeside(Concert.Candles([first, first + beat / 3, first + beat * 2 / 3], paint.Brass, paint.White, paint.Glow, paint.Candle),
                Beside(bar + 0.5f, bar % 2 == 1));
        }

        foreach (var crash in new[] { climax, course.Phrase(11) }) course.Put(Moods.Quake(crash), course.On(crash));
    }

    private void Applaud()
    {
        double[] claps = [.. course.Beats(0, song.End, every: 1.5),
            .. course.Beats(song.End, song.End + 4, every: 0.5)];
        for (var bar = -1; bar < LastBar; bar++)
        {
            // In phrase 5, the lid of the piano stands where the spectators would sit.
            if (bar is >= 17 and < 21) continue;
            var now = bar * song.BarLength;
            // The camera sees these parts of the course from above, so more rows of spectators are visible.
            var isSeen = bar is >= 11 and < 19 or >= 35 and < 43;
            for (var rows = 0; rows < (isSeen ? 3 : bar < 5 ? 2 : 1); rows++)
            {
                var guests = Concert.Audience([.. claps.Where(clap => clap > now - 5 && clap < now + 7)], parts.Octave, paint.Felt, paint.Clothes, paint.Face, [paint.Black, paint.Wood, paint.White], 6 * (3 * bar + rows));
                if (IsDrawnOut(bar)) guests = DrawOut(guests, new(0, -18, 0));
                var seats = At(bar).Moved(33 + 14 * rows, 0).Up(-9 + 3 * rows);
                if (IsInside(bar))
                {
                    // These spectators sit beyond the rim of the piano, and appear when the lid opens.
                    var inside = new SceneObject("Beyond the rim");
                    inside.Part("Comes", default).Comes(course.Phrase(6) - 0.6, new(0, -18, 0), 0.8f).Take(guests);
                    (guests, seats) = (inside, seats.Moved(10, 0).Up(8.5f));
                }

                course.Put(guests, seats);
            }
        }

        course.Put(Concert.Petals(course.Phrase(11), song.End + 6, new(0.9f, 0.16f, 0.24f), new(1, 0.6f, 0.3f)), course.On(course.Phrase(11)).Straight);
        var stage = course.On(song.End).Straight.Moved(0, 5);
        course.Put(new Podium(paint.White, paint.Black, paint.Brass, paint.Felt, paint.Wood).Build(), stage);
        course.Put(new Embrace(paint.Conductor).Build(song.End + 0.5), stage);
        course.Put(Moods.Quake(song.End + 0.5, 0.5f), course.On(song.End));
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

    // The line falls through golden hoops.
    private void HangHoops()
    {
        var edge = course.On(Floors.End - 0.01);
        foreach (var seconds in new[] { 0.42, 0.67, 0.9 })
        {
            var time = Floors.End + 0.05 + seconds;
            var speed = -Physics.Gravity.Y * (float)seconds;
            var spot = course.On(time) with { Place = course.Way.At(time) with { Y = edge.Place.Y + 0.5f - speed * (float)seconds / 2 } };
            course.Put(show.Hoop(time, MathF.Atan(speed / Hero.SPEED) * Maths.Degrees), spot);
        }
    }

    // In phrase 8, the path leads below the ribs of the piano. They rise one after another, and fly away at the climax.
    private void RaiseRibs()
    {
        const int count = 8;
        var (from, to) = (course.Phrase(8), course.Phrase(9));
        for (var i = 0; i < count; i++)
        {
            var time = from + (i + 1.6) * beat;
            var rib = show.Rib(from + (i + 1) * course.Beat, to - 0.7 + 0.05 * i);
            course.Put(rib, course.On(time).Straight with { Place = new(Aside((float)(time / song.BarLength)) + 8, course.FloorAt(time).Height, CourseWay.Ahead(time)) });
        }
    }

    // At the climax, the pipes of an organ shoot up on both sides, and the line runs between them.
    private void RaisePipes()
    {
        const int pairs = 17;
        const float apart = 4;
        var (climax, to) = (course.Phrase(9), course.Phrase(10) - 0.9);
        var first = CourseWay.Ahead(climax) + 8;
        for (var i = 0; i < 2 * pairs; i++)
        {
            var (pair, isRight) = (i / 2, i % 2 > 0);
            var z = first + pair * apart;
            var time = z / CourseWay.Ahead(1);
            var place = new Vector3(EdgeOf(z, isRight) + (isRight ? 11.5f : -11.5f) + (pair % 2 - 0.5f) * (isRight ? 2.4f : -2.4f), course.FloorAt(time).Height - 4.6f, z);
            var height = 10 + 7 * MathF.Abs(MathF.Sin(0.45f * pair)) + pair % 2 * 2.4f;
            course.Put(show.Pipe(climax - 0.1 + 0.05 * pair, Math.Min(time + 1.6, to), height, i), new(time, place, 0));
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
}
