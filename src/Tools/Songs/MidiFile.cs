using System.Buffers.Binary;
using System.Text;

namespace Segno.Tools;

/// <summary>Writes songs as MIDI files: one voice for the synthesiser, or a whole song for musicians.</summary>
public static class MidiFile
{
    private const int PedalUp = 20, DrumChannel = 9;

    // The full pitch bend is two semitones up or down.
    private const double BendsPerCent = 8192 / 200.0;

    /// <summary>Writes one voice, tuned and played as the synthesiser needs it.</summary>
    public static void Write(Song song, Voice voice, FontInstrument instrument, string file)
    {
        var channel = instrument.IsDrumKit ? DrumChannel : 0;
        // The whole voice is moved forward by `Lag` afterwards, so notes that speak sooner begin later.
        var notes = song.Perform(voice).Select(note =>
            note with { Start = note.Start + (int)Math.Round((instrument.Lag - instrument.LagOf(note.Pitch)) * song.Tempo / 60 * Notation.Beat) });
        var events = Events(notes, channel, instrument.Program);
        var bend = (int)(8192 + instrument.Cents * BendsPerCent);
        events.Add((0, 0, [(byte)(0xE0 | channel), (byte)(bend & 0x7F), (byte)(bend >> 7)]));
        if (voice.HasPedal)
            foreach (var change in song.Harmony.Changes)
            {
                events.Add((change, 2, [(byte)(0xB0 | channel), 64, 0]));
                events.Add((change + PedalUp, 2, [(byte)(0xB0 | channel), 64, 127]));
            }

        events.Add((0, -1, Tempo(song)));
        Save(file, Track(events, song.LastTick));
    }

    /// <summary>Writes all voices, each as a track with its name. Synthesised sounds get the most similar instrument of the General MIDI list.</summary>
    public static void Write(Song song, string file)
    {
        var metre = song.Pulse == Notation.Beat ? (song.BarLength / Notation.Beat, 2) : (song.BarLength * 2 / Notation.Beat, 3);
        List<byte[]> tracks = [Track([(0, 0, Tempo(song)), (0, 0, [0xFF, 0x58, 4, (byte)metre.Item1, (byte)metre.Item2, 24, 8])], song.LastTick)];
        var next = 0;
        foreach (var voice in song.Voices.Where(voice => voice.Notes.Count > 0))
        {
            var channel = voice.HasPitch ? next : DrumChannel;
            // MIDI has 15 channels for voices with a pitch; further voices share them.
            if (voice.HasPitch) next = (next + 1) % 16 is DrumChannel ? DrumChannel + 1 : (next + 1) % 16;
            var program = voice.Instrument is FontInstrument font ? font.Program : ((SynthInstrument)voice.Instrument).Patch.Program;
            var events = Events(song.Perform(voice), channel, program);
            events.Add((0, -1, [0xFF, 3, (byte)voice.Name.Length, .. Encoding.ASCII.GetBytes(voice.Name)]));
            tracks.Add(Track(events, song.LastTick));
        }

        Save(file, [.. tracks]);
    }

    // Order of events at the same tick: settings of the instrument, ends of notes, the pedal, new notes.
    private static List<(int Tick, int Order, byte[] Bytes)> Events(IEnumerable<Note> notes, int channel, int program)
    {
        var events = new List<(int Tick, int Order, byte[] Bytes)> { (0, 0, [(byte)(0xC0 | channel), (byte)program]) };
        foreach (var note in notes)
        {
            events.Add((note.Start, 3, [(byte)(0x90 | channel), (byte)note.Pitch, (byte)note.Velocity]));
            events.Add((note.End, 1, [(byte)(0x80 | channel), (byte)note.Pitch, 0]));
        }

        return events;
    }

    private static byte[] Tempo(Song song)
    {
        var microseconds = 60_000_000 / song.Tempo;
        return [0xFF, 0x51, 3, (byte)(microseconds >> 16), (byte)(microseconds >> 8), (byte)microseconds];
    }

    private static byte[] Track(List<(int Tick, int Order, byte[] Bytes)> events, int end)
    {
        using var track = new MemoryStream();
        var time = 0;
        foreach (var (tick, _, bytes) in events.OrderBy(e => e.Tick).ThenBy(e => e.Order))
        {
            Delta(track, tick - time);
            track.Write(bytes);
            time = tick;
        }

        Delta(track, Math.Max(0, end - time));
        track.Write([0xFF, 0x2F, 0]);
        return track.ToArray();
    }

    private static void Save(string file, params byte[][] tracks)
    {
        using var output = File.Create(file);
        output.Write("MThd"u8);
        Number(output, 6, 4);
        Number(output, tracks.Length > 1 ? 1 : 0, 2);
        Number(output, tracks.Length, 2);
        Number(output, Notation.Beat, 2);
        foreach (var track in tracks)
        {
            output.Write("MTrk"u8);
            Number(output, track.Length, 4);
            output.Write(track);
        }
    }

    private static void Number(Stream stream, int value, int bytes)
    {
        Span<byte> buffer = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(buffer, value);
        stream.Write(buffer[(4 - bytes)..]);
    }

    private static void Delta(Stream stream, int ticks)
    {
        for (var shift = 21; shift > 0; shift -= 7)
            if (ticks >> shift != 0)
                stream.WriteByte((byte)(0x80 | ticks >> shift & 0x7F));
        stream.WriteByte((byte)(ticks & 0x7F));
    }
}
