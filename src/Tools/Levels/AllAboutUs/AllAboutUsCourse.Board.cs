/*
 * Builds the flat scenery of the course and ties it to the music. Loudspeakers and chips are
 * placed by time: FindRoom looks for a spot beside the path, larger sizes are tried first, and
 * course.Put sets the finished piece there. Wires follow fixed rows instead and go straight onto
 * the chassis, with PrintLines calling SendTune for the lights on them. Moving parts get their
 * notes through Answers, limited to a few seconds around the moment that belongs to their place.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The flat parts on the chassis: large loudspeakers, chips and printed wires.
internal sealed partial class AllAboutUsCourse
{
    /// <summary>
    /// Tried in this order, so the smaller size is used just where the larger finds no room.
    /// </summary>
    private static readonly float[] SpeakerSizes = [6.2f, 4.6f];

    // Places loudspeakers beside straight parts of the path that last at least `seconds`, except while the line runs on the record.
    private void SinkSpeakers(double seconds)
    {
        // Pairs neighbouring corners into legs. Taps at 2 and 5 with an end at 9 give 0-2, 2-5 and
        // 5-9; if `seconds` is 3, the last two get speakers at 3.5 and 7.
        double[] corners = [0, .. course.Song.Taps, course.Song.End];
        foreach (var (from, to) in corners.Zip(corners.Skip(1)).Where(leg => leg.Second - leg.First >= seconds))
            foreach (var isLeft in new[] { true, false }) Sink((from + to) / 2, isLeft);

        void Sink(double time, bool isLeft)
        {
            if (IsOnRecord(time)) return;
            foreach (var size in SpeakerSizes)
            {
                if (course.FindRoom(time, isLeft, size, 0, 0.3f, size + 3) is not { } spot) continue;
                var heard = course.Song.Played("bass").Where(note => Math.Abs(note.Time - time) < 5);
                course.Put(Speaker(size, heard), spot.Straight);
                return;
            }
        }
    }

    private SceneObject Speaker(float size, IEnumerable<PlayedNote> notes)
    {
        var piece = new SceneObject("Speaker");
        // The discs all stand on the same floor, and each narrower one is higher, so its top shows
        // inside the wider one.
        Disc(piece, 0.105f, 2, paints.Parts.Metal);
        Disc(piece, 0.13f, 1.86f, paints.Parts.Ink);
        // Made a list because both the light and the cone use the notes.
        var played = notes.ToList();
        // At rest the light shows as a thin rim, 1.46 wide around a cone of 1.42. Stretched by 1.2
        // it reaches 1.75 and still stays inside the dark disc of 1.86.
        var light = piece.Part("Light", default).Answers(played, static ring =>
        {
            ring.stretch = new(1.2f, 1, 1.2f);
            (ring.attack, ring.release) = (0.08f, 0.4f);
        });
        Disc(light, 0.15f, 1.46f, paints.Parts.Fire);
        // The discs and the sphere added to this part rise with it, by 0.74 for a speaker of size
        // 6.2.
        var cone = piece.Part("Cone", default).Answers(played, cone =>
        {
            cone.move = new(0, 0.12f * size, 0);
            (cone.attack, cone.release) = (0.08f, 0.3f);
        });
        Disc(cone, 0.18f, 1.42f, paints.Parts.Case);
        Disc(cone, 0.22f, 1.1f, paints.Can);
        Disc(cone, 0.26f, 0.78f, paints.Parts.Heart);
        cone.Solid("Sphere 16", new(0, 0.2f, 0), new Vector3(0.62f, 0.3f, 0.62f) * size, paints.Parts.Case);
        return piece;

        void Disc(SceneObject part, float height, float width, Material paint) =>
            part.Solid("Cylinder 32", new(0, height / 2, 0), new(width * size, height, width * size), paint);
    }

    // Adds computer chips. The lamps on them become wider when notes of the tune play.
    private void SolderChips(double from, double to)
    {
        PlayedNote[] tune = [.. new[] { "clavinet", "brass", "piano" }.SelectMany(course.Song.Played)];
        foreach (var (i, time) in course.Beats(from, to, every: 1).Index())
            foreach (var size in new[] { 5f, 3.6f, 2.6f })
            {
                // Even beats try one side of the path and odd beats the other. The break below
                // limits a beat to one chip.
                if (course.FindRoom(time, i % 2 == 0, size, 0.5f, 0.6f, 26) is not { } spot) continue;
                var chip = new SceneObject("Chip");
                var (width, length) = (0.9f * size, 1.4f * size);
                chip.Solid("Cube", new(0, 0.3f, 0), new(width, 0.6f, length), paints.Parts.Ink);
                chip.Solid("Cylinder 12", new(-0.3f * width, 0.62f, 0.4f * length), new(0.12f * size, 0.04f, 0.12f * size), paints.Parts.Metal);
                const int legs = 6;
                // One bar forms two opposite legs: at 1.5 times the width it sticks out of the
                // body by a quarter on both sides. The centres run from -5/12 to 5/12 of the
                // length.
                for (var leg = 0; leg < legs; leg++)
                    chip.Solid("Cube", new(0, 0.08f, length * ((leg + 0.5f) / legs - 0.5f)), new(1.5f * width, 0.12f, 0.07f * length), paints.Parts.Metal);
                var heard = tune.Where(note => note.Time > time - 4 && note.Time < time + 2).ToArray();
                // The lambda's `note` is the index in `heard`, not a pitch. Notes 0, 3, 6 go to
                // the first lamp, 1, 4, 7 to the second, and so on.
                for (var lamp = 0; lamp < 3; lamp++)
                    chip.Part("Lamp", new(0, 0.63f, length * (0.18f - 0.2f * lamp))).Answers(heard.Where((_, note) => note % 3 == lamp),
                        static shines => (shines.stretch, shines.attack, shines.release) = (new(6, 1, 1), 0.05f, 0.4f))
                        .Solid("Cube", default, new(0.1f * width, 0.04f, 0.08f * length), paints.Current);
                course.Put(chip, spot.Straight.Turned(i % 3 == 1 ? 90 : 0));
                break;
            }
    }

    // Adds lights that stretch along the wires with the notes.
    private void SendTune(Vector3 place, float length, PlayedNote[] tune)
    {
        // Ahead(1) is the distance covered in one second, so this is the time at which the line
        // gets here.
        var near = place.Z / CourseWay.Ahead(1);
        // The key is also the wire: pitches below 65 light wire 0, 65 to 72 wire 1, higher ones
        // wire 2. Wires are 1 apart and 0.36 wide, so adding 0.18 centres the light.
        var heard = tune.Where(note => note.Time > near - 5 && note.Time < near + 4).ToLookup(static note => note.Pitch < 65 ? 0 : note.Pitch < 73 ? 1 : 2);
        foreach (var notes in heard)
            moving.Part("Tone", place + new Vector3(notes.Key + 0.18f, 0, 0)).Answers(notes, tone =>
            {
                // The cube starts at the part's origin, so stretching extends it forwards only,
                // along the straight piece of the wire.
                tone.stretch = new(1, 1, length);
                (tone.attack, tone.release) = (0.09f, 0.7f);
            })
                .Solid("Cube", new(0, 0, 0.5f), new(0.4f, 0.02f, 1), paints.Current);
    }

    // Prints bundles of wires on the chassis.
    private void PrintLines()
    {
        const float step = 40;
        // The order matters: indices 0 and 1 lower x, 2 and 3 raise it. From start 8, a turn of 12
        // leads to 20, more than 4 away, so the next index is 0 or 1 and x falls to 8 or 14.
        float[] turns = [-12, -6, 6, 12];
        string[] bundles = [.. turns.Select(Bundle)];
        PlayedNote[] tune = [.. new[] { "clavinet", "brass", "piano" }.SelectMany(course.Song.Played)];
        foreach (var (row, start) in new[] { -44f, -29, -15, -4, 8, 19, 33, 48 }.Index())
        {
            var x = start;
            for (var i = 0; i * step < CourseWay.Ahead(course.Song.End + 12) + step; i++)
            {
                // A bundle that has moved too far to one side turns back.
                var turn = x > start + 4 ? (int)(2 * Any(i, row)) : x < start - 4 ? 2 + (int)(2 * Any(i, row)) : (int)(4 * Any(i, row));
                // A bundle reaches from (i - 1) * step to i * step, so both ends are tested.
                var isSeen = !IsOnRecord(i * step / CourseWay.Ahead(1)) && !IsOnRecord((i - 1) * step / CourseWay.Ahead(1));
                // Omit wires below the record player, unless they become visible when the record player leaves.
                if (isSeen || i * step / CourseWay.Ahead(1) > course.Phrase(6) - 9) chassis.Solid(bundles[turn], new(x, 0.004f - Depth, (i - 1) * step), new(1, 0.01f, 1), paints.Wire);
                // Only in the four middle rows of wires, light runs along the wires with the notes.
                if (isSeen && MathF.Abs(start) < 20) SendTune(new(x, 0.02f - Depth, (i - 1) * step), step - 4 - MathF.Abs(turns[turn]), tune);
                // The next bundle begins where this one ends, so the wires join without a gap.
                x += turns[turn];
            }
        }

        // The wires of a bundle are joined at their start, because an outline has to be a single shape.
        static string Bundle(float aside)
        {
            const float width = 0.36f, apart = 1;
            const int lines = 3;
            // The slanted piece is as long as it is wide, which makes 45 degrees. For an `aside`
            // of 12, wires run straight to 24, slant to 36 and end straight at 40.
            var (bend, end) = (step - 4 - MathF.Abs(aside), step - 4);
            List<Vector2> corners = [new(0, 0)];
            // The outline goes up the right side of a wire and down its left, from the last wire
            // to the first. Between wires it returns to the height `width`, which leaves a strip
            // that joins them; after wire 0 it closes at (0, 0).
            for (var i = lines - 1; i >= 0; i--)
            {
                var (left, right) = (i * apart, i * apart + width);
                corners.AddRange([new(right, i == lines - 1 ? 0 : width), new(right, bend), new(right + aside, end), new(right + aside, step),
                    new(left + aside, step), new(left + aside, end), new(left, bend)]);
                if (i > 0) corners.Add(new(left, width));
            }

            return "Plate " + Ink.Shape(corners);
        }
    }
}
