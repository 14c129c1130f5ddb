using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// A scene that shows the main services of the engine, to learn from and to look at after each change of the engine. A runner circles among lit
/// solids, turns at walls and triggers gates. A song moves the columns in the background, and an interface lies above everything.
/// </summary>
public static class SampleScene
{
    [Template("Sample")]
    public static SceneObject Build()
    {
        // Components start only when their tree enters the world. By then, all parts exist.
        var root = new SceneObject("Sample");
        var song = root.Add<SampleSong>();
        SampleWorld.Build(root, song);
        SampleInterface.Build(root, song);
        return root;
    }
}
