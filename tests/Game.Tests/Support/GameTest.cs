namespace Segno.Game.Tests;

/// <summary>The game's own content and an empty player, without a window; a fault that a guard caught fails the test.</summary>
public abstract class GameTest : IDisposable
{
    protected static readonly string ContentFolder = FindContent();

    private readonly string dataFolder = Directory.CreateTempSubdirectory("segno").FullName;

    protected GameTest() => Host = MakeHost();

    protected HeadlessHost Host { get; private set; }

    /// <summary>Closes the program and starts it again with the same player.</summary>
    protected void Restart()
    {
        Close();
        Host = MakeHost();
    }

    /// <summary>The same after a power cut: nothing was told to end.</summary>
    protected void RestartAfterPowerCut() => Host = MakeHost();

    public virtual void Dispose()
    {
        Close();
        Directory.Delete(dataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private void Close()
    {
        Host.Close();
        Assert.True(Host.Faults.Count == 0, string.Join("\n", Host.Faults));
    }

    /// <summary>Null for silence.</summary>
    protected virtual ISoundDevice? MakeSound() => null;

    private HeadlessHost MakeHost() => new(SegnoGame.Options(ContentFolder, dataFolder), sound: MakeSound());

    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Segno.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The tests do not run inside the project.");
        return Path.Combine(folder.FullName, "content");
    }
}
