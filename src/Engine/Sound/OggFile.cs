using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using NVorbis;

namespace Segno.Engine;

/// <summary>Ogg Vorbis: the pages tell length and damage at once, the sound itself is decoded later, a song in several parts at a time.</summary>
internal static class OggFile
{
    private const int HeadLength = 27;
    private const int ShortestPart = 10;
    private const int MostParts = 4;

    private static readonly uint[] Checks = MakeChecks();

    public static SoundClip? Read(byte[] file)
    {
        long count = 0;
        for (var page = file.AsSpan(); page.Length > 0;)
        {
            var length = PageLength(page);
            if (length == 0 || !IsWhole(page[..length])) return null;
            count = Math.Max(count, BinaryPrimitives.ReadInt64LittleEndian(page[6..]));
            page = page[length..];
        }

        // The first page holds nothing but the head of the sound.
        if (count is 0 or > int.MaxValue || file.Length < HeadLength + 31 || !file.AsSpan(HeadLength + 1, 7).SequenceEqual("\u0001vorbis"u8)) return null;
        int channels = file[HeadLength + 12];
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(HeadLength + 13));
        return channels == 0 || rate <= 0 ? null : new((int)count, channels, rate, samples => Decode(file, samples, channels, rate));
    }

    private static void Decode(byte[] file, float[] samples, int channels, int rate)
    {
        var count = samples.Length / channels;
        var parts = Math.Clamp(count / rate / ShortestPart, 1, MostParts);
        Parallel.For(0, parts, part =>
        {
            using var reader = new VorbisReader(new MemoryStream(file));
            var from = (int)((long)count * part / parts);
            var rest = samples.AsSpan(from * channels, ((int)((long)count * (part + 1) / parts) - from) * channels);
            if (from > 0) reader.SeekTo(from);
            while (rest.Length > 0 && reader.ReadSamples(rest) is > 0 and var read) rest = rest[read..];
        });
    }

    // 0 when there is no whole page.
    private static int PageLength(ReadOnlySpan<byte> page)
    {
        if (page.Length < HeadLength || !page.StartsWith("OggS"u8)) return 0;
        var length = HeadLength + page[26];
        if (page.Length < length) return 0;
        foreach (var segment in page[HeadLength..length]) length += segment;
        return page.Length < length ? 0 : length;
    }

    private static bool IsWhole(ReadOnlySpan<byte> page)
    {
        var check = Check(Check(Check(0, page[..22]), [0, 0, 0, 0]), page[26..]);
        return check == BinaryPrimitives.ReadUInt32LittleEndian(page[22..]);
    }

    // Runs over whole songs at its first call, which must not wait for the compiler to find it worth the effort.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static uint Check(uint check, ReadOnlySpan<byte> bytes)
    {
        var checks = Checks;
        foreach (var value in bytes) check = check << 8 ^ checks[check >> 24 ^ value];
        return check;
    }

    private static uint[] MakeChecks()
    {
        var checks = new uint[256];
        for (var i = 0; i < checks.Length; i++)
        {
            var check = (uint)i << 24;
            for (var bit = 0; bit < 8; bit++) check = check << 1 ^ (check >> 31) * 0x04C11DB7;
            checks[i] = check;
        }

        return checks;
    }
}
