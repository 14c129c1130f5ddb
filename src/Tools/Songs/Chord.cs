namespace Segno.Tools;

/// <summary>
/// A chord, for example <c>Am7/G</c>. `Tones` are its pitch classes from the root upwards. `Bass` is the pitch class of the bass note.
/// </summary>
public sealed record Chord(string Name, int[] Tones, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["dim"] = [0, 3, 6],
        ["aug"] = [0, 4, 8],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
        ["7sus4"] = [0, 5, 7, 10],
        ["7b9"] = [0, 4, 7, 10, 13],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
    };

    public static Chord Read(string symbol)
    {
        var parts = symbol.Split('/');
        var (root, letters) = Notation.PitchClass(parts[0]);
        if (!Kinds.TryGetValue(parts[0][letters..], out var kind)) throw new FormatException($"\"{symbol}\" is no chord.");
        var bass = parts.Length > 1 ? Notation.PitchClass(parts[1]).Class : root;
        return new Chord(symbol, [.. kind.Select(tone => (root + tone) % 12)], bass);
    }

    public Chord Moved(int halfTones)
    {
        return halfTones == 0 ? this : new(FormattableString.Invariant($"{Name}{halfTones:+0;-0}"), [.. Tones.Select(Move)], Move(Bass));

        int Move(int tone) => (tone + halfTones % 12 + 12) % 12;
    }

    public bool Has(int pitch) => Tones.Contains(pitch % 12) || pitch % 12 == Bass;

    /// <summary>Returns the lowest pitch of the chord's bass note that is not below `low`.</summary>
    public int BassFrom(int low) => low + (Bass - low % 12 + 12) % 12;

    /// <summary>Returns the pitches of the chord and its bass note from `low` upwards, without end.</summary>
    public IEnumerable<int> Upwards(int low)
    {
        for (var pitch = low; ; pitch++)
            if (Has(pitch)) yield return pitch;
    }

    /// <summary>Returns the highest note of the chord that is at least three semitones below `pitch`.</summary>
    public int Below(int pitch) => Upwards(pitch - 12).TakeWhile(tone => tone <= pitch - 3).Last();

    /// <summary>
    /// Returns the notes of the chord, close together and near the notes of the previous chord, as a pianist's hand would play them.
    /// </summary>
    public int[] Voicing(int[] before, int low, int notes)
    {
        // If the chord has more tones than `notes`, the root is left out, because the bass usually plays it.
        var tones = Tones.Length > notes ? Tones.Where(tone => tone != Tones[0]).ToArray() : Tones;
        int[]? best = null;
        var least = double.MaxValue;
        for (var start = low; start < low + 12; start++)
        {
            if (!tones.Contains(start % 12)) continue;

            var voicing = Enumerable.Range(start, 36).Where(pitch => tones.Contains(pitch % 12)).Take(notes).ToArray();
            var way = before.Length == notes ? voicing.Zip(before, (a, b) => Math.Abs(a - b)).Sum() : start - low;
            // Avoid notes that are a semitone apart, because they sound harsh.
            var bites = voicing.Zip(voicing.Skip(1)).Count(pair => pair.Second - pair.First == 1);
            var cost = way + 12 * bites + 0.1 * (start - low);
            if (cost < least)
                (least, best) = (cost, voicing);
        }

        return best!;
    }
}
