using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A night on an endless concert grand. The path leads along its keys, and in the middle of the song over its strings.</summary>
internal sealed class PianoCourse
{
    private const int LastBar = 54;
    private const float MistFrom = 32, MistTo = 100;

    // Height in world units by which the path and the keys lie lower after the first crown.
    private const float CrownDrop = 1.2f;

    private readonly CourseBuilder course;
    private readonly SongMarks song;
    private readonly PianoPaint paint;
    private readonly PianoLeaps leaps;
    private readonly Keyboard parts;
    private readonly PianoShow show;
    private readonly float beat;
    private readonly Views views;

    // The distance by which the path lies farther right on the keys of the second half than on those of the first half.
    private readonly float drift;

    private PianoCourse(CourseBuilder course)
    {
        (this.course, song) = (course, course.Song);
        beat = (float)song.BarLength / 2;
        leaps = new(course);
        paint = new(new(course, leaps));
        var notes = new KeyboardNotes(song);
        // Each note of the piano lights up its own key, and the same key in one or two neighbouring octaves.
        foreach (var octave in new[] { -1, 0, 1 })
        {
            notes.Add("piano", 0.75 + octave, octave == 0 ? 1 : 0.9f);
            if (octave < 1) notes.Add("left", 0.35 + octave, 0.45f);
        }

        // Waves run through the piano in time with the music.
        foreach (var kick in course.Notes("kettledrums", 8).Skip(1)) notes.Ripple(kick, 4, 0.2f);
        foreach (var bar in course.Beats(course.Phrase(5), course.Phrase(6), every: 3).Concat(course.Beats(course.Phrase(9), course.Phrase(12), every: 3)))
            notes.Ripple(bar, 5, 0.3f);
        foreach (var bar in course.Beats(course.Phrase(7), course.Phrase(8), every: 1.5)) notes.Ripple(bar, 8, 0.12f);
        parts = new(song, notes, paint.Keyboard);
        show = new(parts, paint, notes);
        views = ListViews();
        drift = MiddleOf(28, 47) - MiddleOf(0, 16);

        float MiddleOf(int from, int to) => course.Way.MeanX(Enumerable.Range(8 * from, 8 * (to - from)).Select(step => step * song.BarLength / 8));
    }

    public static void Build(CourseBuilder course)
    {
        var piano = new PianoCourse(course);
        piano.LayPath();
        piano.BuildInstrument();
        course.CrossCorners(_ => Motifs.Note(piano.paint.Brass, piano.paint.White), course.Bar(5), course.Song.End);
        piano.OpenKeys();
        piano.PlayWithBothHands();
        piano.OpenStrings();
        piano.DanceOnStrings();
        piano.UncoverGold();
        piano.Applaud();
        piano.WriteNotes();
        piano.WriteOnBoard();
    }

    private void LayPath()
    {
        course.Ground = paint.White;
        views.Set(course);
        course.UsesCameraView = true;
        LiftMist();
        course.Floor(0, width: 3.05f, thickness: 0.6f);
        course.Floor(song.Crowns[0] + 0.4, width: 3.05f, drop: CrownDrop);
        course.Floor(song.Crowns[1] + 0.2, drop: 1.2f);
        course.Floor(course.Phrase(9), drop: 1.2f);
        course.Floor(course.Phrase(10), motion: static (piece, comes, _) => piece.Rises(comes, new(0, -1.2f, 0)));
        course.Floor(course.Phrase(11), motion: static (_, _, _) => { });
        course.Floor(course.Phrase(12), width: 3.4f);

        // The line leaps during long notes of the tune, and lands before the next tap.
        foreach (var leap in new[] { course.Bar(23.25), course.Bar(27.25), course.Bar(45.5) })
        {
            course.Jump(leap, 0.36, 1.6f, pad: 0.15);
            course.Put(show.Thrower(leap, course.FloorAt(leap).Width), course.On(leap));
        }
    }

    // Returns one camera view for each phrase of the song, and two for the first phrase.
    private Views ListViews()
    {
        (int Phrase, float Pitch, float Yaw, float Distance)[] phrases =
        [
            (2, -24, 0, 1.9f), (3, -16, PianoHall.Bass, 1.8f),
            // A view of the keys from above, and a low view of the hammers.
            (4, 40, 22, 2.2f), (5, -27, 0, 1.6f),
            // Views towards the conductor, who plays the violin, then the harp, and then leads the orchestra.
            (6, -17, PianoHall.Moon, 1.9f), (7, -19, PianoHall.Boxes, 2), (8, -24, PianoHall.Rise, 1.65f),
            (9, -23, 0, 1.7f), (10, 38, -22, 2.3f), (11, -20, 0, 1.9f), (12, -21, 0, 1.75f),
        ];
        // The camera shows the conductor first, and then the lid over the keys. Before the first crown, it turns towards the corner after the crown.
        (double Time, Vector3 Angles, float Distance)[] others =
            [(0, new(-19, 0, 0), 1.5f), (1.6, new(16, 20, 0), 1.5f), (song.Crowns[0] - 2.1, new(38, -14, 0), 2.6f)];
        return new(2, [.. phrases.Select(view => (TimeOf(view.Phrase), new Vector3(view.Pitch, view.Yaw, 0), view.Distance))
            .Concat(others).OrderBy(static view => view.Item1)]);
    }

