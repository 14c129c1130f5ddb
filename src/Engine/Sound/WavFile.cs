/*
 * Converts between float samples and the bytes of a RIFF file. When reading, the first `Read`
 * walks the chunks, remembers the format and hands over at the data chunk; the second checks the
 * format and builds the clip. The clip receives `Decode` as a delegate that refers to the bytes of
 * the passed array, not to a copy. Unusable input gives null instead of an exception.
 */
using System.Buffers.Binary;

namespace Segno.Engine;

/// <summary>Reads and writes uncompressed WAV files. It reads integers of 8 to 32 bits and floats of 32 bits, and writes 16 bits.</summary>
public static class WavFile
{
    private const int Whole = 1;
    private const int Float = 3;
    private const int Extended = 0xFFFE;

    /// <summary>Writes a sound with 16 bits per sample. The channels are interleaved.</summary>
    public static void Write(Stream stream, ReadOnlySpan<float> samples, int channels, int rate)
    {
        var length = samples.Length * 2;
        using var writer = new BinaryWriter(stream, System.Text.Encoding.ASCII, leaveOpen: true);
        writer.Write("RIFF"u8);
        // Counts the bytes after this field: 4 for "WAVE", 24 for the format chunk, 8 for the data
        // header, then the samples.
        writer.Write(36 + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)Whole);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(length);
        // Without the clamp, a sample of 1.5 would not fit into 16 bits. The results range from
        // -32767 to 32767.
        foreach (var sample in samples) writer.Write((short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    internal static SoundClip? Read(byte[] file)
    {
        if (file.Length < 12 || !file.AsSpan().StartsWith("RIFF"u8) || !file.AsSpan(8).StartsWith("WAVE"u8)) return null;
        ReadOnlySpan<byte> format = default;
        for (var at = 12; at + 8 <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at + 4));
            var start = at + 8;
            // Subtracting avoids the overflow that `start + length` could cause.
            if (length < 0 || length > file.Length - start) return null;
            if (file.AsSpan(at).StartsWith("fmt "u8)) format = file.AsSpan(start, length);
            // If no format chunk came earlier, `format` is still empty and the other `Read`
            // returns null.
            if (file.AsSpan(at).StartsWith("data"u8)) return Read(file.AsMemory(start, length), format);
            // Chunks of odd length are followed by a padding byte.
            at = start + length + length % 2;
        }

        return null;
    }

    private static SoundClip? Read(ReadOnlyMemory<byte> data, ReadOnlySpan<byte> format)
    {
        if (format.Length < 16) return null;
        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        // The extended format stores the actual kind at byte 24. A shorter chunk keeps `Extended`
        // and is rejected below.
        if (kind == Extended && format.Length >= 26) kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var size = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]) / 8;
        var isKnown = kind == Whole && size is >= 1 and <= 4 || kind == Float && size == 4;
        if (!isKnown || channels == 0 || rate <= 0 || data.Length < size * channels) return null;
        // The divisions drop an incomplete last frame: 10 bytes of 16-bit stereo give 2 frames.
        return new(data.Length / size / channels, channels, rate, samples => Decode(data.Span, samples, size, kind == Float));
    }

    private static void Decode(ReadOnlySpan<byte> data, float[] samples, int size, bool isFloat)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * size, size);
            // Bytes are unsigned with silence at 128. Three bytes fill the top of an `int`, so
            // their highest bit becomes the sign: 00 00 80 gives -1.
            samples[i] = size switch
            {
                1 => (sample[0] - 128) / 128f,
                2 => BinaryPrimitives.ReadInt16LittleEndian(sample) / 32768f,
                3 => (sample[0] << 8 | sample[1] << 16 | sample[2] << 24) / 2147483648f,
                _ when isFloat => BinaryPrimitives.ReadSingleLittleEndian(sample),
                _ => BinaryPrimitives.ReadInt32LittleEndian(sample) / 2147483648f,
            };
        }
    }
}
