namespace Segno.Game;

/// <summary>An activity around songs.</summary>
public sealed class Activity_Activity : LocalBean
{
    public int Id { get; private set; }
    public int Order { get; private set; }
    public int Specific { get; private set; }
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NeedMaxCount { get; private set; }
    public string NeedStageMaxCount { get; private set; } = "";
    public string Reward { get; private set; } = "";
    public string TaskArray { get; private set; } = "";
    public string PhaseDisplayCount { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Id = readInt();
        Order = readInt();
        Specific = readInt();
        Name = readLocalString();
        IsOpen = readInt();
        NeedMaxCount = readInt();
        NeedStageMaxCount = readLocalString();
        Reward = readLocalString();
        TaskArray = readLocalString();
        PhaseDisplayCount = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="Activity_Activity"/>.</summary>
public sealed class Activity_ActivityModel : LocalModel<Activity_Activity, int>
{
    public override string Filename => nameof(Activity_Activity);

    public override int GetBeanKey(Activity_Activity row) => row.Id;
}
