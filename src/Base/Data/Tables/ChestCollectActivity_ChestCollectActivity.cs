namespace Segno.Game;

/// <summary>A type of item that fills a chest, and the required number of these items. The game does not read this table.</summary>
public sealed class ChestCollectActivity_ChestCollectActivity : KeyedBean
{
    public string Name { get; private set; } = "";
    public int CollectType { get; private set; }
    public int CollectMaxNum { get; private set; }
    public int CollectTimes { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        CollectType = readInt();
        CollectMaxNum = readInt();
        CollectTimes = readInt();
    }
}

public sealed class ChestCollectActivity_ChestCollectActivityModel : KeyedModel<ChestCollectActivity_ChestCollectActivity>;
