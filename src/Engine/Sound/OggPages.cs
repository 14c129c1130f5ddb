using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Segno.Engine;

/// <summary>
/// Reads the pages of an Ogg file. A page consists of a header, the lengths of its segments, and the segments. A packet ends with the first segment
/// that is shorter than 255 bytes.
/// </summary>
internal static class OggPages
{
    public const int HeadLength = 27;

    private const byte Full = 255;
    private const byte Continues = 1;
    private const byte Begins = 2;

    private static readonly uint[] Checks = MakeChecks();

    /// <summary>Returns the pages, or null if the file contains anything but intact pages.</summary>
    public static List<ArraySegment<byte>>? Read(byte[] file)
    {
        var pages = new List<ArraySegment<byte>>();
        for (int at = 0, length; at < file.Length; at += length)
        {
            length = LengthOf(file.AsSpan(at));
            if (length == 0) return null;
            pages.Add(new(file, at, length));
            if (Check(pages[^1]) != BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan(at + 22))) return null;
        }

        return pages;
    }

    /// <summary>
    /// Corrects a file that the decoder would read wrongly. Some encoders put the last, empty segment of a packet on the next page. The decoder would lose
    /// such a packet, and the rest of the song would be too early.
    /// </summary>
    public static byte[] Mend(byte[] file, List<ArraySegment<byte>> pages)
    {
        if (!pages.Zip(pages.Skip(1)).Any(static pair => IsCut(pair.First, pair.Second))) return file;
        var mended = new List<byte[]>();
        var dropped = 0;
        foreach (var page in pages)
        {
            byte[] next = [.. page];
            if ((next[5] & Begins) != 0) dropped = 0;
            if (mended is [.., var last] && IsCut(last, next))
            {
                // Move the last segment of the previous page to this page, which contains the end of the same packet.
                int count = last[26], dataStart = HeadLength + next[26];
                var isContinued = count > 1 ? last[HeadLength + count - 2] == Full : (last[5] & Continues) != 0;
                next = [.. next[..26], (byte)(next[26] + 1), Full, .. next[HeadLength..dataStart], .. last[^Full..], .. next[dataStart..]];
                next[5] = (byte)(next[5] & ~Continues | (isContinued ? Continues : 0));
                mended.RemoveAt(mended.Count - 1);
                if (count > 1)
                    mended.Add(WriteChecksum([.. last[..26], (byte)(count - 1), .. last[HeadLength..(HeadLength + count - 1)], .. last[(HeadLength + count)..^Full]]));
                else dropped++;
            }

            BinaryPrimitives.WriteInt32LittleEndian(next.AsSpan(18), BinaryPrimitives.ReadInt32LittleEndian(next.AsSpan(18)) - dropped);
            mended.Add(WriteChecksum(next));
        }

        return [.. mended.SelectMany(static page => page)];
    }

    private static bool IsCut(ReadOnlySpan<byte> page, ReadOnlySpan<byte> next) =>
        page[26] > 0 && page[HeadLength + page[26] - 1] == Full && (next[5] & Continues) != 0 && next[26] is > 0 and < Full && next[HeadLength] == 0;

    private static byte[] WriteChecksum(byte[] page)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), Check(page));
        return page;
    }

    // Returns the length of the page in bytes, or 0 if the bytes are no complete page.
    private static int LengthOf(ReadOnlySpan<byte> page)
    {
        if (page.Length < HeadLength || !page.StartsWith("OggS"u8)) return 0;
        var length = HeadLength + page[26];
        if (page.Length < length) return 0;
        foreach (var segment in page[HeadLength..length]) length += segment;
        return page.Length < length ? 0 : length;
    }

    // Calculates the checksum of a page. The bytes of the checksum itself count as 0.
    private static uint Check(ReadOnlySpan<byte> page) => Check(Check(Check(0, page[..22]), [0, 0, 0, 0]), page[26..]);

    // Continues a checksum with more bytes. The method is optimised from its first call, because even one song needs many long calls.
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
