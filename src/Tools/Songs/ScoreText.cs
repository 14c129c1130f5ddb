using System.Globalization;

namespace Segno.Tools;

/// <summary>
/// Writes a song as the plain text from which its level is built: first the taps, diamonds, crowns and other marks, then the notes of every voice.
/// </summary>
public static class ScoreText
{
    public static string Write(Song song)
    {
        var marks = new (string Name, IEnumerable<(int Tick, int Note)> Notes)[]
        {
            ("phrases", song.Phrases.Select(phrase => (phrase.Tick, (int)phrase.Kind))),
            ("taps", song.Taps.Select(tick => (tick, 60))),
            ("gems", song.Gems.Select(Ring)),
            ("pathGems", song.PathGems.Select(Ring)),
            ("crowns", song.Crowns.Select(Ring)),
            ("end", [Ring(song.End)]),
        };

        var text = new TrackText(marks.Length + song.Voices.Count + 1, Notation.Beat, song.LastTick);
        text.AddMarks(
            string.Create(CultureInfo.InvariantCulture, $"0 Tempo {60_000_000 / song.Tempo}"),
            string.Create(CultureInfo.InvariantCulture,
                $"0 TimeSig {(song.Pulse == Notation.Beat ? $"{song.BarLength / Notation.Beat}/4 24" : $"{song.BarLength * 2 / Notation.Beat}/8 36")} 8"));
        foreach (var (name, notes) in marks)
            text.AddTrack(name, 1, notes.Order().Select(note => new Note(note.Tick, Notation.Beat / 4, note.Note, 0.8)));
        foreach (var (i, voice) in song.Voices.Index())
            text.AddTrack(voice.Name, voice.Instrument is FontInstrument { IsDrumKit: true } ? 10 : i % 9 + 1, song.Perform(voice));
        return text.ToString();

        // The sounds of diamonds, crowns and the level's end fit the chord that is played at their time.
        (int Tick, int Note) Ring(int tick) => (tick, 60 + song.Harmony.At(tick).Tones[0]);
    }
}
