/*
 * Benchmarks SceneFile.Read with BenchmarkDotNet, on text that Write prepares once from a
 * generated level.
 */
using BenchmarkDotNet.Attributes;

namespace Segno.Bench;

/// <summary>Reading a level of 5,000 objects; it should take well under half a second.</summary>
public class SceneFiles
{
    private string text = "";

    [GlobalSetup]
    public void Write()
    {
        // Starts the engine before any scene objects are created.
        _ = new HeadlessHost(new() { ContentFolder = Path.GetTempPath(), DataFolder = Path.GetTempPath() });
        var root = new SceneObject("Level");
        for (var i = 0; i < 5000; i++)
        {
            var tile = new SceneObject($"Tile {i}", root);
            tile.Transform.LocalPosition = new(i, 0.1f * i, 2);
            tile.Transform.LocalEulerAngles = new(0, 45, 0);
            tile.Add<BoxCollider>().Center = Vector3.UnitY;
            tile.Add<Body>().IsKinematic = true;
        }

        text = SceneFile.Write(root);
    }

    /// <summary>
    /// Returns the level, so that the compiler cannot drop the reading as unused work.
    /// </summary>
    [Benchmark]
    public SceneObject Read() => SceneFile.Read(text, "bench");
}
