/*
 * Holds one anniversary row of whole numbers, which `ReadColumns` fills in column order, and
 * declares its keyed model type.
 */
namespace Segno.Game;

/// <summary>A song in a stage of the anniversary, with its two presents.</summary>
public sealed class Anniversary_Activity3rd : KeyedBean
{
    public int Task { get; private set; }
    public int Level { get; private set; }
    public int RewardOne { get; private set; }
    public int RewardOneAmount { get; private set; }
    public int RewardTwo { get; private set; }
    public int RewardTwoAmount { get; private set; }

    /// <summary>
    /// Each present is read as a pair, first the reward and then its amount; all are integers, so a
    /// swap would compile.
    /// </summary>
    protected override void ReadColumns()
    {
        Task = readInt();
        Level = readInt();
        RewardOne = readInt();
        RewardOneAmount = readInt();
        RewardTwo = readInt();
        RewardTwoAmount = readInt();
    }
}

public sealed class Anniversary_Activity3rdModel : KeyedModel<Anniversary_Activity3rd>;
