namespace Segno.Tools;

/// <summary>
/// Adds notes to a song where a tap on the way to a diamond would fall on silence, or only on notes that other voices cover. A voice that plays nearby softly
/// adds a tone of the chord. To choose another note, write one in the song's script at this time.
/// </summary>
internal static class DetourNotes
{
    // Lower notes are hard to hear below the others.
    private static readonly int Lowest = Notation.Pitch("c4");

    // A voice at this level or below is hard to hear while others play. In dB.
    private const double Covered = -9;

    // The loudness of an added note as a share of the loudness of its neighbours.
    private const double Softness = 0.9;

    public static Song Add(Song song)
    {
        if (song.Gems.Count == 0 || song.Taps.Count == 0 || song.Gems.Max() >= song.Taps.Max()) return song;
        foreach (var gem in SongMarks.Of(song).Gems)
        {
            // Notes for one detour can lie under the taps of the next one.
            var marks = SongMarks.Of(song);
            var detour = Detour.Around(gem, marks);
            foreach (var tap in new[] { detour.Leave, detour.Back, detour.Join })
            {
                var tick = (int)Math.Round(tap * song.Tempo / 60 * Notation.Beat);
                if (!song.Voices.Any(voice => voice.Level > Covered && voice.Notes.Any(note => note.Start == tick))) Speak(song, tick);
                song.DetourTaps.Add(tick);
            }
        }

        return song;
    }

    private static void Speak(Song song, int tick)
    {
        var players = song.Voices.Where(voice => voice is { HasPitch: true, Instrument: SynthInstrument or FontInstrument { IsStruck: true } }
            && Around(song, voice, tick).Select(static note => note.Pitch).DefaultIfEmpty().Average() >= Lowest).ToArray();
        if (players.Length == 0) return;

        var voice = players.MaxBy(static voice => voice.Level)!;
        var near = Around(song, voice, tick).OrderBy(note => Math.Abs(note.Start - tick)).ToArray();
        int[] sounding = [.. song.Voices.Where(static other => other.HasPitch).SelectMany(static other => other.Notes)
            .Where(note => note.Start <= tick && note.End > tick).Select(static note => note.Pitch)];
        var chord = song.Harmony.At(tick);
        var pitch = Enumerable.Range(Math.Max(near[0].Pitch - 9, Lowest), 16).Where(chord.Has)
            .MinBy(pitch => (sounding.Contains(pitch), sounding.Any(other => Math.Abs(other - pitch) % 12 is 1 or 2 or 10 or 11), Math.Abs(pitch - near[0].Pitch + 4)));
        var next = voice.Notes.Select(static note => note.Start).Where(start => start > tick).DefaultIfEmpty(int.MaxValue).Min();
        voice.Add(tick, Math.Min(next - tick, Notation.Beat), pitch, Softness * near.Average(static note => note.Loudness));
    }

    // The notes of a voice that begin at most a bar before or after a time.
    private static IEnumerable<Note> Around(Song song, Voice voice, int tick) => voice.Notes.Where(note => Math.Abs(note.Start - tick) <= song.BarLength);
}
