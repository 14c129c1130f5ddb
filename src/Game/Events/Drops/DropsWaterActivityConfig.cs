namespace Segno.Game;

/// <summary>A stage of the drops event, as stored in the table of stages.</summary>
public sealed record DropsWaterActivityConfig(int order, int id, int isOpen, int specific,
    string name, string needUnLock, string resourcesUrl, int maxCount, string reward,
    string giftPosition, float activityTime);

/// <summary>Reads the stages of the drops event.</summary>
public static class SpecialActivityConverter
{
    /// <summary>Returns the stage whose `order` is `key`, or null.</summary>
    public static DropsWaterActivityConfig? FromId(int key) =>
        LocalModelManager.Instance.SpecialActivities_Activity.GetBeanById(key) is { } row ? FromRow(row) : null;

    public static DropsWaterActivityConfig FromRow(SpecialActivities_Activity row) =>
        new(row.Order, row.Id, row.IsOpen, row.Specific, row.Name, row.NeedUnLock,
            row.ResourcesUrl, row.NeedMaxCount, row.Reward, row.GiftPosition, row.ActivityTime);
}
