namespace Segno.Game;

/// <summary>A task of an activity.</summary>
public sealed class Activity_ActivityTask : LocalBean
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

/// <summary>The table of <see cref="Activity_ActivityTask"/>.</summary>
public sealed class Activity_ActivityTaskModel : LocalModel<Activity_ActivityTask, int>
{
    public override string Filename => nameof(Activity_ActivityTask);

    public override int GetBeanKey(Activity_ActivityTask row) => row.Id;
}
