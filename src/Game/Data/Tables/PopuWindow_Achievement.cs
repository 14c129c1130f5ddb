namespace Segno.Game;

/// <summary>How often popups may open in the menu. A kind of popup may open again `NumberOfPop` visits after it was last shown.</summary>
public sealed class PopuWindow_Achievement : KeyedBean
{
    public string Name { get; private set; } = "";
    public int IsOpen { get; private set; }
    public int NumberOfPop { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        IsOpen = readInt();
        NumberOfPop = readInt();
    }
}

/// <summary>The rows that define how often popups may open in the menu, found by number.</summary>
public sealed class PopuWindow_AchievementModel : KeyedModel<PopuWindow_Achievement>;
