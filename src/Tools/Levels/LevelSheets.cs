using Segno.Tables;

namespace Segno.Tools;

/// <summary>Finds the sheets of all levels, and lists the levels that the game includes.</summary>
public static class LevelSheets
{
    public static IReadOnlyList<LevelSheet> All { get; } =
        [.. typeof(LevelSheet).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(LevelSheet)))
            .Select(static type => (LevelSheet)Activator.CreateInstance(type)!).OrderBy(static sheet => sheet.Name, StringComparer.Ordinal)];

    public static IEnumerable<string> Names => All.Select(static sheet => sheet.Name);

    /// <summary>The names of the game's levels in the order of the menu.</summary>
    public static IReadOnlyList<string> InGame => LevelFiles.ReadOrder(ProjectFolder.Path("content"));

    public static LevelSheet? Find(string name) => All.FirstOrDefault(sheet => sheet.Name == name);
}
