namespace Segno.Game;

/// <summary>What fills a chest.</summary>
public sealed class ChestCollectActivity_ChestCollectActivity : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int CollectType { get; private set; }
    public int CollectMaxNum { get; private set; }
    public int CollectTimes { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        CollectType = readInt();
        CollectMaxNum = readInt();
        CollectTimes = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="ChestCollectActivity_ChestCollectActivity"/>.</summary>
public sealed class ChestCollectActivity_ChestCollectActivityModel : LocalModel<ChestCollectActivity_ChestCollectActivity, int>
{
    public override string Filename => nameof(ChestCollectActivity_ChestCollectActivity);

    public override int GetBeanKey(ChestCollectActivity_ChestCollectActivity row) => row.Id;
}
