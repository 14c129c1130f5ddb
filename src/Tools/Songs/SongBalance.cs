namespace Segno.Tools;

/// <summary>
/// Tells where listeners lose the tune or the ground of a song: a tune that other voices cover, bars without a bass, and notes that an instrument hardly
/// reaches. A song may do any of it on purpose.
/// </summary>
internal static class SongBalance
{
    // Differences in loudness that keep a tune clear, in dB, measured in well-balanced songs.
    private const double AboveChords = 3, AboveDrums = -4;

    private static readonly int BassBelow = Notation.Pitch("c3");

    public static IEnumerable<string> Remarks(Song song, (Voice Voice, StereoSound Sound)[] voices) => [.. HiddenTunes(song, voices), .. MissingBass(song), .. Ranges(song)];

    private static IEnumerable<string> HiddenTunes(Song song, (Voice Voice, StereoSound Sound)[] voices)
    {
        int[] ticks = [.. song.Phrases.Select(static phrase => phrase.Tick), song.End];
        var power = voices.ToDictionary(static played => played.Voice,
            played => Loudness.Between(played.Sound, [.. ticks.Select(tick => song.Seconds(tick))]).Select(static level => Math.Pow(10, level / 10)).ToArray());
        for (var i = 0; i + 1 < ticks.Length; i++)
        {
            var (from, to) = (ticks[i], ticks[i + 1]);
            var taps = song.Taps.Where(tap => tap >= from && tap < to).ToHashSet();
            var players = power.Keys.Where(voice => voice.HasPitch && !IsBass(voice, from, to)).ToArray();
            if (players.Length == 0 || taps.Count < 3) continue;
            // The tune lies under the taps. Of several voices under them, the loudest one is heard as the tune.
            var most = players.Max(Tapped);
            var tune = players.Where(voice => Tapped(voice) >= 0.9 * most).MaxBy(voice => power[voice][i])!;

            // Voices that mostly begin together with the tune support it.
            var beginnings = Starts(tune, from, to);
            var others = power.Keys.Where(voice => voice != tune && !IsBass(voice, from, to)).ToArray();
            var chords = others.Where(voice => voice.HasPitch && Starts(voice, from, to) is var starts && starts.Count(beginnings.Contains) < 0.8 * starts.Count);
            var (bars, loudness) = ($"{tune.Name}, bars {song.BarAt(from):0.#} to {song.BarAt(to) - 1:0.#}", power[tune][i]);
            if (Above(loudness, chords.Sum(voice => power[voice][i])) is < AboveChords and var overChords)
                yield return $"the tune of the {bars} is {overChords:0.0} dB above the chords; at least {AboveChords} dB keep it clear";
            if (Above(loudness, others.Where(static voice => !voice.HasPitch).Sum(voice => power[voice][i])) is < AboveDrums and var overDrums)
                yield return $"the tune of the {bars} is {overDrums:0.0} dB above the drums; at least {AboveDrums} dB keep it clear";

            int Tapped(Voice voice) => Starts(voice, from, to).Count(taps.Contains);
        }
    }

    private static double Above(double tune, double others) => others > 0 ? 10 * Math.Log10(tune / others) : double.PositiveInfinity;

    private static HashSet<int> Starts(Voice voice, int from, int to) =>
        [.. voice.Notes.Where(note => note.Start >= from && note.Start < to).Select(static note => note.Start)];

    private static bool IsBass(Voice voice, int from, int to) =>
        voice.HasPitch && voice.Notes.Where(note => note.Start >= from && note.Start < to).Select(static note => note.Pitch).DefaultIfEmpty(60).Average() < BassBelow;

    // Two bars or more without a low note. Introductions and bridges may float.
    private static IEnumerable<string> MissingBass(Song song)
    {
        int? first = null;
        for (var bar = 1; song.Bar(bar) <= song.End; bar++)
        {
            var (from, to) = (song.Bar(bar), song.Bar(bar + 1));
            var isHollow = to <= song.End && song.Phrases.Last(phrase => phrase.Tick <= from).Kind is not (PhraseKind.Intro or PhraseKind.Bridge)
                && !song.Voices.Any(voice => voice.HasPitch && voice.Notes.Any(note => note.Pitch < BassBelow && note.Start < to && note.End > from));
            if (isHollow) first ??= bar;
            else if (first is { } start)
            {
                first = null;
                if (bar - start > 1) yield return $"bars {start} to {bar - 1} have no bass";
            }
        }
    }

    private static IEnumerable<string> Ranges(Song song)
    {
        foreach (var voice in song.Voices)
        {
            if (voice.Instrument is not FontInstrument { Range: { } range }) continue;
            var (low, high) = (Notation.Pitch(range.Split(' ')[0]), Notation.Pitch(range.Split(' ')[1]));
            Note[] outside = [.. voice.Notes.Where(note => note.Pitch < low || note.Pitch > high).OrderBy(static note => note.Start)];
            if (outside.Length > 0)
                yield return $"{outside.Length} of {voice.Notes.Count} notes of the {voice.Name} lie outside {range.Replace(" ", " to ")}, first in bar {(int)song.BarAt(outside[0].Start)}";
        }
    }
}
