/*
 * Tests how scenes are loaded and unloaded while the engine runs. The constructor writes a small
 * level with a Probe to the content folder. LoadScene and UnloadScene only make requests, and the
 * frames of Host.Step carry them out, so the tests step before they look at a result. Probe.Heard
 * collects the life-cycle calls in their order.
 */
namespace Segno.Engine.Tests;

public class SceneLoadingTests : EngineTest
{
    public SceneLoadingTests()
    {
        // Heard is static, so entries of earlier tests would otherwise still be in it.
        Probe.Heard.Clear();
        Write("Piano", "root");
    }

    [Fact]
    public void TheSameSceneLoadsAgainWhileItIsStillLeaving()
    {
        var first = Load("levels/Piano");
        var old = first.Roots[0];
        Assert.Equal("Piano", first.Name);
        Probe.Heard.Clear();

        World.UnloadScene(first);
        // The second request must have no effect of its own: "unloaded" is expected once.
        World.UnloadScene(first);
        var loading = World.LoadScene("levels/Piano");
        var order = new List<string>();
        // Subscribing after the requests is early enough, because nothing happens before the next
        // step.
        World.SceneUnloaded += _ => order.Add("unloaded");
        World.SceneLoaded += _ => order.Add("loaded");
        Host.Step(2);

        Assert.True(loading.IsDone);
        Assert.Equal(["unloaded", "loaded"], order);
        // The old object has ended before the new one awakes, so the two never overlap.
        Assert.Equal(["root off", "root end", "root awake", "root on", "root start", "root update"], Probe.Heard);
        Assert.Same(loading.Scene!.Roots[0].Get<Probe>(), World.Find<Probe>());
        Assert.NotSame(old, loading.Scene.Roots[0]);
        Assert.Equal([World.PermanentScene, loading.Scene], World.Scenes);
    }

    [Fact]
    public void TwoLoadsOfOneSceneAreTwoScenes()
    {
        var (one, two) = (World.LoadScene("levels/Piano"), World.LoadScene("levels/Piano"));
        Host.Step();
        Assert.NotSame(one.Scene!.Roots[0], two.Scene!.Roots[0]);
        World.UnloadScene(one.Scene);
        Host.Step();
        Assert.Equal((false, true, 0, 1), (one.Scene.IsLoaded, two.Scene.IsLoaded, one.Scene.Roots.Count, two.Scene.Roots.Count));
    }

    [Theory]
    [InlineData("levels/Lost", "There is no scene levels/Lost")]
    [InlineData("../../etc/passwd", "There is no scene ../../etc/passwd")]
    [InlineData("levels/Broken", "levels/Broken, the file: ")]
    public void AFailedLoadTellsWhy(string path, string cause)
    {
        // WriteAllText creates no folder. The levels folder exists because the constructor has
        // already written Piano there.
        File.WriteAllText(Path.Combine(Folder, "levels/Broken.json"), "{ \"root\": ");
        var loading = World.LoadScene(path);
        Host.Step();
        Assert.True(loading.IsDone);
        Assert.Null(loading.Scene);
        Assert.StartsWith(cause, loading.Error);
        Assert.Single(Host.LogLines);
    }

    /// <summary>
    /// One frame completes a load. Scene stays null if the load fails, so this is for paths that
    /// are known to work.
    /// </summary>
    private Scene Load(string path)
    {
        var loading = World.LoadScene(path);
        Host.Step();
        return loading.Scene!;
    }

    private void Write(string name, string root)
    {
        var tree = new SceneObject(root);
        tree.Add<Probe>();
        SafeFile.Write(Path.Combine(Folder, "levels", name + ".json"), System.Text.Encoding.UTF8.GetBytes(SceneFile.Write(tree)));
    }
}
