using System.Reflection;

namespace Segno.Game;

/// <summary>The game together with the components of this project. Every program that loads levels starts the game with these options.</summary>
public static class WholeGame
{
    public static IReadOnlyList<Assembly> Assemblies { get; } = [.. SegnoGame.Assemblies, typeof(WholeGame).Assembly];

    public static HostOptions Options(string contentFolder, string dataFolder) =>
        SegnoGame.Options(contentFolder, dataFolder) with { Assemblies = Assemblies };
}
