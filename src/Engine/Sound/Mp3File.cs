/*
 * Recognises MPEG audio by its first bytes and makes a clip that is decoded only on demand. `Read`
 * takes just the format and length; the clip holds on to the file's bytes, so that `Decode` can
 * read them again from the start.
 */
using NLayer;

namespace Segno.Engine;

internal static class Mp3File
{
    public static SoundClip? Read(byte[] file)
    {
        var isMpeg = file.AsSpan().StartsWith("ID3"u8) || file.Length > 4 && file[0] == 0xFF && file[1] >= 0xE0;
        if (!isMpeg) return null;
        try
        {
            using var reader = new MpegFile(new MemoryStream(file));
            var (channels, rate) = (reader.Channels, reader.SampleRate);
            // The length is in bytes for all channels together: 800 bytes of stereo are 200
            // floats, so 100 per channel.
            var count = reader.Length / sizeof(float) / Math.Max(channels, 1);
            return count is <= 0 or > int.MaxValue || rate <= 0 ? null : new((int)count, channels, rate, samples => Decode(file, samples));
        }
        catch (Exception)
        {
            // Any exception can mean that the file is no MPEG audio, because the library has no special exception for this.
            return null;
        }
    }

    private static void Decode(byte[] file, float[] samples)
    {
        using var reader = new MpegFile(new MemoryStream(file));
        for (var done = 0; done < samples.Length;)
        {
            var read = reader.ReadSamples(samples, done, samples.Length - done);
            // The rest of the array stays 0, which is silence.
            if (read == 0) return;
            done += read;
        }
    }
}
