using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The scenes on and beside the keys in the first half of the song, until the line falls.
internal sealed partial class PianoCourse
{
    // In phrase 2, the conductor jumps onto the keys and plays them with his shoes, until the line has run between them.
    private void StrideOverKeys()
    {
        const float size = 0.85f;
        var lands = course.Bar(6);
        var passes = course.Phrase(3) - 0.3;
        var goes = course.Phrase(3) + 0.1;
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
        var from = course.Phrase(4);
        var to = course.Phrase(5) + 0.35;
        var hand = new PlayingHand(paint.Conductor, notes, parts.Key);
        foreach (var (ahead, isRight) in new[] { (12.5f, true), (-3.5f, false) })
            course.Put(hand.Build(from, to, isRight), new(from, new(0, course.FloorAt(from + 2).Height, CourseWay.Ahead(from) + ahead), 0));
    }

    // Large notes lie on the strings beside the path: to its left, and inside the piano also to its right.
    private void WriteNotes()
    {
        const float length = 4.5f;
        for (var bar = 2; bar < LastBar - 6; bar++)
            foreach (var side in IsInside(bar) ? (ReadOnlySpan<int>)[-1, 1] : [-1])
            {
                var time = (bar + 0.5 + 0.25 * side) * song.BarLength;
                var z = CourseWay.Ahead(time);
                var place = new Vector3(EdgeOf(z, side > 0) + 5.5f * side, course.FloorAt(time).Height - 3.5f, z);
                // A row of small hammers lies between the keys and the strings.
                if (HasHammers(bar) && place.X < Aside(bar) + 6.5f) place.X = MathF.Min(place.X, Aside(bar) - 8);
                // A note would cut through a step of the piano.
                if (terraces.HasStep(z - length, z + length)) continue;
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
        var from = course.Phrase(6);
        var to = course.Phrase(7);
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
        var violin = course.Phrase(6);
        var harp = course.Phrase(7);
        var end = Floors.Step + 0.6;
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
}
