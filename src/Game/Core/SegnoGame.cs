namespace Segno.Game;

/// <summary>The entry point for hosts: the options of the game, and the call that starts it.</summary>
public static class SegnoGame
{
    public static HostOptions Options(string contentFolder, string dataFolder)
    {
        // Level files use these layers, so they must exist before the first file is read.
        foreach (var layer in new[] { "BACKGROUND", "HARACTER", "DAY", "NIGHT" }) Layers.Define(layer);
        return new()
        {
            ContentFolder = contentFolder,
            DataFolder = dataFolder,
            Assemblies = [typeof(SegnoGame).Assembly],
        };
    }

    /// <summary>Adds the first scene to the world. Call it once, after the host was created.</summary>
    public static void Start() => World.Add(MainScene.Build());
}
