namespace Segno.Game;

/// <summary>The activity of endless hearts.</summary>
public sealed class InfiniteHeratConfig_Activity : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int MaxNumber { get; private set; }
    public string AddiRewardType { get; private set; } = "";
    public string EndRewardType { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        MaxNumber = readInt();
        AddiRewardType = readLocalString();
        EndRewardType = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="InfiniteHeratConfig_Activity"/>.</summary>
public sealed class InfiniteHeratConfig_ActivityModel : LocalModel<InfiniteHeratConfig_Activity, int>
{
    public override string Filename => nameof(InfiniteHeratConfig_Activity);

    public override int GetBeanKey(InfiniteHeratConfig_Activity row) => row.Id;
}
