/*
 * Checks SoundClip.Decode with Ogg, WAV and MP3 bytes. Decode gets no file name, so the content
 * alone has to tell the format, and null stands for data that is not accepted. Samples lie
 * interleaved in one array, so its length is frames times channels. The WAV tests get their input
 * from WavFile.Write or build the header by hand.
 */
namespace Segno.Engine.Tests;

public class SoundClipTests
{
    private static readonly byte[] Tone = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg"));

    [Fact]
    public void OggHoldsItsTone()
    {
        var clip = SoundClip.Decode(Tone)!;
        // Half a second at 16,000 Hz is 8,000 frames, and two channels make 16,000 samples.
        Assert.Equal((2, 16000, 16000), (clip.Channels, clip.Rate, clip.Samples.Length));
        // The left channel has a tone of 500 Hz, and the right one has 250 Hz at half the volume.
        for (var i = 100; i < 7900; i++)
        {
            Assert.Equal(0.488f * MathF.Sin(i * MathF.Tau / 32), clip.Samples[i * 2], 0.05f);
            Assert.Equal(0.244f * MathF.Sin(i * MathF.Tau / 64), clip.Samples[i * 2 + 1], 0.05f);
        }
    }

    [Fact]
    public void APacketWhoseEndStandsOnTheNextPageIsNotLost()
    {
        // The file contains noise and a click at 0.4 s. One of its packets fills a page exactly, so that the packet's end is marked on the next page.
        var samples = SoundClip.Decode(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "cut.ogg")))!.Samples;
        // The click belongs at sample 17,640. A lost packet would move it forward by far more than
        // the 10 samples allowed. The search starts at 16,000, so nothing earlier can match.
        Assert.Equal(0.4 * 44100, Array.FindIndex(samples, 16000, sample => Math.Abs(sample) > 0.3f), 10.0);
    }

    [Fact]
    public void WavReadsBackAsWritten()
    {
        float[] samples = [0, 0.5f, -0.5f, 1, -1, 0.25f];
        using var file = new MemoryStream();
        WavFile.Write(file, samples, 2, 22050);
        var clip = SoundClip.Decode(file.ToArray())!;
        // Six samples in two channels are three frames, hence a length of 3 / 22050 seconds.
        Assert.Equal((2, 22050, 3f / 22050), (clip.Channels, clip.Rate, clip.Length));
        Assert.All(samples.Zip(clip.Samples), pair => Assert.Equal(pair.First, pair.Second, 0.0001f));
    }

    [Theory]
    [InlineData(1, "00 80 FF", 8)]
    [InlineData(1, "000080 000000 FFFF7F", 24)]
    [InlineData(1, "00000080 00000000 FFFFFF7F", 32)]
    [InlineData(3, "000080BF 00000000 0000803F", 32)]
    public void WavComesInManySizes(short kind, string data, short bits)
    {
        var bytes = Convert.FromHexString(data.Replace(" ", ""));
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        // The RIFF size is zero, and an unknown chunk of one byte stands before "fmt ". Chunks are
        // padded to an even length, so the reader must also skip the zero after the "x".
        writer.Write("RIFF\0\0\0\0WAVEnote\u0001\0\0\0x\0fmt \u0010\0\0\0"u8);
        writer.Write(kind);
        writer.Write((short)1);
        writer.Write(8000);
        writer.Write(0);
        writer.Write((short)(bits / 8));
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(bytes.Length);
        writer.Write(bytes);
        // The largest integer falls just short of 1, for example 127 / 128 = 0.992 with 8 bits,
        // which the tolerance of 0.01 covers.
        Assert.All(SoundClip.Decode(file.ToArray())!.Samples.Zip([-1f, 0, 1]), pair => Assert.Equal(pair.Second, pair.First, 0.01f));
    }

    [Fact]
    public void Mp3IsToldByItsContent()
    {
        // A silent MP3 frame: 128 kbit/s, 44,100 Hz, one channel.
        var frame = new byte[417];
        (frame[0], frame[1], frame[2], frame[3]) = (0xFF, 0xFB, 0x90, 0xC0);
        // At this bit rate a frame takes 144 * 128000 / 44100 = 417 whole bytes and holds 1,152
        // samples.
        var clip = SoundClip.Decode([.. Enumerable.Repeat(frame, 40).SelectMany(bytes => bytes)])!;
        Assert.Equal((1, 44100, 40 * 1152), (clip.Channels, clip.Rate, clip.Samples.Length));
    }

    [Theory]
    [InlineData(1200, true)]
    [InlineData(1300, false)]
    public void HoursOfSilenceAreNoSong(int seconds, bool isSound)
    {
        using var wav = new MemoryStream();
        // The rate of 100 Hz keeps the data small: 1,300 seconds need only 130,000 samples.
        WavFile.Write(wav, new float[seconds * 100], 1, 100);
        Assert.Equal(isSound, SoundClip.Decode(wav.ToArray()) is not null);
    }

    [Fact]
    public void DamagedFilesAreNoSounds()
    {
        // Tone is shared by the tests of this class, so the bit is flipped in a copy.
        var flipped = (byte[])Tone.Clone();
        flipped[^100] ^= 1;
        using var wav = new MemoryStream();
        WavFile.Write(wav, new float[100], 1, 8000);
        Assert.All(new byte[][] { [], [1, 2, 3], Tone[..^100], Tone[..40], flipped,
            wav.ToArray()[..^10], wav.ToArray()[..30], [0xFF, 0xFB, 0x90, 0, 0, 0], [.. "ID3 or not"u8] },
            file => Assert.Null(SoundClip.Decode(file)));
    }
}
