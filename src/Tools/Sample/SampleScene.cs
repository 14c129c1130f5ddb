using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Every service of the engine at work, to be looked at after each change of it and to learn from: a runner circles among lit solids, walls
/// turn it, gates answer it, a song moves the columns behind; an interface lies over all that.
/// </summary>
public static class SampleScene
{
    [Template("Sample")]
    public static SceneObject Build()
    {
        // A template is a detached tree: nothing in it is awake until it enters the world, so the parts may be made in any order.
        var root = new SceneObject("Sample");
        var song = root.Add<SampleSong>();
        SampleWorld.Build(root, song);
        SampleInterface.Build(root, song);
        return root;
    }
}
