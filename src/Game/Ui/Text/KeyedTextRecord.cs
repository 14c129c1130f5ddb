namespace Segno.Game;

/// <summary>A row of the activity that gives hearts without end.</summary>
public sealed class KeyedTextRecord
{
    public int id;
    public string name = "";
    public int maxNumber;

    // The rewards for taking part and for the end, as the table writes them.
    public string addiRewardType = "";
    public string endRewardType = "";
}
