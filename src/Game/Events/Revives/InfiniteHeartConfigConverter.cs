namespace Segno.Game;

/// <summary>Reads the settings and rewards of the activity for unlimited revives.</summary>
public static class InfiniteHeartConfigConverter
{
    public static KeyedTextRecord? FromId(int id) => LocalModelManager.Instance.InfiniteHeratConfig_Activity.GetBeanById(id) is { } row ? Convert(row) : null;

    public static KeyedTextRecord Convert(InfiniteHeratConfig_Activity row) => new()
    {
        id = row.Id,
        name = row.Name,
        maxNumber = row.MaxNumber,
        addiRewardType = row.AddiRewardType,
        endRewardType = row.EndRewardType,
    };
}
