/*
 * Writes a voice as a MIDI file with a single track. Write gathers settings, notes and pedal
 * changes as events with absolute ticks, sorts them and lets Delta store the gaps between them.
 * The track is built in memory first, because its length must stand in the file before its data.
 */
using System.Buffers.Binary;

namespace Segno.Tools;

/// <summary>Writes one voice as a MIDI file for the synthesiser.</summary>
public static class VoiceFile
{
    private const int PedalUp = 20;

    // The full pitch bend is two semitones up or down.
    private const double BendsPerCent = 8192 / 200.0;

    public static void Write(Song song, Voice voice, FontInstrument instrument, string file)
    {
        var channel = instrument.IsDrumKit ? 9 : 0;
        // Order of events at the same tick: settings of the instrument, ends of notes, the pedal, new notes.
        var events = new List<(int Tick, int Order, byte[] Bytes)> { (0, 0, [(byte)(0xC0 | channel), (byte)instrument.Program]) };
        // 8192 means no bend. 50 cents give 10240, sent as the low seven bits, 0, and then the
        // high seven bits, 80.
        var bend = (int)(8192 + instrument.Cents * BendsPerCent);
        events.Add((0, 0, [(byte)(0xE0 | channel), (byte)(bend & 0x7F), (byte)(bend >> 7)]));
        foreach (var note in song.Perform(voice).Select(note => voice.IsBackwards ? note with { Start = song.LastTick - note.End } : note))
        {
            events.Add((note.Start, 3, [(byte)(0x90 | channel), (byte)note.Pitch, (byte)note.Velocity]));
            events.Add((note.End, 1, [(byte)(0x80 | channel), (byte)note.Pitch, 0]));
        }

        if (voice.HasPedal)
            foreach (var change in song.Harmony.Changes)
            {
                // The pedal goes up at the change and down again 20 ticks later, so that the old
                // harmony stops ringing.
                events.Add((change, 2, [(byte)(0xB0 | channel), 64, 0]));
                events.Add((change + PedalUp, 2, [(byte)(0xB0 | channel), 64, 127]));
            }

        using var track = new MemoryStream();
        track.Write([0, 0xFF, 0x51, 3]);
        Number(track, 60_000_000 / song.Tempo, 3);
        var time = 0;
        foreach (var (tick, _, bytes) in events.OrderBy(e => e.Tick).ThenBy(e => e.Order))
        {
            Delta(track, tick - time);
            track.Write(bytes);
            time = tick;
        }

        // Seconds times tempo / 60 gives beats. If the last event lies beyond the end, the gap is
        // 0, since it can't be negative.
        Delta(track, Math.Max(0, (int)(song.Length * song.Tempo / 60 * Notation.Beat) - time));
        track.Write([0xFF, 0x2F, 0]);

        using var output = File.Create(file);
        output.Write("MThd"u8);
        Number(output, 6, 4);
        Number(output, 0, 2);
        Number(output, 1, 2);
        Number(output, Notation.Beat, 2);
        output.Write("MTrk"u8);
        Number(output, (int)track.Length, 4);
        track.WriteTo(output);
    }

    /// <summary>
    /// Keeps the lowest bytes of the value, highest first: 500000 in three bytes is 07 A1 20.
    /// </summary>
    private static void Number(Stream stream, int value, int bytes)
    {
        Span<byte> buffer = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(buffer, value);
        stream.Write(buffer[(4 - bytes)..]);
    }

    /// <summary>
    /// Seven bits go into each byte, and the top bit says that more follow: 480 becomes 0x83 0x60,
    /// and 0 is a single byte.
    /// </summary>
    private static void Delta(Stream stream, int ticks)
    {
        for (var shift = 21; shift > 0; shift -= 7)
            if (ticks >> shift != 0)
                stream.WriteByte((byte)(0x80 | ticks >> shift & 0x7F));
        stream.WriteByte((byte)(ticks & 0x7F));
    }
}
