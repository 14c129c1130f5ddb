namespace Segno.Game;

/// <summary>A row in the table of the activity that gives unlimited hearts.</summary>
public sealed class KeyedTextRecord
{
    public int id;
    public string name = "";
    public int maxNumber;

    // The rewards for taking part and for the end, in the notation of the table.
    public string addiRewardType = "";
    public string endRewardType = "";
}