    // Returns the time at which the camera begins to turn to the view of a phrase.
    private double TimeOf(int phrase) => course.Phrase(phrase) - phrase switch { 2 => 2.6, 5 => 0, 3 or 7 or 8 => 1.4, _ => 0.6 };

    // Moves the mist away while the camera is so high up that the mist would cover everything.
    private void LiftMist()
    {
        foreach (var phrase in new[] { 4, 10 }) course.Put(Moods.Fog(course.Phrase(phrase) - 0.6, 100, 200, 1), course.On(course.Phrase(phrase)));
        foreach (var phrase in new[] { 5, 11 }) course.Put(Moods.Fog(TimeOf(phrase) + 0.4, MistFrom, MistTo, 1.4f), course.On(course.Phrase(phrase)));
    }

    private void BuildInstrument()
    {
        new PianoHall(course, paint, views).Build().SetParent(course.Root);
        foreach (var (look, phrase) in paint.Phrases.Zip(song.Phrases)) course.Put(Moods.Colors(phrase.Time, look, 0.35f), course.On(phrase.Time));
        for (var bar = -1; bar < LastBar; bar++)
        {
            if (!IsInside(bar)) course.Put(IsDrawnOut(bar) ? DrawOut(parts.Keys(bar), new(70, 0, 0)) : parts.Keys(bar), At(bar));
            if (IsInside(bar) || IsDrawnOut(bar)) course.Put(MoreStrings(bar), At(bar));
            course.Put(parts.Strings(bar), At(bar));
            course.Put(show.Rim(bar, at => Aside(at) - Aside(bar)), At(bar));
            if (HasHammers(bar)) course.Put(parts.Hammers(bar), At(bar));
        }
    }

    // Whether the path leads through the inside of the piano in a bar of the song. Bars are counted from 0.
    private static bool IsInside(int bar) => bar is >= 17 and < 28;

    // Whether a row of small hammers lies between the keys and the strings of a bar.
    private static bool HasHammers(int bar) => bar is >= 11 and <= 18 or >= 28 and <= 30;

    // Returns how far right the piano lies in a bar. Inside the piano, the strings lead from the keys of the first half to those of the second half.
    private float Aside(float bar)
    {
        var share = Math.Clamp((bar - 18) / 8, 0, 1);
        return drift * share * share * (3 - 2 * share);
    }

    // Whether the keys in a bar are drawn out of the piano at the start of phrase 5, so that strings take their place.
    private static bool IsDrawnOut(int bar) => bar is >= 13 and < 17;

    private SceneObject DrawOut(SceneObject thing, Vector3 by)
    {
        var piece = new SceneObject("Drawer");
        piece.Part("Goes", default).Leaves(course.Phrase(5), by, 0.5f).Take(thing);
        return piece;
    }

    // Builds the strings and the rim to the right of the path, which mirror those to the left.
    private SceneObject MoreStrings(int bar)
    {
        var piece = new SceneObject("Inside");
        var mirror = piece.Part("Comes", default);
        if (IsDrawnOut(bar)) mirror.Comes(course.Phrase(5), new(0, -14, 0));
        mirror = mirror.Part("Mirror", default);
        mirror.Transform.LocalScale = new(-1, 1, 1);
        mirror.Take(parts.Strings(bar));
        mirror.Take(show.Rim(bar, at => Aside(bar) - Aside(at)));
        return piece;
    }

    // The lid over the keys opens ahead of the line.
    private void OpenKeys()
    {
        course.Put(Concert.Spotlight(paint.Spot), course.On(0).Straight);
        for (var half = 3; half < 10; half++) course.Put(show.Doors((half - 2) * beat), At(half / 2f));
        foreach (var (i, bar) in new[] { 8, 9.2f, 10.5f }.Index())
            course.Put(Concert.Metronome(course.Phrase(3) - 1.5 + i * beat, beat, 20, i % 2 == 1, paint.Felt, paint.Brass, paint.Glow),
                Beside(bar, true).Up(0.1f));
    }

