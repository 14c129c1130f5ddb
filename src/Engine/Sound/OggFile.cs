using System.Buffers.Binary;
using NVorbis;

namespace Segno.Engine;

/// <summary>Decodes Ogg Vorbis files. `Read` checks the file and finds its length, but the sound is decoded later.</summary>
internal static class OggFile
{
    public static SoundClip? Read(byte[] file)
    {
        if (OggPages.Read(file) is not { Count: > 1 } pages) return null;
        var count = pages.Max(static page => BinaryPrimitives.ReadInt64LittleEndian(page.AsSpan(6)));
        // The first page contains only the header of the sound, with the number of channels and the sample rate.
        var head = pages[0].AsSpan(OggPages.HeadLength + 1);
        if (count is <= 0 or > int.MaxValue || head.Length < 30 || !head.StartsWith("\u0001vorbis"u8)) return null;
        int channels = head[11];
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[12..]);
        file = OggPages.Mend(file, pages);
        return channels == 0 || rate <= 0 ? null : new((int)count, channels, rate, samples => Decode(file, samples));
    }

    // Decodes the whole file from its start. `VorbisReader.SeekTo` must not be used: for some positions in valid songs, it never returns.
    private static void Decode(byte[] file, float[] samples)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        for (var rest = samples.AsSpan(); rest.Length > 0 && reader.ReadSamples(rest) is > 0 and var read;) rest = rest[read..];
    }
}
