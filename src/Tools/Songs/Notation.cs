using System.Globalization;

namespace Segno.Tools;

/// <summary>
/// Reads phrases and step patterns. A phrase contains notes with octave and length: <c>a4/4. d5/8 f#/4 e | c#/2 r</c>. Without an octave or a length, a
/// note uses the previous one. <c>r</c> is a rest, <c>c4&amp;e&amp;g</c> a chord, and <c>/2+8</c> a sum of two lengths. After a note, <c>&gt;</c> is an
/// accent, and <c>'</c> makes the note short. Notes before a <c>^</c> are an upbeat, which sounds before the first bar: <c>c5/8 ^ d5/4 d/8 a/4.</c>
/// A pattern has one character for each step: <c>x... x.x. | x... xxxx</c>. The steps of a bar are equally long. <c>.</c> is silence, and <c>-</c> holds
/// the previous step.
/// </summary>
public static class Notation
{
    public const int Beat = 480;

    public readonly record struct PhraseNote(int Start, int Length, int[] Pitches, bool IsAccented, bool IsShort);

    public readonly record struct Step(int Start, int Length, char Sign);

    public static int Pitch(string name)
    {
        var octave = 0;
        return ReadPitch(name, ref octave);
    }

    /// <summary>Reads the pitch class at the start of a text, 0 for c. Also returns its number of characters, 2 with a sharp or flat.</summary>
    public static (int Class, int Letters) PitchClass(string text)
    {
        var tone = "c d ef g a b".IndexOf(char.ToLowerInvariant(text[0]));
        if (tone < 0 || text[0] == ' ') throw new FormatException($"\"{text}\" is no note.");
        return text.Length < 2 ? (tone, 1) : text[1] switch
        {
            '#' => ((tone + 1) % 12, 2),
            'b' => ((tone + 11) % 12, 2),
            _ => (tone, 1),
        };
    }

    public static List<PhraseNote> Phrase(string text, int barLength)
    {
        var notes = new List<PhraseNote>();
        int time = 0, length = Beat, octave = 4;
        foreach (var word in text.Replace("|", " | ").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (time % barLength != 0)
                    throw new FormatException($"Bar {time / barLength + 1} has {time % barLength / (double)Beat} beats in \"{text}\".");
                continue;
            }

            if (word == "^")
            {
                notes = [.. notes.Select(note => note with { Start = note.Start - time })];
                time = 0;
                continue;
            }

            var name = word.TrimEnd('>', '\'');
            var signs = word[name.Length..];
            if (name.IndexOf('/') is >= 0 and var slash)
            {
                length = name[(slash + 1)..].Split('+').Sum(Length);
                name = name[..slash];
            }

            if (name != "r")
            {
                var pitches = name.Split('&').Select(n => ReadPitch(n, ref octave)).ToArray();
                notes.Add(new PhraseNote(time, length, pitches, signs.Contains('>'), signs.Contains('\'')));
            }

            time += length;
        }

        return time % barLength == 0 ? notes : throw new FormatException($"The last bar is not full in \"{text}\".");
    }

    public static List<Step> Steps(string pattern, int bars, int barLength)
    {
        var steps = new List<Step>();
        var patterns = pattern.Replace(" ", "").Split('|');
        for (var bar = 0; bar < bars; bar++)
        {
            var signs = patterns[bar % patterns.Length];
            if (signs.Length == 0 || barLength % signs.Length != 0) throw new FormatException($"\"{signs}\" does not divide a bar evenly.");

            var step = barLength / signs.Length;
            for (var i = 0; i < signs.Length; i++)
            {
                if (signs[i] == '-' && steps.Count > 0)
                    steps[^1] = steps[^1] with { Length = steps[^1].Length + step };
                else
                    steps.Add(new Step(bar * barLength + i * step, step, signs[i]));
            }
        }

        steps.RemoveAll(step => step.Sign is '.' or '-');
        return steps;
    }

    private static int ReadPitch(string name, ref int octave)
    {
        var (tone, letters) = PitchClass(name);
        if (name.Length > letters)
            octave = int.Parse(name[letters..], CultureInfo.InvariantCulture);
        return 12 * (octave + 1) + tone;
    }

    private static int Length(string part)
    {
        var number = part.TrimEnd('.');
        var length = 4 * Beat / int.Parse(number, CultureInfo.InvariantCulture);
        return part.Length > number.Length ? length * 3 / 2 : length;
    }
}
