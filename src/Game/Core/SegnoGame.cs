using System.Reflection;

namespace Segno.Game;

/// <summary>The entry point for hosts: the options of the game, and the call that starts it.</summary>
public static class SegnoGame
{
    /// <summary>The program files of the game, from the lowest floor to the highest.</summary>
    public static IReadOnlyList<Assembly> Assemblies { get; } = [typeof(GameState).Assembly, typeof(LevelBase).Assembly, typeof(SegnoGame).Assembly];

    public static HostOptions Options(string contentFolder, string dataFolder)
    {
        // Level files use these layers, so they must exist before the first file is read.
        foreach (var layer in new[] { "BACKGROUND", "HARACTER", "DAY", "NIGHT" }) Layers.Define(layer);
        GameSettings.Instance = new PlatformSettings();
        Surroundings.Instance = new GameSurroundings();
        CloudSave.FindCopy = static () => QVXSave.Instance;
        GameController.PanelOf = StatePanel.PlaceOf;
        GameController.PanelCloses = static panel => SceneSingleton<PanelShade.Afterglow>.Instance?.Keep(panel);
        return new()
        {
            ContentFolder = contentFolder,
            DataFolder = dataFolder,
            Assemblies = Assemblies,
        };
    }

    /// <summary>Adds the first scene to the world. Call it once, after the host was created.</summary>
    public static void Start() => World.Add(MainScene.Build());
}
