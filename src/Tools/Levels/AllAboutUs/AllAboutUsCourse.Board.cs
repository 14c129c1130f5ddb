using System.Numerics;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The printed wires on the chassis.
internal sealed partial class AllAboutUsCourse
{
    // Adds lights that stretch along the wires with the notes.
    private void SendTune(Vector3 place, float length, PlayedNote[] tune)
    {
        var near = place.Z / CourseWay.Ahead(1);
        var heard = tune.Where(note => note.Time > near - 5 && note.Time < near + 4).ToLookup(static note => note.Pitch < 65 ? 0 : note.Pitch < 73 ? 1 : 2);
        foreach (var notes in heard)
            moving.Part("Tone", place + new Vector3(notes.Key + 0.18f, 0, 0)).Answers(notes, tone =>
            {
                tone.stretch = new(1, 1, length);
                (tone.attack, tone.release) = (0.09f, 0.7f);
            })
                .Solid("Cube", new(0, 0, 0.5f), new(0.4f, 0.02f, 1), paints.Current);
    }

    // Prints bundles of wires on the chassis.
    private void PrintLines()
    {
        const float step = 40;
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
                var isSeen = !IsOnRecord(i * step / CourseWay.Ahead(1)) && !IsOnRecord((i - 1) * step / CourseWay.Ahead(1));
                // Omit wires below the record player, unless they become visible when the record player leaves.
                if (isSeen || i * step / CourseWay.Ahead(1) > course.Phrase(6) - 9) chassis.Solid(bundles[turn], new(x, 0.004f - Depth, (i - 1) * step), new(1, 0.01f, 1), paints.Wire);
                // Only in the four middle rows of wires, light runs along the wires with the notes.
                if (isSeen && MathF.Abs(start) < 20) SendTune(new(x, 0.02f - Depth, (i - 1) * step), step - 4 - MathF.Abs(turns[turn]), tune);
                x += turns[turn];
            }
        }

        // The wires of a bundle are joined at their start, because an outline has to be a single shape.
        static string Bundle(float aside)
        {
            const float width = 0.36f, apart = 1;
            const int lines = 3;
            var (bend, end) = (step - 4 - MathF.Abs(aside), step - 4);
            List<Vector2> corners = [new(0, 0)];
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
