namespace Segno.Game;

/// <summary>The limit of popups that may open when the player enters the menu.</summary>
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

/// <summary>The limits of popups in the menu, found by number.</summary>
public sealed class PopuWindow_AchievementModel : KeyedModel<PopuWindow_Achievement>;
