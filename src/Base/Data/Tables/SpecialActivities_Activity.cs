/*
 * Reads special activities, whose rows start with `Order` and have `Id` second. `KeyedBean` always
 * reads the id first and seals `ReadImpl`, so the row derives from `LocalBean` directly and the
 * model supplies its own key.
 */
namespace Segno.Game;

public sealed class SpecialActivities_Activity : LocalBean
{
    public int Order { get; private set; }
    public int Id { get; private set; }
    public int IsOpen { get; private set; }
    public int Specific { get; private set; }
    public string Name { get; private set; } = "";
    public string NeedUnLock { get; private set; } = "";
    public int NeedMaxCount { get; private set; }
    public string Reward { get; private set; } = "";
    public string GiftPosition { get; private set; } = "";
    public float ActivityTime { get; private set; }
    public string ResourcesUrl { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Order = readInt();
        Id = readInt();
        IsOpen = readInt();
        Specific = readInt();
        Name = readLocalString();
        NeedUnLock = readLocalString();
        NeedMaxCount = readInt();
        Reward = readLocalString();
        GiftPosition = readLocalString();
        ActivityTime = readFloat();
        ResourcesUrl = readLocalString();
        // Returning false would make -1 the position of the next row, where the next read throws
        // and ends the loading.
        return true;
    }
}

/// <summary>The table of special activities. Its rows are found by `Order` instead of `Id`.</summary>
public sealed class SpecialActivities_ActivityModel : LocalModel<SpecialActivities_Activity, int>
{
    /// <summary>
    /// Rows that share an `Id` stay separate if their `Order` differs; with equal `Order`, the
    /// later row wins.
    /// </summary>
    public override int GetBeanKey(SpecialActivities_Activity row) => row.Order;
}