    // In phrase 4, the conductor's hands play the keys behind and ahead of the line.
    private void PlayWithBothHands()
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5) + 0.35);
        foreach (var (ahead, isRight) in new[] { (12.5f, true), (-3.5f, false) })
            course.Put(show.Hand(from, to, song.Crowns[0] - 1.5 - ahead / CourseWay.Ahead(1), CrownDrop, isRight), new(from, new(0, course.FloorAt(from + 2).Height, CourseWay.Ahead(from) + ahead), 0));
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

    // Returns the smallest or, if `isRight` is true, the largest x coordinate of the line near the z coordinate `z`.
    private float EdgeOf(float z, bool isRight)
    {
        var near = Enumerable.Range(-4, 9).Select(step => course.Way.At(Math.Clamp((z + step) / CourseWay.Ahead(1), 0, song.End)).X);
        return isRight ? near.Max() : near.Min();
    }

    // The moon is reflected below the path, and a stave with the melody moves along beside the line.
    private void OpenStrings()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7));
        course.Put(Concert.Moon(from, course.Phrase(8) - 0.5, paint.Moon, paint.Spot), course.On(from).Up(-6).Straight);
        var end = to - 1.2;
        var played = song.Played("piano").Where(note => note.Time > from && note.Time < end);
        new Stave(paint, beat).Build(from, end, PianoHall.Moon, [.. played]).SetParent(course.Root);
    }

    // Dancers appear on the strings: to the right of the path with the violin, and later to the left with the harp.
    private void DanceOnStrings()
    {
        const int count = 4;
        const float size = 1.05f, strings = -4;
        var (violin, harp, end) = (course.Phrase(6), course.Phrase(7), course.Phrase(8) + 0.7);
        PlayedNote[] leaps = [.. course.Beats(violin, end, every: 3).Select(static bar => new PlayedNote(bar, 0, 1))];
        var dancer = new Dancer(paint, beat);
        foreach (var (from, facing, side) in new[] { (violin, PianoHall.Moon, 1), (harp, PianoHall.Boxes, -1) })
            for (var i = 1; i <= count; i++)
            {
                // Neighbouring dancers leap alternately.
                var (turn, time) = (i % 2, from - beat + i * song.BarLength);
                var z = CourseWay.Ahead(time);
                var place = new Vector3(EdgeOf(z, side > 0) + 3.6f * side, course.FloorAt(time).Height + strings, z);
                // The dancer stands far enough away to hide none of the path.
                while (!course.TryTake(place, 4, 12, Math.Max(time, from + 1))) place.X += 0.5f * side;
                // The dancer sinks before the edge of a narrow window cuts her off.
                course.Put(dancer.Build(from - 0.3 + 0.15 * i, Math.Min(time - (side > 0 ? 0.3 : -0.5), end), leaps.Where((_, bar) => bar % 2 == turn), facing, size), new(from, place, 0));
            }
    }

    // In phrase 8, a cloth covers the keys until the climax of the song.
    private void UncoverGold()
    {
        var climax = course.Phrase(9);
        for (var bar = 28; bar < 38; bar++) course.Put(show.Cloth(bar, climax - 0.3 + (bar - 31) * 0.1), At(bar));
        course.Put(show.Roll(), At(28));
        // The trumpeters on the right rise one after another from phrase 8 on. Those on the left join them at the climax.
        for (var bar = 29; bar < 45; bar++)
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
        // Adds a row of hammers on the left, which is meant for wide windows.
        course.Put(show.Hammers(course.Beats(course.Phrase(12), song.End + 1, every: 1.5), 5, 12), At(44).Moved(-14, 0));
        // A huge piano stands at the end of the path, and the line passes below it.
        course.Put(show.Grand(song.End - beat * 6, song.End + 6), course.On(song.End).Straight.Moved(0, 6.4f));
    }

    // Places an object beside the path if its position is free.
    private void PutBeside(SceneObject thing, Spot spot, float radius = 1.8f)
    {
        if (course.TryTake(spot.Place, radius, 0, spot.Time)) course.Put(thing, spot);
    }

    // Returns the position of the keys in a bar of the song, counted from 0.
    private Spot At(float bar)
    {
        var time = Math.Clamp(bar * song.BarLength, 0, song.End);
        return new(time, new(Aside(bar), course.FloorAt(time + 1.9).Height, bar * parts.Octave), 0);
    }

    // Returns a position beside the keys in a bar of the song, counted from 0.
    private Spot Beside(float bar, bool isRight) => At(bar).Moved(isRight ? Keyboard.KeysTo + 2.8f : 0.4f, 0).Up(Keyboard.KeyHeight + 0.3f);
}
