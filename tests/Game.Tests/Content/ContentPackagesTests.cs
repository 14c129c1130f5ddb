/*
 * Loads a package from a folder on disk, reads a text from it and unloads it again.
 */
namespace Segno.Game.Tests;

public class ContentPackagesTests : GameTest
{
    private static ContentPackages Packages => ContentPackages.Instance;

    [Fact]
    public void APackageIsThereFromLoadingToUnloading()
    {
        var folder = Path.Combine(App.DataFolder, ContentPackages.PlatformFolder);
        Directory.CreateDirectory(Path.Combine(folder, "test"));
        File.WriteAllText(Path.Combine(folder, "test", "greeting.txt"), "hello");
        File.WriteAllText(Path.Combine(App.DataFolder, "secret.txt"), "");
        Packages.SetSourceAddress(App.DataFolder);

        // A name that leads out of the package folder yields no asset and leaves an error under
        // that name.
        Assert.Null(Load("../"));
        Assert.NotNull(Packages.ErrorOf("../"));
        // The name Test finds the folder test, so capitals are lowered.
        Assert.Equal("hello", Load("Test")?.Text);
        Packages.Unload("Test");
        Assert.Null(Packages.LoadAsset<TextFile>("Test", "greeting"));

        TextFile? Load(string package)
        {
            // Loading is a routine, so frames must pass before the asset can be read.
            Routine.RunForever(Packages.Load(package));
            Host.Step(2);
            return Packages.LoadAsset<TextFile>(package, "greeting");
        }
    }
}
