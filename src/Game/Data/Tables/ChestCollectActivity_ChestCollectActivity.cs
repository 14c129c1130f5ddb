namespace Segno.Game;

/// <summary>A kind of item that fills a chest, and how many of them the chest needs.</summary>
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

/// <summary>All kinds of items that fill a chest, found by their numbers.</summary>
public sealed class ChestCollectActivity_ChestCollectActivityModel : KeyedModel<ChestCollectActivity_ChestCollectActivity>;
