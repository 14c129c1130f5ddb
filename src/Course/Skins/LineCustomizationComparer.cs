namespace Segno.Game;

/// <summary>
/// Sorts skins. The skins of the lucky box come first: those without an `AvailabilityLabel`, then those with one, both sorted by price.
/// </summary>
public sealed class LineCustomizationComparer : IComparer<LineCustomizationSettings>
{
    public static LineCustomizationComparer Instance { get; } = new();

    public int Compare(LineCustomizationSettings? x, LineCustomizationSettings? y)
    {
        if (x == null || y == null) return 0;
        if (!x.AvailableFromLuckyBox || !y.AvailableFromLuckyBox) return y.AvailableFromLuckyBox.CompareTo(x.AvailableFromLuckyBox);
        var byLabel = (x.AvailabilityLabel.Length > 0).CompareTo(y.AvailabilityLabel.Length > 0);
        return byLabel != 0 ? byLabel : x.Price.CompareTo(y.Price);
    }
}
