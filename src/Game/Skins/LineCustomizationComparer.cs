namespace Segno.Game;

/// <summary>
/// Sorts the skins of the lucky box first. Among these, skins without an `AvailabilityLabel` come first, and each group is sorted by price.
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
