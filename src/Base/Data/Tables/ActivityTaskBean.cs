/*
 * Gives the task tables one common row layout. `Activity_ActivityTask` and
 * `ActivityChannels_ActivityTask` add nothing to it, so both tables must have these columns.
 */
namespace Segno.Game;

/// <summary>The columns that all tables of activity tasks share.</summary>
public abstract class ActivityTaskBean : KeyedBean
{
    public string Name { get; private set; } = "";
    public int MaxCount { get; private set; }
    public int MaxTime { get; private set; }
    public string Info { get; private set; } = "";
    public int AssignLevelEnum { get; private set; }
    public int AssignSkin { get; private set; }
    public int IsAOneTime { get; private set; }
    public int EveryTimeGet { get; private set; }

    /// <summary>
    /// The order matters: a read that is left out would shift the values of those after it.
    /// </summary>
    protected override void ReadColumns()
    {
        Name = readLocalString();
        MaxCount = readInt();
        MaxTime = readInt();
        Info = readLocalString();
        AssignLevelEnum = readInt();
        AssignSkin = readInt();
        IsAOneTime = readInt();
        EveryTimeGet = readInt();
    }
}
