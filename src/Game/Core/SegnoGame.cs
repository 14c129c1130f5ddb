namespace Segno.Game;

/// <summary>The game for its hosts: its options, and the call that starts it.</summary>
public static class SegnoGame
{
    public static HostOptions Options(string contentFolder, string dataFolder)
    {
        // Level files name them, so they must be known before the first is read.
        foreach (var layer in new[] { "BACKGROUND", "HARACTER", "DAY", "NIGHT" }) Layers.Define(layer);
        return new()
        {
            ContentFolder = contentFolder,
            DataFolder = dataFolder,
            Assemblies = [typeof(SegnoGame).Assembly],
        };
    }

    /// <summary>Lets the first scene enter the world; once, after the host was made.</summary>
    public static void Start() => World.Add(MainScene.Build());
}
