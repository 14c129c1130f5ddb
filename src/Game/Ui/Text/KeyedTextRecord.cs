namespace Segno.Game;

/// <summary>A row in the table of the activity that gives unlimited hearts.</summary>
public sealed class KeyedTextRecord
{
    public int id;
    public string name = "";
    public int maxNumber;

    // The reward for taking part, in the notation of the table. `endRewardType` is the reward at the end.
    public string addiRewardType = "";
    public string endRewardType = "";
}
