using System.Buffers.Binary;
using NVorbis;

namespace Segno.Engine;

/// <summary>
/// Decodes Ogg Vorbis files. `Read` checks the file and finds its length, but the sound is decoded later. Long songs are decoded in several parts at the
/// same time if there are enough processors.
/// </summary>
internal static class OggFile
{
    private const int MinPart = 10;

    // The largest number of parts of a song that are decoded at the same time. The other processors stay free for the game.
    private static readonly int MaxParts = Math.Clamp(Environment.ProcessorCount / 4, 1, 4);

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
        return channels == 0 || rate <= 0 ? null : new((int)count, channels, rate, samples => Decode(file, samples, channels, rate));
    }

    private static void Decode(byte[] file, float[] samples, int channels, int rate)
    {
        var count = samples.Length / channels;
        var parts = Math.Clamp(count / rate / MinPart, 1, MaxParts);
        Parallel.For(0, parts, part =>
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            var from = (int)((long)count * part / parts);
            var rest = samples.AsSpan(from * channels, ((int)((long)count * (part + 1) / parts) - from) * channels);
            if (from > 0) reader.SeekTo(from);
            while (rest.Length > 0 && reader.ReadSamples(rest) is > 0 and var read) rest = rest[read..];
        });
    }
}
