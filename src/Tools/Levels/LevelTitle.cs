namespace Segno.Tools;

/// <summary>What players read: one for each language of the game, whose name the property bears.</summary>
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

    public IEnumerable<(string Language, string Text)> All => typeof(LevelTitle).GetProperties().Where(static text => text.PropertyType == typeof(string)).Select(text => (text.Name, (string)text.GetValue(this)!));
}
