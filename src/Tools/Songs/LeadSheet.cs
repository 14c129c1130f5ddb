/*
 * Turns a finished song into plain text, bar by bar. Write creates a sheet, whose constructor
 * chooses between sharps and flats, then adds the head and the bars in ascending order. That order
 * matters because a repeated line refers back to the bar that first had it. Everything goes
 * through Line into one shared buffer.
 */
using System.Globalization;
using System.Text;

namespace Segno.Tools;

/// <summary>
/// Writes a song as text for musicians: for each bar its chords, the taps, and the notes of each voice in the spelling of <see cref="Notation"/>. A
/// <c>*</c> marks a tap on a note, <c>o</c> a diamond. <c>as bar 5</c> means that the voice plays that bar again.
/// </summary>
internal sealed class LeadSheet
{
    private const int Step = Notation.Beat / 4;
    private static readonly string[] Sharps = "c c# d d# e f f# g g# a a# b".Split(' '), Flats = "c db d eb e f gb g ab a bb b".Split(' ');

    /// <summary>
    /// Reads the constants of Drum by reflection. Two drums with the same key number would make
    /// ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<int, string> DrumNames = typeof(Drum).GetFields().ToDictionary(static field => (int)field.GetValue(null)!, static field => Words(field.Name));

    private readonly Song song;
    private readonly string[] names;
    private readonly StringBuilder text = new();
    private readonly Dictionary<string, int> firstBars = [];

    private LeadSheet(Song song)
    {
        this.song = song;
        var chords = song.Harmony.Changes.Select(tick => song.Harmony.At(tick).Name).ToArray();
        // Looks only at the second character of each chord name, once per change. Bb, Eb and F#
        // give two flats against one sharp, so flats win; a tie gives sharps.
        names = chords.Count(static name => name.Length > 1 && name[1] == 'b') > chords.Count(static name => name.Length > 1 && name[1] == '#') ? Flats : Sharps;
    }

    public static string Write(Song song)
    {
        var sheet = new LeadSheet(song);
        sheet.Head();
        // Goes one bar length past the end, so that a last note that starts exactly at the song's
        // end is still written.
        for (var bar = 1; song.Bar(bar) < song.End + song.BarLength; bar++) sheet.Bar(bar);
        return sheet.text.ToString();
    }

    private void Head()
    {
        Line($"{song.Name}: {song.Tempo} quarters a minute, {song.BarLength / (double)Notation.Beat:0.#} quarters in a bar, ends at {song.Seconds(song.End):0.0} s");
        // Silent voices must be left out, since Min and Max throw on an empty sequence.
        foreach (var voice in song.Voices.Where(static voice => voice.Notes.Count > 0))
            Line($"  {voice.Name,-14}{voice.Level,6:0.0} dB  {(voice.HasPitch ? $"{Name(voice.Notes.Min(static note => note.Pitch))} to {Name(voice.Notes.Max(static note => note.Pitch))}" : "")}");
    }

    private void Bar(int bar)
    {
        var (from, to) = (song.Bar(bar), song.Bar(bar + 1));
        foreach (var phrase in song.Phrases.Where(phrase => phrase.Tick == from))
            Line($"\n=== {phrase.Kind}{(song.Crowns.Contains(from) ? ", crown" : "")} ===");
        // The chord at the bar line comes first even if it began in an earlier bar. A change
        // exactly at the bar line is excluded from the rest, or it would appear twice.
        string[] changes = [.. song.Harmony.Changes.Where(tick => tick > from && tick < to).Prepend(from).Select(tick => song.Harmony.At(tick).Name)];
        Line($"{bar,3} {song.Seconds(from),6:0.0} s  {string.Join(' ', changes)}");
        if (Steps(from, to, tick => song.Taps.Contains(tick) ? 'x' : song.Gems.Contains(tick) ? 'g' : song.PathGems.Contains(tick) ? 'o' : '.') is { } taps)
            Line($"    {"taps",-14}{taps}");
        foreach (var voice in song.Voices)
        {
            // A note belongs to the bar in which it starts. Notes and Drums rely on this order.
            Note[] notes = [.. voice.Notes.Where(note => note.Start >= from && note.Start < to).OrderBy(static note => note.Start).ThenBy(static note => note.Pitch)];
            if (notes.Length == 0) continue;
            var line = voice.HasPitch ? Notes(notes, from, to) : Drums(notes, from, to);
            // The first bar stays in the dictionary, so later repeats all point to it. Tap marks
            // are part of a pitched line, so the same notes with other taps are written out again.
            if (!firstBars.TryAdd(voice.Name + line, bar)) line = $"as bar {firstBars[voice.Name + line]}";
            Line($"    {voice.Name,-14}{line}");
        }
    }

