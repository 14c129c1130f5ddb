/*
 * Checks that textures survive being written as image files, that damaged files give null, and
 * that changed areas are collected until they are taken.
 */
namespace Segno.Engine.Tests;

public class TextureTests : EngineTest
{
    /// <summary>
    /// Two rows of two pixels with four bytes each, the upper row first. The third pixel, blue, is
    /// therefore at (0, 1).
    /// </summary>
    private static readonly byte[] Pixels = [255, 0, 0, 255, 10, 200, 30, 128, 0, 0, 255, 255, 90, 80, 70, 0];

    [Fact]
    public void APictureSurvivesItsFileWithRowsFromTheTop()
    {
        var copy = Texture.Decode(new Texture(2, 2, Pixels).ToPng())!;
        Assert.Equal(Pixels[..8], copy.Pixels[..8].ToArray());
        Assert.Equal(new Color(0, 0, 1), copy.PixelAt(0, 1));
        Assert.Equal((2, 2), (Texture.Decode(new Texture(2, 2, Pixels).ToJpeg())!.Width, copy.Height));
    }

    [Fact]
    public void DamagedFilesAreNoPictures()
    {
        // Noise hardly compresses, so cutting the file in half surely removes pixel data.
        var noise = new byte[64 * 64 * 4];
        new Random(1).NextBytes(noise);
        var file = new Texture(64, 64, noise).ToPng();
        Assert.Null(Texture.Decode(file.AsSpan(0, file.Length / 2)));
        Assert.Null(Texture.Decode("no picture"u8));
        Assert.Null(Texture.Decode([]));

        File.WriteAllBytes(Path.Combine(Folder, "half.png"), file[..(file.Length / 2)]);
        for (var i = 0; i < 2; i++) Assert.Null(Resources.Load<Sprite>("half"));
        // The second load fails like the first but adds no further line to the log.
        Assert.Single(Host.LogLines, line => line.Contains("half"));
    }

    [Fact]
    public void ChangesAddUpUntilTheDeviceTakesThem()
    {
        var texture = new Texture(10, 10);
        // A new texture counts as changed as a whole. Taking the change empties it.
        Assert.Equal(new(0, 0, 10, 10), texture.TakeChange());
        Assert.True(texture.TakeChange().IsEmpty);
        texture.MarkChanged(2, 3, 2, 2);
        texture.MarkChanged(5, 1, 99, 1);
        // The second area is cut off at the right edge, x = 10. Both together reach from x = 2 to
        // 10 and y = 1 to 5, hence a size of 8 by 4.
        Assert.Equal(new(2, 1, 8, 4), texture.TakeChange());
    }
}
