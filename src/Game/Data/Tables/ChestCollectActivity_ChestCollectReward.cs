/*
 * Reads the possible contents of chests as rows of four columns, with the first column as the key
 * of the model.
 */
namespace Segno.Game;

/// <summary>What a chest may hold.</summary>
public sealed class ChestCollectActivity_ChestCollectReward : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int RewardType { get; private set; }
    public int MaxCount { get; private set; }

    /// <summary>
    /// Column order decides what lands where: a number, a text, then two numbers. The result is
    /// true whatever they hold, so odd values are not rejected here.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        RewardType = readInt();
        MaxCount = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="ChestCollectActivity_ChestCollectReward"/>.</summary>
public sealed class ChestCollectActivity_ChestCollectRewardModel : LocalModel<ChestCollectActivity_ChestCollectReward, int>
{
    public override string Filename => nameof(ChestCollectActivity_ChestCollectReward);

    public override int GetBeanKey(ChestCollectActivity_ChestCollectReward row) => row.Id;
}
