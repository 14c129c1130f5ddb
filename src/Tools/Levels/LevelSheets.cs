using Segno.Tables;

namespace Segno.Tools;

/// <summary>The sheets of all levels, and which of them the game has.</summary>
public static class LevelSheets
{
    public static IReadOnlyList<LevelSheet> All { get; } =
        [.. typeof(LevelSheet).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(LevelSheet))).Select(static type => (LevelSheet)Activator.CreateInstance(type)!).OrderBy(static sheet => sheet.Name, StringComparer.Ordinal)];

    /// <summary>The names of the game's levels in the order of the menu.</summary>
    public static IReadOnlyList<string> InGame => LevelFiles.ReadOrder(ProjectFolder.Path("content"));

    public static LevelSheet? Find(string name) => All.FirstOrDefault(sheet => sheet.Name == name);

    /// <summary>Whether all names are known; else it tells which one is not.</summary>
    /// <param name="more">Names that no sheet has.</param>
    internal static bool Know(IEnumerable<string> names, params string[] more)
    {
        string[] known = [.. All.Select(static sheet => sheet.Name), .. more];
        if (names.Except(known).FirstOrDefault() is not { } unknown) return true;
        Console.Error.WriteLine(unknown.StartsWith('-') ? $"There is no option {unknown}, or it lacks its value." : $"There is no level {unknown}. There are {string.Join(", ", known)}.");
        return false;
    }
}
