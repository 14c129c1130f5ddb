namespace Segno.Engine.Tests;

/// <summary>Provides a world without a window. A test fails if the engine has caught an exception, unless `ExpectsFaults` is true.</summary>
public abstract class EngineTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("segno").FullName;

    protected EngineTest() => Host = new(new() { ContentFolder = folder, DataFolder = folder, Assemblies = [GetType().Assembly] });

    protected HeadlessHost Host { get; }

    /// <summary>An empty folder for content and data.</summary>
    protected string Folder => folder;

    protected bool ExpectsFaults { get; set; }

    public void Dispose()
    {
        Host.Close();
        Directory.Delete(folder, recursive: true);
        if (!ExpectsFaults) Assert.Empty(Host.Faults);
        GC.SuppressFinalize(this);
    }
}
