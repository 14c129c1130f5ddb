/*
 * Gives the event tables one common row layout. `ActivityChannels_Activity` and
 * `Activity_Activity` inherit the properties and `ReadColumns` without adding any, so a change
 * here affects the rows of both tables.
 */
namespace Segno.Game;

/// <summary>The columns that all tables of song events share.</summary>
public abstract class ActivityBean : KeyedBean
{
    public int Order { get; private set; }
    public int Specific { get; private set; }
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NeedMaxCount { get; private set; }
    public string NeedStageMaxCount { get; private set; } = "";
    public string Reward { get; private set; } = "";
    public string TaskArray { get; private set; } = "";
    public string PhaseDisplayCount { get; private set; } = "";

    /// <summary>
    /// Numbers and texts alternate in this sequence, so a new column needs its read at the matching
    /// place, with the matching type.
    /// </summary>
    protected override void ReadColumns()
    {
        Order = readInt();
        Specific = readInt();
        Name = readLocalString();
        IsOpen = readInt();
        NeedMaxCount = readInt();
        NeedStageMaxCount = readLocalString();
        Reward = readLocalString();
        TaskArray = readLocalString();
        PhaseDisplayCount = readLocalString();
    }
}
