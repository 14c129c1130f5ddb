/*
 * Reads three reward groups, each made of a percentage, a type and a value, in a row of fixed
 * size. The model finds rows by id, not by `Level`.
 */
namespace Segno.Game;

/// <summary>Three rewards for the first completion of a level.</summary>
public sealed class LevelData_PassReward : KeyedBean
{
    public int Level { get; private set; }
    public int Percent1 { get; private set; }
    public int RewardType1 { get; private set; }
    public int RewardValue1 { get; private set; }
    public int Percent2 { get; private set; }
    public int RewardType2 { get; private set; }
    public int RewardValue2 { get; private set; }
    public int Percent3 { get; private set; }
    public int RewardType3 { get; private set; }
    public int RewardValue3 { get; private set; }

    protected override void ReadColumns()
    {
        // Ten numbers follow the id, so a row takes 2 + 4 + 40 = 46 bytes. The first row starts at
        // byte 4, after the row count, and the second at byte 50. The next row starts where these
        // reads stop, not at the stored row length, so a column added here must also be in the
        // file.
        Level = readInt();
        Percent1 = readInt();
        RewardType1 = readInt();
        RewardValue1 = readInt();
        Percent2 = readInt();
        RewardType2 = readInt();
        RewardValue2 = readInt();
        Percent3 = readInt();
        RewardType3 = readInt();
        RewardValue3 = readInt();
    }
}

public sealed class LevelData_PassRewardModel : KeyedModel<LevelData_PassReward>;
