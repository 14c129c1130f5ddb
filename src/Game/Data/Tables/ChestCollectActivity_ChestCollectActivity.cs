namespace Segno.Game;

/// <summary>A way to fill a chest.</summary>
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

/// <summary>All ways to fill a chest, found by their numbers.</summary>
public sealed class ChestCollectActivity_ChestCollectActivityModel : KeyedModel<ChestCollectActivity_ChestCollectActivity>;
