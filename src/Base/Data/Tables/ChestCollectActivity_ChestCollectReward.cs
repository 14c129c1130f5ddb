/*
 * Reads one chest reward from the table: `KeyedBean` takes the id first, then `ReadColumns` takes
 * the other three columns in file order. The model loads the rows in its constructor and finds
 * them by id.
 */
namespace Segno.Game;

/// <summary>A possible content of a chest.</summary>
public sealed class ChestCollectActivity_ChestCollectReward : KeyedBean
{
    public string Name { get; private set; } = "";
    public int RewardType { get; private set; }
    public int MaxCount { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        RewardType = readInt();
        MaxCount = readInt();
    }
}

public sealed class ChestCollectActivity_ChestCollectRewardModel : KeyedModel<ChestCollectActivity_ChestCollectReward>;
