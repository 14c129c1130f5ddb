/*
 * Checks that SafeFile replaces files as a whole, follows links to the real file and keeps names
 * inside a given folder. The tests work on real files in the temporary folder of EngineTest.
 */
namespace Segno.Engine.Tests;

public class SafeFileTests : EngineTest
{
    [Fact]
    public async Task WhoeverReadsDuringWritesSeesOneWholeFile()
    {
        var path = Path.Combine(Folder, "deep", "file");
        // The first write creates the missing folder and gives the reader a file before the writer
        // starts.
        SafeFile.Write(path, new byte[300_000]);
        var writing = Task.Run(() =>
        {
            for (byte i = 1; i < 20; i++)
            {
                var content = new byte[300_000];
                Array.Fill(content, i);
                SafeFile.Write(path, content);
            }
        });
        while (!writing.IsCompleted)
        {
            var seen = File.ReadAllBytes(path);
            Assert.Equal(300_000, seen.Length);
            // Each version repeats a single byte value, so two values in one read would mean a mix
            // of two versions.
            Assert.True(seen.AsSpan().IndexOfAnyExcept(seen[0]) < 0);
        }

        // The loop also ends when the writer fails, and only this await brings its exception to
        // light.
        await writing;
    }

    [Fact]
    public void ALinkStaysAndItsFileIsReplaced()
    {
        // Windows lets only some users create links.
        if (OperatingSystem.IsWindows()) return;
        var (file, link, first) = (Path.Combine(Folder, "synchronised", "file"), Path.Combine(Folder, "link"), Path.Combine(Folder, "first"));
        File.CreateSymbolicLink(link, Path.Combine("synchronised", "file"));
        File.CreateSymbolicLink(first, link);
        // The write goes through two links to a file whose folder does not exist yet.
        SafeFile.Write(first, "old"u8);
        Assert.Equal("old", File.ReadAllText(file));
        var aside = SafeFile.Replace(first, "new"u8);
        Assert.Equal(("new", "old"), (File.ReadAllText(file), File.ReadAllText(aside)));
        // LinkTarget would be null if the link had been replaced by an ordinary file.
        Assert.NotNull(new FileInfo(first).LinkTarget);
    }

    /// <summary>
    /// Going up is fine as long as the result stays inside. The "content-2" case resolves to a
    /// neighbour whose path also begins with "content", so comparing beginnings without a separator
    /// would accept it.
    /// </summary>
    [Theory]
    [InlineData("song.ogg", true)]
    [InlineData("a/../b/song.ogg", true)]
    [InlineData("..", false)]
    [InlineData("", false)]
    [InlineData("a/../../content-2/song.ogg", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("a\0b", false)]
    public void NamesStayBelowTheirFolder(string name, bool isFine) => Assert.Equal(isFine, SafeFile.Below(Path.Combine(Folder, "content"), name) is not null);
}
