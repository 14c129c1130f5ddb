using Segno.Tables;

namespace Segno.Tools;

/// <summary>Titles that players read: one for each language of the game, whose name the property bears.</summary>
public sealed record LevelTitle
{
    public required string English { get; init; }
    public required string French { get; init; }
    public required string German { get; init; }
    public required string Spanish { get; init; }
    public required string Portuguese { get; init; }
    public required string Italian { get; init; }
    public required string Russian { get; init; }
    public required string Japanese { get; init; }
    public required string Korean { get; init; }
    public required string ChineseSimplified { get; init; }
    public required string ChineseTraditional { get; init; }
    public required string Arabic { get; init; }
    public required string Hebrew { get; init; }

    /// <summary>In the order of the table of texts.</summary>
    internal string[] All => [.. Languages.Select(In)];

    /// <summary>Languages that have none.</summary>
    internal string[] Missing => [.. Languages.Where(language => In(language).Trim().Length == 0)];

    private static IEnumerable<string> Languages => File.ReadLines(ProjectFolder.Path("content", TextTable.Name + ".tsv")).First().Split('\t').Skip(1);

    private string In(string language) => (string?)typeof(LevelTitle).GetProperty(language)?.GetValue(this) ?? "";
}
