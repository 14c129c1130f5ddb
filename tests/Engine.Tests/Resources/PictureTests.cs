/*
 * Checks how pictures are drawn, stored and refused. The vector tests write an SVG file into the
 * test folder, load it as a Sprite by its name without extension and look at single pixels of the
 * texture that TextureFor draws for a width. Reading and writing through Pictures runs beside the
 * main loop, so those results are only there after Host.Step.
 */
namespace Segno.Engine.Tests;

public class PictureTests : EngineTest
{
    [Fact]
    public void VectorPicturesAreSharpAtAnySize()
    {
        Write("half.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" width="20" height="10"><rect width="10" height="10" fill="#FF0000" fill-opacity="0.5"/></svg>""");
        var sprite = Resources.Load<Sprite>("half")!;
        Assert.Equal(new(20, 10), sprite.Size);
        foreach (var width in new[] { 20, 400 })
        {
            var texture = sprite.TextureFor(width);
            // The texture may be up to 1.3 times as wide as asked, but never narrower, so it need
            // not be enlarged on screen.
            Assert.InRange(texture.Width, width, width * 1.3f);
            var edge = texture.Width / 2;
            // The red half ends in the middle of the picture. Two pixels to either side the colour
            // must already be pure, which a small drawing stretched to 400 would not give.
            Assert.Equal((1, 0), (MathF.Round(texture.PixelAt(edge - 2, 2).R), texture.PixelAt(edge + 2, 2).A));
            Assert.Equal(0.5f, texture.PixelAt(0, 0).A, 0.01f);
        }
    }

    [Fact]
    public void AVectorPictureSeenInManySizesAtOnceIsDrawnOnceForEach()
    {
        Write("dot.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"><circle cx="5" cy="5" r="5"/></svg>""");
        var sprite = Resources.Load<Sprite>("dot")!;
        // The widths run from 26 to about 466, each 1.3 times the one before, which is as far as a
        // single texture may exceed its width.
        Texture[] Drawings() => [.. Enumerable.Range(1, 12).Select(i => sprite.TextureFor(20 * MathF.Pow(1.3f, i)))];
        var first = Drawings();
        Host.Step();
        // The drawings have to outlast a step together; if one size pushed out another, a new
        // texture would appear here.
        Assert.Equal(first, Drawings());
    }

    [Fact]
    public void PicturesGoToFilesAndComeBackOnTheMainLoop()
    {
        var file = Path.Combine(Folder, "shared", "screen.png");
        var told = new List<string>();
        var writing = Pictures.Write(new Texture(1, 1, [255, 0, 0, 255]), file, done => told.Add(done.Result!));
        Assert.False(writing.IsDone);
        Host.Step();
        Assert.Equal([file], told);
        // The three requests start together, and a missing or damaged file has to end as an Error
        // of its own request without disturbing the good one.
        var (reading, lost, damaged) = (Pictures.Load(file), Pictures.Load(file + "x"), Pictures.Decode([1, 2, 3]));
        var bytes = Files.Read(file);
        Assert.Null(reading.Result);
        Host.Step();
        Assert.Equal(new Color(1, 0, 0), reading.Result!.PixelAt(0, 0));
        Assert.Contains("screen.pngx", lost.Error);
        Assert.Equal((true, "This is no picture or damaged"), (damaged.IsDone, damaged.Error));
        Assert.Equal(new Color(1, 0, 0), Texture.Decode(bytes.Result!)!.PixelAt(0, 0));
    }

    [Fact]
    public void AVectorPictureReadsNoOtherFile()
    {
        var red = new Texture(1, 1, [255, 0, 0, 255]);
        // The image really exists and can be decoded, so a reader that followed the link would
        // show red.
        SafeFile.Write(Path.Combine(Folder, "red.png"), red.ToPng());
        Write("secret.txt", "secret");
        Write("thief.svg", $"""
            <!DOCTYPE svg [<!ENTITY secret SYSTEM "file://{Folder}/secret.txt">]>
            <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="10" height="10">
              <image width="10" height="10" xlink:href="file://{Folder}/red.png"/><text y="9" font-size="12">&secret;</text>
            </svg>
            """);
        var texture = Resources.Load<Sprite>("thief")!.TextureFor(10);
        // A grey box replaces the external image. Red pixels would mean that the image was read, and black ones that the secret text was.
        for (var i = 0; i < texture.Width * texture.Height; i++)
        {
            var pixel = texture.PixelAt(i % texture.Width, i / texture.Width);
            Assert.True(pixel.A == 0 || pixel.R == pixel.G && pixel.R > 0.3f, $"{pixel}");
        }
    }

    [Theory]
    [InlineData("nested", "nested more than 200 deep")]
    [InlineData("linked", "nested more than 200 deep")]
    [InlineData("circular", "each other in a circle")]
    [InlineData("multiplied", "more than 50000 parts")]
    public void PicturesThatCannotBeDrawnToAnEndAreRefused(string name, string cause)
    {
        // "nested" is deep in the file itself, while "linked" is flat but each use leads to the
        // one before, 5000 deep. "multiplied" is only nine levels deep, yet each level draws the
        // one below ten times: n5 alone stands for 100,000 rectangles, so only the count of parts
        // can stop it.
        var parts = name switch
        {
            "nested" => string.Concat(Enumerable.Repeat("<g>", 5000)) + string.Concat(Enumerable.Repeat("</g>", 5000)),
            "linked" => string.Concat(Enumerable.Range(1, 5000).Select(static i => $"<use id='n{i}' href='#n{i - 1}'/>")),
            "circular" => "<g id='n1'><use href='#n2'/></g><g id='n2'><use href='#n1'/></g>",
            _ => string.Concat(Enumerable.Range(1, 9)
                .Select(static i => $"<g id='n{i}'>{string.Concat(Enumerable.Repeat($"<use href='#n{i - 1}'/>", 10))}</g>")),
        };
        Write(name + ".svg", $"<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><rect id='n0' width='9' height='9'/>{parts}</svg>");
        Assert.Null(Resources.Load<Sprite>(name));
        Assert.Contains(Host.LogLines, line => line.Contains(cause));
    }

    /// <summary>
    /// A sign begins a new number, except after an exponent's e: "1-1e2-1e+2" reads as 1, -100 and
    /// -100. Each case adds up to a shift by -100 in both directions.
    /// </summary>
    [Theory]
    [InlineData("translate(-100-100)")]
    [InlineData("translate(-100-50) translate(.0-50.0)")]
    [InlineData("matrix(1 0 0 1-1e2-1e+2)")]
    public void NumbersOfAMovementNeedNoGap(string movement)
    {
        Write("moved.svg",
            $"<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><g transform='{movement}'><rect x='100' y='100' width='9' height='9'/></g></svg>");
        // The rectangle lies outside the picture until it is moved to 0, 0, so a misread shift
        // leaves this pixel empty.
        Assert.Equal(1, Resources.Load<Sprite>("moved")!.TextureFor(9).PixelAt(5, 5).A);
    }

    private void Write(string name, string text) => File.WriteAllText(Path.Combine(Folder, name), text);
}
