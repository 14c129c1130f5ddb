namespace Segno.Game;

/// <summary>A task of a channel activity.</summary>
public sealed class ActivityChannels_ActivityTask : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int MaxCount { get; private set; }
    public int MaxTime { get; private set; }
    public string Info { get; private set; } = "";
    public int AssignLevelEnum { get; private set; }
    public int AssignSkin { get; private set; }
    public int IsAOneTime { get; private set; }
    public int EveryTimeGet { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        MaxCount = readInt();
        MaxTime = readInt();
        Info = readLocalString();
        AssignLevelEnum = readInt();
        AssignSkin = readInt();
        IsAOneTime = readInt();
        EveryTimeGet = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="ActivityChannels_ActivityTask"/>.</summary>
public sealed class ActivityChannels_ActivityTaskModel : LocalModel<ActivityChannels_ActivityTask, int>
{
    public override string Filename => nameof(ActivityChannels_ActivityTask);

    public override int GetBeanKey(ActivityChannels_ActivityTask row) => row.Id;
}