    private string Notes(Note[] notes, int from, int to)
    {
        var words = new List<string>();
        var time = from;
        foreach (var group in notes.GroupBy(static note => note.Start))
        {
            // Gaps shorter than half a sixteenth are not written as rests.
            if (group.Key - time >= Step / 2) words.Add($"r/{Length(group.Key - time)}");
            // Players release a note a little early; its written length reaches to the next sixteenth or triplet.
            var length = group.Max(static note => note.Length);
            // Without a later note in this bar the default note gives 0, which here means none.
            var next = notes.FirstOrDefault(note => note.Start > group.Key).Start;
            var room = (next == 0 ? to : next) - group.Key;
            // A note that fills over 85% of its room gets all of it: 140 ticks before a triplet at
            // 160 become 160, where rounding to sixteenths would give 120. The bar's last note may
            // reach past the bar line.
            length = length > room * 0.85 ? Math.Max(room, next == 0 ? Whole(length) : 0) : Whole(length);
            var mark = song.Taps.Contains(group.Key) ? "*" : song.Gems.Contains(group.Key) || song.PathGems.Contains(group.Key) ? "o" : "";
            words.Add($"{string.Join('&', group.Select(note => Name(note.Pitch)))}{mark}/{Length(length)}");
            time = group.Key + length;
        }

        return string.Join(' ', words);

        static int Whole(int length) => Math.Max(Step, (length + Step / 2) / Step * Step);
    }

    private string Drums(Note[] notes, int from, int to) =>
        string.Join("  ", notes.GroupBy(static note => note.Pitch).Select(drum => $"{DrumNames.GetValueOrDefault(drum.Key, "hit")} {Steps(from, to, tick => drum.Any(note => note.Start == tick) ? 'x' : '.')}"));

    // Returns a sign for each sixteenth, with a gap after each beat; null if all are silent.
    private static string? Steps(int from, int to, Func<int, char> sign)
    {
        // Asks only at whole sixteenths, so a start between them leaves no sign.
        var line = string.Concat(Enumerable.Range(0, (to - from) / Step).Select(i => (i > 0 && i % 4 == 0 ? " " : "") + sign(from + i * Step)));
        return line.All(static c => c is '.' or ' ') ? null : line;
    }

    // Returns "low tom" for LowTom.
    private static string Words(string name) => string.Concat(name.Select(static (c, i) => char.IsUpper(c) ? $"{(i > 0 ? " " : "")}{char.ToLowerInvariant(c)}" : $"{c}"));

    /// <summary>
    /// Pitch 60 gives c4: 60 % 12 is 0, and 60 / 12 - 1 is 4.
    /// </summary>
    private string Name(int pitch) => names[pitch % 12] + (pitch / 12 - 1);

    // Writes a length as the lengths of notes that it consists of, such as 2. or 2+8.
    private static string Length(int ticks)
    {
        var parts = new List<string>();
        // The lengths must stay in descending order, as each is taken as often as it fits: 600
        // becomes 4+16. A remainder below 120 is dropped.
        foreach (var (length, name) in new[] { (1920, "1"), (1440, "2."), (960, "2"), (720, "4."), (480, "4"), (360, "8."), (320, "4t"), (240, "8"), (160, "8t"), (120, "16") })
            while (ticks >= length)
            {
                parts.Add(name);
                ticks -= length;
            }

        return parts.Count > 0 ? string.Join('+', parts) : "32";
    }

    /// <summary>
    /// FormattableString delays the formatting, so numbers get a decimal point in any system
    /// culture.
    /// </summary>
    private void Line(FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture)).Append('\n');
}
