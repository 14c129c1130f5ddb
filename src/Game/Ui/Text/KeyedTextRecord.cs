namespace Segno.Game;

/// <summary>A row in the table of `InfiniteResurreController`, the activity that gives free revives.</summary>
public sealed class KeyedTextRecord
{
    public int id;
    public string name = "";
    public int maxNumber;

    // The reward for each video, as "kind|amount". `endRewardType` is only the kind of the reward for a complete task.
    public string addiRewardType = "";
    public string endRewardType = "";
}
