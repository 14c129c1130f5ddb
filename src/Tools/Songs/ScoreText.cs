using System.Globalization;
using System.Text;

namespace Segno.Tools;

/// <summary>Writes a song as the plain text from which its level grows: the marks first, then every voice.</summary>
public static class ScoreText
{
    public static void Write(Song song, string file)
    {
        var text = new StringBuilder();
        var marks = new (string Name, IEnumerable<(int Tick, int Note)> Notes)[]
        {
            ("phrases", song.Phrases.Select(phrase => (phrase.Tick, (int)phrase.Kind))),
            ("taps", song.Taps.Select(tick => (tick, 60))),
            ("gems", song.Gems.Select(tick => (tick, 60))),
            ("crowns", song.Crowns.Select(tick => (tick, 60))),
            ("end", [(song.End, 60)]),
        };
        var end = (int)Math.Ceiling(song.Length * song.Tempo / 60 * Notation.Beat);

        Line($"MFile 1 {marks.Length + song.Voices.Count + 1} {Notation.Beat}");
        Line($"MTrk");
        Line($"0 Tempo {60_000_000 / song.Tempo}");
        Line($"0 TimeSig {(song.Pulse == Notation.Beat ? $"{song.BarLength / Notation.Beat}/4 24" : $"{song.BarLength * 2 / Notation.Beat}/8 36")} 8");
        Line($"{end} Meta TrkEnd");
        Line($"TrkEnd");
        foreach (var (name, notes) in marks)
            Track(name, 1, notes.Order().Select(note => new Note(note.Tick, Notation.Beat / 4, note.Note, 0.8)));
        foreach (var (i, voice) in song.Voices.Index())
            Track(voice.Name, voice.Instrument is FontInstrument { IsDrumKit: true } ? 10 : i % 9 + 1, song.Perform(voice));

        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text.ToString());

        void Track(string name, int channel, IEnumerable<Note> notes)
        {
            Line($"MTrk");
            Line($"0 Meta TrkName \"{name}\"");
            var events = notes.SelectMany(note => new[]
            {
                (Tick: note.Start, IsOn: true, note.Pitch, note.Velocity),
                (Tick: note.End, IsOn: false, note.Pitch, Velocity: 0),
            });
            foreach (var (tick, isOn, pitch, velocity) in events.OrderBy(e => e.Tick).ThenBy(e => e.IsOn))
                Line($"{tick} {(isOn ? "On" : "Off")} ch={channel} n={pitch} v={velocity}");
            Line($"{end} Meta TrkEnd");
            Line($"TrkEnd");
        }

        void Line(FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture)).Append('\n');
    }
}
