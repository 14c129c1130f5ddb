namespace Segno.Tools;

/// <summary>
/// Analyses a song in numbers: the loudness of each voice and pitch range in each phrase, and passages that an arranger would question.
/// </summary>
public static class SongReview
{
    public static void Show(Song song, (Voice Voice, StereoSound Sound)[] voices, StereoSound mix)
    {
        var starts = song.Phrases.Select(phrase => song.Seconds(phrase.Tick)).Append(song.Length).ToArray();
        Console.WriteLine($"{"LUFS",-12}{string.Concat(song.Phrases.Select(phrase => $"{phrase.Kind,10}"))}");
        foreach (var (voice, sound) in voices)
            Row(voice.Name, sound);
        Row("together", mix);
        foreach (var hertz in new[] { 60, 120, 250, 500, 1000, 2000, 4000, 8000 })
        {
            var band = new StereoSound(mix.Length);
            band.Add(mix);
            Row($"{hertz} Hz", band.Filter(() => Filter.Band(hertz, 1.4)));
        }

        SongFigures.Show(song, mix);
        var onsets = new Onsets(mix);
        var taps = song.Taps.Concat(song.Gems).Select(tap => (Bar: song.BarAt(tap), onsets.Near(song.Seconds(tap)).Growth)).OrderBy(tap => tap.Growth);
        Console.WriteLine($"hardest to hear of all taps: {string.Join(", ", taps.Take(6).Select(tap => $"bar {tap.Bar:0.00} ({tap.Growth:0.0} dB)"))}");
        foreach (var remark in Remarks(song))
            Console.WriteLine(remark);

        void Row(string name, StereoSound sound) =>
            Console.WriteLine($"{name,-12}{string.Concat(Loudness.Between(sound, starts).Select(lufs => $"{lufs,10:0.0}"))}");
    }

    private static IEnumerable<string> Remarks(Song song)
    {
        var pitched = song.Voices.Where(voice => voice.HasPitch).ToArray();
        foreach (var voice in pitched)
            foreach (var remark in Leaps(song, voice))
                yield return remark;
        foreach (var remark in Clashes(song, pitched))
            yield return remark;

        for (var bar = 1; song.Bar(bar) < song.End; bar++)
            if (!song.Voices.Any(voice => voice.Notes.Any(note => note.Start >= song.Bar(bar) && note.Start < song.Bar(bar + 1))))
                yield return $"bar {bar} is empty";
        foreach (var tap in song.Taps.Concat(song.Gems))
            if (!song.Voices.Any(voice => voice.Notes.Any(note => note.Start == tap)))
                yield return $"no note lies under the tap in {Place(song, tap)}";
    }

    // Finds notes outside their chord, unless the next note is at most a whole tone away. For notes shorter than a beat, it is enough if the previous
    // note is that close. Of notes that start together, only the highest one is checked.
    private static IEnumerable<string> Leaps(Song song, Voice voice)
    {
        var line = voice.Notes.OrderBy(note => note.Start).ThenByDescending(note => note.Pitch).DistinctBy(note => note.Start).ToArray();
        for (var i = 0; i < line.Length; i++)
        {
            var note = line[i];
            var chord = song.Harmony.At(note.Start);
            if (chord.Has(note.Pitch)) continue;
            var resolves = i + 1 < line.Length && Math.Abs(line[i + 1].Pitch - note.Pitch) <= 2;
            var passes = i > 0 && Math.Abs(line[i - 1].Pitch - note.Pitch) <= 2 && note.Length < Notation.Beat;
            if (!resolves && !passes) yield return $"{voice.Name} leaps from {Name(note.Pitch)} over {chord.Name} in {Place(song, note.Start)}";
        }
    }

    // Finds notes that sound together for more than 0.6 beats, at a distance of a semitone or of an octave and a semitone.
    private static IEnumerable<string> Clashes(Song song, Voice[] voices)
    {
        var notes = voices.SelectMany(voice => voice.Notes.Select(note => (Voice: voice, Note: note))).OrderBy(sound => sound.Note.Start).ToArray();
        for (var i = 0; i < notes.Length; i++)
            for (var j = i + 1; j < notes.Length && notes[j].Note.Start < notes[i].Note.End; j++)
            {
                var (a, b) = (notes[i], notes[j]);
                var together = Math.Min(a.Note.End, b.Note.End) - b.Note.Start;
                if (Math.Abs(a.Note.Pitch - b.Note.Pitch) is 1 or 13 && together > Notation.Beat * 0.6)
                    yield return $"{a.Voice.Name} {Name(a.Note.Pitch)} rubs against {b.Voice.Name} {Name(b.Note.Pitch)} in {Place(song, b.Note.Start)}";
            }
    }

    private static string Place(Song song, int tick) => $"bar {tick / song.BarLength + 1}, beat {tick % song.BarLength / (double)Notation.Beat + 1:0.##}";

    private static string Name(int pitch) => "c c#d d#e f f#g g#a a#b ".Substring(pitch % 12 * 2, 2).Trim() + (pitch / 12 - 1);
}
