/*
 * Reads anniversary stages as rows of seven whole numbers, which the model files under the first
 * of them.
 */
namespace Segno.Game;

/// <summary>A stage of the anniversary with its two rewards.</summary>
public sealed class Anniversary_Activity3rd : LocalBean
{
    public int Id { get; private set; }
    public int Task { get; private set; }
    public int Level { get; private set; }
    public int RewardOne { get; private set; }
    public int RewardOneAmount { get; private set; }
    public int RewardTwo { get; private set; }
    public int RewardTwoAmount { get; private set; }

    /// <summary>
    /// As the columns are all integers, neither the compiler nor the types reveal a swapped pair of
    /// reads; their order alone ties a column to its property.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        Task = readInt();
        Level = readInt();
        RewardOne = readInt();
        RewardOneAmount = readInt();
        RewardTwo = readInt();
        RewardTwoAmount = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="Anniversary_Activity3rd"/>.</summary>
public sealed class Anniversary_Activity3rdModel : LocalModel<Anniversary_Activity3rd, int>
{
    /// <summary>
    /// The name is taken from the row type, so renaming that class also changes the table name.
    /// </summary>
    public override string Filename => nameof(Anniversary_Activity3rd);

    public override int GetBeanKey(Anniversary_Activity3rd row) => row.Id;
}
