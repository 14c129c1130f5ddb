/*
 * Decodes the rows of one settings table. The order of the reads in `ReadColumns` is the file
 * format, since columns carry no names: reading `MaxNumber` before `Name` would take the text's
 * length and first bytes as a number.
 */
namespace Segno.Game;

/// <summary>The settings and rewards of the activity in <see cref="InfiniteResurreController"/>.</summary>
public sealed class InfiniteHeratConfig_Activity : KeyedBean
{
    public string Name { get; private set; } = "";
    public int MaxNumber { get; private set; }
    public string AddiRewardType { get; private set; } = "";
    public string EndRewardType { get; private set; } = "";

    protected override void ReadColumns()
    {
        Name = readLocalString();
        MaxNumber = readInt();
        AddiRewardType = readLocalString();
        EndRewardType = readLocalString();
    }
}

public sealed class InfiniteHeratConfig_ActivityModel : KeyedModel<InfiniteHeratConfig_Activity>;
