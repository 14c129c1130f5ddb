/*
 * Reads the rows of the unlimited-revive activity, with the key taken by the base row and the four
 * other columns here.
 */
namespace Segno.Game;

/// <summary>An activity that gives unlimited revives for some time.</summary>
public sealed class InfiniteHeratConfig_Activity : KeyedBean
{
    public string Name { get; private set; } = "";
    public int MaxNumber { get; private set; }
    public string AddiRewardType { get; private set; } = "";
    public string EndRewardType { get; private set; } = "";

    /// <summary>
    /// Id is already read when this runs; reading it again would shift the columns.
    /// </summary>
    protected override void ReadColumns()
    {
        Name = readLocalString();
        MaxNumber = readInt();
        AddiRewardType = readLocalString();
        EndRewardType = readLocalString();
    }
}

public sealed class InfiniteHeratConfig_ActivityModel : KeyedModel<InfiniteHeratConfig_Activity>;
