/*
 * Copies the UTF-16 code units unchanged in both directions, with no length prefix or byte order
 * mark, so even unpaired surrogates survive a round trip.
 */
using System.Buffers.Binary;

namespace Segno.Game;

/// <summary>Converts text to bytes and back. Each `char` takes two bytes, the low byte first.</summary>
public static class StringBytesConverter
{
    public static byte[] GetBytes(string text)
    {
        var bytes = new byte[text.Length * 2];
        // Character i starts at byte 2 * i; "A" (0x0041) becomes 41 00.
        for (var i = 0; i < text.Length; i++) BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(i * 2), text[i]);
        return bytes;
    }

    public static string GetString(byte[] bytes)
    {
        if (bytes.Length % 2 != 0) throw new ArgumentException("A character is cut in half", nameof(bytes));
        return string.Create(bytes.Length / 2, bytes, static (text, source) =>
        {
            for (var i = 0; i < text.Length; i++) text[i] = (char)BinaryPrimitives.ReadUInt16LittleEndian(source.AsSpan(i * 2));
        });
    }
}
