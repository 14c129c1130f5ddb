namespace Segno.Game;

/// <summary>A task of a special activity.</summary>
public sealed class SpecialActivities_ActivityTask : LocalBean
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

/// <summary>The table of <see cref="SpecialActivities_ActivityTask"/>.</summary>
public sealed class SpecialActivities_ActivityTaskModel : LocalModel<SpecialActivities_ActivityTask, int>
{
    public override string Filename => nameof(SpecialActivities_ActivityTask);

    public override int GetBeanKey(SpecialActivities_ActivityTask row) => row.Id;
}
